import { Component, type Label, type ProgressBar } from '#engine';
import { CommonData } from '../../core/CommonData';
import { buildingRows } from '../town/buildings';
import { MARGIN } from '../town/records';
import { shareDone } from './share-done';
import { upgradingText } from './wording';

/** The construction that is under way. It goes when that is done. */
export class curUpgradeItem extends Component {
  label!: Label;
  timeLabel!: Label;
  progressBar!: ProgressBar;

  private building = 0;
  /** The seconds that it takes in all. */
  private whole = 0;

  initData(building: number, level: number, left: number, whole: number): void {
    const name = CommonData.set_lg_func(buildingRows(building)[0]?.NameId ?? 0);
    this.label.text = upgradingText(name, level);
    this.building = building;
    this.whole = whole;
    this.showTime(left);
  }

  /** The town counts the time down. */
  override update(): void {
    const home = CommonData.getBuildingInfo();
    this.showTime(home?.BuildId === this.building ? home.LeftTime + MARGIN : 0);
  }

  private showTime(left: number): void {
    this.node.active = left > 0;
    this.timeLabel.text = CommonData.getTimeFormat(Math.max(0, left));
    this.progressBar.progress = shareDone(left, this.whole);
  }
}
