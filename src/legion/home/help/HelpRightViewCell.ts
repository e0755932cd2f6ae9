import { ItemRow } from '../../../ui/lists/ItemRow';
import type { UpgradeHelpEntry } from '../../records';
import { HelpRightItem } from './HelpRightItem';

/** A row of what other members ask for. */
export class HelpRightViewCell extends ItemRow<UpgradeHelpEntry> {
  protected override readonly itemType = HelpRightItem;
}
