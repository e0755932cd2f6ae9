import { Component, type Prefab } from '#engine';
import type { CellEntry } from '../cells/Cell';
import { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import type { ItemHolder } from '../cells/ItemHolder';
import { tellAbout } from './tell-about';

/** A place of a list for one item, which tells about itself when it is tapped. */
export class ItemNullLyaer extends Component {
  /** The prefab with the factory of the cells. */
  item!: Prefab;

  private cell: ItemHolder | null = null;

  initData(entry: CellEntry | null): void {
    if (this.cell) this.cell.updateItem(entry);
    else if (entry) {
      this.cell = this.item.template.need(CharacterFactoryItem).createItem(entry);
      this.node.add(this.cell);
    }
    this.cell?.set_finish_fun((id) => this.get_Info_func(id));
  }

  get_Info_func(id: number): void {
    tellAbout(this, id);
  }
}
