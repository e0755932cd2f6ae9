import { ItemRow } from '../../ui/lists/ItemRow';
import type { BagScene } from './BagScene';
import { bagItem } from './bagItem';
import type { BagEntry } from './records';

/** A row of the bag: four things that the player owns. */
export class bagTableViewCell extends ItemRow<BagEntry, bagItem> {
  override readonly itemCount = 4;
  protected override readonly itemType = bagItem;

  /** What stands in a place at present. */
  cellOf(id: number): bagItem['cell'] {
    return this.items[this.dataArray.findIndex((entry) => entry.Id === id)]?.cell ?? null;
  }

  protected override onTap(_item: bagItem, entry: BagEntry): void {
    this.sceneNode.need<BagScene>('BagScene').onSelectCellItem(entry);
  }
}
