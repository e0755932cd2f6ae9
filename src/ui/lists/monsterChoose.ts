import type { Node } from '#engine';
import { btnContainsLabel } from '../controls/btnContainsLabel';
import { newChooseTotem } from './newChooseTotem';

interface StyledEntry {
  str: string;
  /** A style of `btnContainsLabel`. */
  btnType: string;
}

/** Room at the end of the menu. */
const MARGIN = 45;

/** A menu of buttons in different styles, such as those of rarities. Its own button takes over the chosen style. */
export class monsterChoose extends newChooseTotem<StyledEntry> {
  override initData(entries: readonly StyledEntry[]): void {
    super.initData(entries);
    // It may still wear what was chosen the last time.
    const [first] = entries;
    if (first) this.wear(first);
  }

  protected override heightOf(count: number): number {
    return super.heightOf(count) + MARGIN;
  }

  protected override captionOf({ str }: StyledEntry): string {
    return str;
  }

  protected override showEntry(button: Node, { btnType, str }: StyledEntry): void {
    button.need(btnContainsLabel).initData(btnType, str);
  }

  protected override onClickMenu(button: Node, entry: StyledEntry, index: number): void {
    this.wear(entry);
    super.onClickMenu(button, entry, index);
  }

  private wear(entry: StyledEntry): void {
    const button = this.label.node.parent;
    if (button) this.showEntry(button, entry);
  }
}
