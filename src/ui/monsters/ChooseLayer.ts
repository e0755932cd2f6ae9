import type { Component, Label } from '#engine';
import { ListLayer } from '../lists/ListLayer';

/** An item of the list, such as an `MCItem`. */
type Item<Entry> = Component & { getData(): Entry | null };

/** The base of the popups in which the player picks some entries of a list, up to a number. */
export abstract class ChooseLayer<Entry> extends ListLayer<Entry> {
  /** How many are chosen, and how many can be. */
  totalCountLabel!: Label;
  titleLabel!: Label;

  /** In the order of the list, then in that of the taps. */
  protected _curSelectList: Entry[] = [];
  protected _needCount = 0;
  private _selectList: readonly Entry[] = [];
  private chosen: ((entries: Entry[]) => void) | null = null;

  protected abstract idOf(entry: Entry): number;
  /** Notes in an entry whether it is chosen, for its item. */
  protected abstract mark(entry: Entry, isChosen: boolean): void;

  setTitle(title: string): void {
    this.titleLabel.text = title;
  }

  /** Shows a list, with some entries chosen already. */
  initData(list: readonly Entry[], chosen: readonly Entry[], count: number): void {
    this._selectList = chosen;
    this._needCount = count;
    this.setAllMonster(list);
  }

  /** Gets the choice, once the player has confirmed it. */
  setCallBack(react: ((entries: Entry[]) => void) | null): void {
    this.chosen = react;
  }

  onClickOK(): void {
    this.chosen?.(this._curSelectList);
    this.onClose();
  }

  override getAllList(list: readonly Entry[]): readonly Entry[] {
    const ids = this._selectList.map((entry) => this.idOf(entry));
    this._curSelectList = list.filter((entry) => ids.includes(this.idOf(entry)));
    for (const entry of list) this.mark(entry, this._curSelectList.includes(entry));
    this.resetCountLabel();
    return list;
  }

  override isCanAddSelectItem(_item: Item<Entry>): boolean {
    return this._curSelectList.length < this._needCount;
  }

  override onSelectCellItem(item: Item<Entry>): void {
    const entry = item.getData();
    if (!entry) return;
    const others = this._curSelectList.filter((other) => other !== entry);
    this._curSelectList = others.length < this._curSelectList.length ? others : [...others, entry];
    this.resetCountLabel();
  }

  protected resetCountLabel(): void {
    this.totalCountLabel.text = `${this._curSelectList.length}/${this._needCount}`;
  }
}
