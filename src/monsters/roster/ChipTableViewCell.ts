import type { DebrisRecord } from '../../core/records';
import { mCardItem } from '../../ui/cells/mCardItem';
import { ItemRow } from '../../ui/lists/ItemRow';
import type { ChipScene } from './ChipScene';

/** A row of the list of fragments: five cards. */
export class ChipTableViewCell extends ItemRow<DebrisRecord, mCardItem> {
  override readonly itemCount = 5;
  protected override readonly itemType = mCardItem;

  protected override initItem(card: mCardItem, stack: DebrisRecord): void {
    card.initData(stack, true);
  }

  protected override onTap(card: mCardItem): void {
    this.sceneNode.need<ChipScene>('ChipScene').onSelectCellItem(card);
  }
}
