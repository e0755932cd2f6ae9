import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { RedItems } from '../../core/records';
import { allRows } from '../../core/tables/tables';
import { RedValue, redValue } from './news';
import type { MenuButtonRow } from './records';

/** What a tap does. It gets the button's number, and when the events take place. */
export type GoTo = (feature: number, eventTime?: string) => void;

/** A button of the main menu, with a red dot when its feature has news. */
export class MXBtnItem extends Component {
  icon!: Sprite;
  nameOfBtn!: Label;
  /** The red dot. */
  sp!: Node;

  gotoId = 0;
  ifcount: number = RedValue.none;
  protected _cfgData = '';
  protected finFunc: GoTo | null = null;

  init(gotoId: number, news: RedItems): void {
    this.gotoId = gotoId;
    const row = menuRow(gotoId);
    if (row) {
      KovData._set_loader_photo(this.icon, `ui_SeneBtn/${row.pic}`);
      this.nameOfBtn.text = CommonData.set_lg_func(row.DesId);
    }
    this.select_which_Btn(news);
    this.showRed();
  }

  updateRed(news: RedItems): void {
    this.select_which_Btn(news);
    this.showRed();
  }

  set_finish_fun(goTo: GoTo): void {
    this.finFunc = goTo;
  }

  click_ok_button(): void {
    this.finFunc?.(this.gotoId, this._cfgData);
  }

  protected select_which_Btn(news: RedItems): void {
    this.ifcount = redValue(this.gotoId, news);
    this._cfgData = news.ServerActTime;
  }

  protected showRed(): void {
    this.sp.active = this.ifcount === RedValue.dot;
    this.node.active = this.ifcount !== RedValue.hidden;
  }
}

/** The first row of a feature, as the menu's table goes. */
export function menuRow(gotoId: number): MenuButtonRow | undefined {
  return allRows('homeBtnData').find((row) => row.gotoScene === gotoId);
}
