import { Component, type Label, type ProgressBar, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { TextKey } from '../../texts';
import { phrase } from '../../texts/phrases';
import { showPicture } from '../../ui/cells/refill';
import { flagPicture, legionTitle } from '../emblem';
import type { GroupBasicData } from '../records';

/** What a legion is: its flag, name, level, power, leader, members and rank. */
export class LegionHeader extends Component {
  icon!: Sprite;
  nameLabel!: Label;
  ceLabel!: Label;
  lvLabel!: Label;
  progressBar!: ProgressBar;
  barLabel!: Label;
  leaderName!: Label;
  memberCount!: Label;
  rankLabel!: Label;

  show(legion: GroupBasicData): void {
    const { GroupAddName, GroupName, CurExp, NextExp, CurNum, MaxNum } = legion;
    showPicture(this.icon, flagPicture(legion.ImgId));
    this.nameLabel.text = legionTitle(GroupAddName, GroupName);
    this.ceLabel.text = CommonData.toThousands(legion.CE);
    this.lvLabel.text = `Lv.${legion.GroupLv}`;
    this.progressBar.progress = NextExp > 0 ? CurExp / NextExp : 1;
    this.barLabel.text = `${CurExp}/${NextExp}`;
    this.leaderName.text = captioned('associationScene.leader', legion.LeaderName);
    this.memberCount.text = captioned('associationScene.member', `${CurNum}/${MaxNum}`);
    this.rankLabel.text = captioned('associationScene.rank', legion.Rank);
  }
}

export function captioned(caption: TextKey, value: string | number): string {
  return CommonData.replaceStr('{0} {1}', phrase(caption), value);
}
