import { Component, type Label, type Node, type ProgressBar, type RichText, type Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { buildingName } from '../../home/town/buildings';
import { phrase } from '../../texts/phrases';
import type { UserItem } from '../../ui/cells/UserItem';
import { nameWithLegion } from '../../ui/information/player-texts';
import type { prisonLayer1 } from './prisonLayer1';
import type { Captive } from './records';

const DETAINED = 0;
const AT_WORK = 1;

/** A captive. */
export class prisonLayer1Item extends Component {
  headIcon!: UserItem;
  nameLabel!: Label;
  /** When his captivity began. */
  timeLabel!: Label;
  /** What the time that is left means, and that time. */
  timeTip!: Label;
  timeLabel2!: Label;
  progressBar!: ProgressBar;
  /** Shown as they apply: no ransom yet, the ransom, detained, at work. */
  typeNodeList!: Node[];
  shujingIcon!: Sprite;
  shujingCount!: Label;
  /** Where he works. */
  laogaiLabel!: RichText;

  private captive!: Captive;
  private tab!: prisonLayer1;

  override onLoad(): void {
    this.every(1, this.countDown);
  }

  initData(captive: Captive, tab: prisonLayer1): void {
    const { State, StartTimeStamp } = captive;
    this.captive = captive;
    this.tab = tab;
    this.headIcon.initData(captive);
    this.nameLabel.text = nameWithLegion(captive);
    this.timeLabel.text = CommonData.getTimeStrFromStamp(StartTimeStamp);
    this.timeTip.text = phrase(State === DETAINED ? 'AutoTrans.3dcaef0' : 'AutoTrans.3dca2d8');
    this.countDown();
    this.showState(captive);
  }

  onClickRelease(): void {
    AudioMng.running.playButton();
    this.tab.release(this.captive.UserId);
  }

  onClickSet(): void {
    AudioMng.running.playButton();
    this.tab.onShowShujingConfig(this.captive.UserId);
  }

  private showState({ State, RansomToolId, Ransom, CityId }: Captive): void {
    const isKnown = State === DETAINED || State === AT_WORK;
    const hasRansom = RansomToolId !== 0;
    const parts = [!(isKnown && hasRansom), isKnown && hasRansom, State !== AT_WORK, State === AT_WORK];
    for (const [index, node] of this.typeNodeList.entries()) node.active = parts[index] ?? false;
    if (hasRansom) KovData._set_loader_photo(this.shujingIcon, `goods/ui_${RansomToolId}`);
    this.shujingCount.text = Ransom;
    this.laogaiLabel.text = CityId === 0 ? '' : CommonData.replaceStr(phrase(WORKING), buildingName(CityId));
  }

  private countDown(): void {
    const { LeftTime } = this.captive;
    const whole = Number(CommonData.getConstantData('Fulushijian'));
    this.progressBar.progress = 1 - CommonData.secondsUntil(LeftTime) / whole;
    this.timeLabel2.text = CommonData.getTimeFormate(LeftTime);
  }
}

const WORKING = [
  '<color=#ffc13d>[{0}]</c><color=#c7daea>劳改中...</color>',
  '<color=#ffc13d>[{0}]</c><color=#c7daea>勞改中...</color>',
  '<color=#ffc13d>[{0}]</c><color=#c7daea> at work...</color>',
] as const;
