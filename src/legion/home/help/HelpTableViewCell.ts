import { ItemRow } from '../../../ui/lists/ItemRow';
import type { UpgradeHelpEntry } from '../../records';
import { LegionHelpItem } from './LegionHelpItem';

/** A row of the player's own constructions. */
export class HelpTableViewCell extends ItemRow<UpgradeHelpEntry> {
  protected override readonly itemType = LegionHelpItem;
}
