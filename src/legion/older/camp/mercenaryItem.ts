import type { Label } from '#engine';
import type { Placement } from '../records';
import { MercenaryCell } from './MercenaryCell';

/** A monster that the player has hired out, with what it costs and what waits for him. */
export class mercenaryItem extends MercenaryCell {
  pay!: Label;
  accountNum!: Label;

  private Id = 0;
  private collect: ((id: number) => void) | null = null;

  init(placement: Placement): void {
    this.Id = placement.Id;
    this.initData(placement);
    this.pay.text = placement.Price;
    this.accountNum.text = placement.Total;
  }

  set_finish_fun(collect: (id: number) => void): void {
    this.collect = collect;
  }

  click_ok_button(): void {
    this.collect?.(this.Id);
  }
}
