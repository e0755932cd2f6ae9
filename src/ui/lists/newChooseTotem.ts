import { Button, copy, Label, type Node } from '#engine';
import { DropDown } from './DropDown';

/** A menu of any captions, which slides up. The first of them lies lowest. */
export class newChooseTotem<Entry = string> extends DropDown {
  /** What the rows are copies of: its child "Node1" is the button, with the child "label". */
  Item!: Node;
  /** What shows of the menu. */
  rect!: Node;

  private func: ((index: string) => void) | null = null;

  protected override get openY(): number {
    return this.rect.height;
  }

  initData(entries: readonly Entry[]): void {
    const [first] = entries;
    if (first !== undefined) this.label.text = this.captionOf(first);
    this.menuList.destroyChildren();
    for (const [index, entry] of [...entries.entries()].reverse()) {
      this.menuList.add(this.createSelectItem(entry, index));
    }
    this.rect.height = this.heightOf(entries.length);
    this.menuList.height = this.rect.height;
  }

  /** Hears which entry the player has chosen: "0" for the first. */
  set_CallBack(callback: (index: string) => void): void {
    this.func = callback;
  }

  protected createSelectItem(entry: Entry, index: number): Node {
    const row = copy(this.Item);
    row.active = true;
    const button = row.at('Node1', Button);
    this.showEntry(button.node, entry);
    button.click = [() => this.onClickMenu(button.node, entry, index)];
    return row;
  }

  protected onClickMenu(_button: Node, entry: Entry, index: number): void {
    this.label.text = this.captionOf(entry);
    this.func?.(String(index));
    this.moveBack();
  }

  protected heightOf(count: number): number {
    return this.Item.height * count;
  }

  protected captionOf(entry: Entry): string {
    return String(entry);
  }

  protected showEntry(button: Node, entry: Entry): void {
    button.at('label', Label).text = this.captionOf(entry);
  }
}
