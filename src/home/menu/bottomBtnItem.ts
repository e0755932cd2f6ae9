import { MXBtnItem } from './MXBtnItem';
import { RedValue } from './news';

/** A button on the board at the lower edge. It is always there. */
export class bottomBtnItem extends MXBtnItem {
  protected override showRed(): void {
    this.sp.active = this.ifcount === RedValue.dot;
  }
}
