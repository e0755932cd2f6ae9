import type { Label, Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { bottomBtnItem } from '../../home/menu/bottomBtnItem';
import { RedValue } from '../../home/menu/news';
import { type Feature, Progress } from './features';

/** The button of a feature, with the level that opens it. */
export class LaBtnItem extends bottomBtnItem {
  /** Marks what is done and rewarded. */
  sp2!: Node;
  lvLabel!: Label;

  updateItem({ State, cfg }: Feature, hasNews: boolean): void {
    this.gotoId = cfg.rowid;
    KovData._set_loader_photo(this.icon, `LevelActivity/Icon/${cfg.icon}`);
    this.nameOfBtn.text = CommonData.set_lg_func(cfg.nameid);
    this.lvLabel.text = `Lv.${cfg.openlev}`;
    this.lvLabel.node.active = cfg.openlev > 0 && cfg.locktool === 0;
    this.sp2.active = State === Progress.rewarded;
    this.ifcount = hasNews ? RedValue.dot : RedValue.none;
    this.showRed();
  }
}
