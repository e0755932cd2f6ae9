import type { Label, Toggle } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import type { Contribution } from '../../records';
import { joinLayer } from './joinLayer';

/** What each tab sorts by. */
const KEYS = ['DayConb', 'WeekConb', 'TotalConb'] as const;

/** Who has given most to the legion. */
export class viewContriLayer extends joinLayer<Contribution> {
  myRankLabel!: Label;
  /** The chosen tab. */
  _sortIndex = 0;

  initData(contributions: readonly Contribution[]): void {
    this.setAllMonster(contributions);
    this.showOwnPlace();
  }

  onClickToggle(_tab: Toggle, index: string): void {
    AudioMng.running.playButton();
    this._sortIndex = Number(index);
    this.initData(this.currentArray);
  }

  protected override getAllList(contributions: readonly Contribution[]): readonly Contribution[] {
    const key = KEYS[this._sortIndex]!;
    return contributions.toSorted((a, b) => b[key] - a[key] || b.TotalConb - a.TotalConb);
  }

  private showOwnPlace(): void {
    const user = CommonData.getPlayerInfo()?.UserId;
    const index = this.currentArray.findIndex(({ UserId }) => UserId === user);
    this.myRankLabel.text = index < 0 ? phrase('associationScene.con5') : index + 1;
  }
}
