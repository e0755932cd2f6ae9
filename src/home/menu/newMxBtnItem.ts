import type { RedItems } from '../../core/records';
import { MXBtnItem } from './MXBtnItem';
import { drawerRedValue } from './news';

/** A button in the drawer. */
export class newMxBtnItem extends MXBtnItem {
  override click_ok_button(): void {
    this.finFunc?.(this.gotoId);
  }

  protected override select_which_Btn(news: RedItems): void {
    this.ifcount = drawerRedValue(this.gotoId, news);
  }
}
