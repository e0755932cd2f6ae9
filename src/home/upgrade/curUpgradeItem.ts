import { Component, type Label, type ProgressBar } from '#engine';
import { CommonData } from '../../core/CommonData';
import { buildingRows } from '../town/buildings';
import { shareDone } from './share-done';
import { upgradingText } from './wording';

/** The construction that is under way. It goes when that is done. */
export class curUpgradeItem extends Component {
  label!: Label;
  timeLabel!: Label;
  progressBar!: ProgressBar;

  /** The server time at which it is done, and the seconds that it takes in all. */
  private end = 0;
  private whole = 0;

  override onLoad(): void {
    this.every(1, this.tick);
  }

  initData(building: number, level: number, left: number, whole: number): void {
    const name = CommonData.set_lg_func(buildingRows(building)[0]?.NameId ?? 0);
    this.label.text = upgradingText(name, level);
    this.end = CommonData.get_server_CurTime() + left;
    this.whole = whole;
    this.tick();
  }

  private tick(): void {
    const left = this.end - CommonData.get_server_CurTime();
    this.node.active = left > 0;
    this.timeLabel.text = CommonData.getTimeFormat(Math.max(0, left));
    this.progressBar.progress = shareDone(left, this.whole);
  }
}
