import type { Label, Node } from '#engine';
import type { RedItems } from '../../core/records';
import { bottomBtnItem } from './bottomBtnItem';

/** Where a button stands in its strip. The first and the last have a knob to pull the strip by. */
export const Look = { head: 0, middle: 1, tail: 2 } as const;
type LookOf = (typeof Look)[keyof typeof Look];

/** A button of a strip that can be pulled out of the edge of the screen. */
export class HeadTailBtn extends bottomBtnItem {
  /** The knobs. */
  btn1_1!: Node;
  btn3_1!: Node;
  /** Says more than the name. */
  spriteLabel!: Label;

  private look: LookOf = Look.middle;
  private pull: ((look: LookOf) => void) | null = null;
  private isLocked = false;

  initData(gotoId: number, news: RedItems, look: LookOf): void {
    this.init(gotoId, news);
    this.set_pos(look);
  }

  set_pos(look: LookOf): void {
    this.look = look;
    this.btn1_1.active = look === Look.head;
    this.btn3_1.active = look === Look.tail;
  }

  set_spriteLabel(text: string): void {
    this.spriteLabel.text = text;
  }

  /** What a tap on the knob does. */
  set_finish_fun2(pull: (look: LookOf) => void): void {
    this.pull = pull;
  }

  override click_ok_button(): void {
    this.finFunc?.(this.gotoId);
  }

  /** Works once, until somebody says that the strip has come to rest. */
  click_ok_button2(): void {
    if (this.isLocked) return;
    this.isLocked = true;
    this.pull?.(this.look);
  }

  set_button2_interactable(isInteractable: boolean): void {
    this.isLocked = !isInteractable;
  }
}
