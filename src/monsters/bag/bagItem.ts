import { Component, type Prefab } from '#engine';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import type { BagEntry } from './records';

/** A place in the list of the bag. */
export class bagItem extends Component {
  itemFactory!: Prefab;

  cell: ItemHolder<BagEntry> | null = null;

  initData(entry: BagEntry): void {
    if (this.cell) this.cell.updateItem(entry);
    else {
      this.cell = this.itemFactory.template.need(CharacterFactoryItem).createItem(entry);
      this.node.add(this.cell);
    }
    this.cell.set_Item_new(entry.IsNew);
    this.cell.set_click_stat(entry.bagSelect);
  }
}
