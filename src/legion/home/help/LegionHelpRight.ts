import type { LegionHelpList, UpgradeHelpEntry } from '../../records';
import { HelpList } from './HelpList';

/** What other members ask for. */
export class LegionHelpRight extends HelpList {
  protected override entriesOf({ Items }: LegionHelpList): readonly UpgradeHelpEntry[] {
    return Items;
  }
}
