import type { Picture } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { CellEntry, ItemCell } from './Cell';
import { CellHolder } from './CellHolder';
import type { CharacterFactoryItem } from './CharacterFactoryItem';
import type { newItemP } from './newItemP';

/** Holds the cell of anything that a player can own. */
export class ItemHolder<Entry extends CellEntry = CellEntry> extends CellHolder {
  _itemData!: Entry;

  constructor(private readonly factory: CharacterFactoryItem) {
    super();
  }

  /** Shows another entry, or nothing. Screens that hear of taps ask for them again afterwards. */
  updateItem(entry: Entry | null | undefined): void {
    this.active = Boolean(entry);
    if (!entry) return;
    this._itemData = entry;
    const kind = this.getItemComp(entry.Id);
    if (this.curNode?.name !== kind) this.createCharacter(kind);
    this.cell<ItemCell>().initData(entry);
  }

  set_Item_new(isNew: boolean): void {
    if (this.curNode.active) this.cell<ItemCell>().set_bg_new(isNew);
  }

  set_click_stat(selected: boolean): void {
    if (this.curNode.active) this.cell<ItemCell>().set_click_stat(selected);
  }

  /** Frames an item in another picture, or in none. Monsters and totems keep their frames. */
  set_bgSp_active(picture: Picture | null = null): void {
    this.curNode.get<newItemP>('newItemP')?.setBgSpAvite(picture);
  }

  getData(): Entry {
    return this._itemData;
  }

  /** The row that describes what is shown. */
  getCfg(): ReturnType<typeof CommonData.getItemCfg> {
    return CommonData.getItemCfg(this._itemData.Id ?? 0);
  }

  getItemComp(id: CellEntry['Id']): string {
    return this.factory.getItemComp(id);
  }

  createCharacter(name: string): void {
    this.factory.createCharacter(name, this);
  }
}
