import { Component, type Label, type Node } from '#engine';

/** Which tab it is, as its owner tells them apart. */
export type TabType = number | string;

/** One tab of several. A tap selects it; the owner then unselects the others. */
export class SwitchBtnItem extends Component {
  /** The caption on each of its looks. */
  label1!: Label;
  label2!: Label;
  /** How it looks, and how it looks while it is selected. */
  state1!: Node;
  state2!: Node;
  /** The red dot. */
  sp!: Node;

  protected type: TabType = 0;
  /** None before the first `setData`. */
  protected selected: boolean | null = null;
  protected callback: ((type: TabType) => void) | null = null;

  /** The callback hears of later selections, not of this one. */
  setData(type: TabType, caption: string, selected: boolean, callback: (type: TabType) => void): void {
    this.type = type;
    this.label1.text = caption;
    this.label2.text = caption;
    this.callback = null;
    this.setState(selected);
    this.callback = callback;
  }

  setState(selected: boolean): void {
    const before = this.selected;
    if (selected === before) return;
    this.selected = selected;
    this.state1.active = !selected;
    this.state2.active = selected;
    if (selected && before !== null) this.callback?.(this.type);
  }

  setNew(isNew: boolean): void {
    this.sp.active = isNew;
  }

  onClick(): void {
    if (!this.selected) this.setState(true);
  }
}
