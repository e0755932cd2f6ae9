import type { LegionHelpList, UpgradeHelpEntry } from '../../records';
import { HelpList } from './HelpList';

/** The player's own constructions that wait for help. */
export class LegionHelpLeft extends HelpList {
  protected override entriesOf({ SelfItems }: LegionHelpList): readonly UpgradeHelpEntry[] {
    return SelfItems;
  }
}
