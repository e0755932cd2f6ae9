import type { Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { legionTitle } from '../../emblem';
import type { GroupBasicData } from '../../records';
import { captioned } from '../LegionHeader';

/** What a player wants to know of a legion before he joins it. */
export class btxqLayer extends LayerCommon {
  nameLable!: Label;
  ceLabel!: Label;
  lvLable!: Label;
  leaderName!: Label;
  memberCount!: Label;
  rankLabel!: Label;
  talkLabel!: Label;
  /** The level and the power that it takes, and the words for a legion that takes everybody. */
  limitList: Label[] = [];

  initData(legion: GroupBasicData): void {
    this.nameLable.text = legionTitle(legion.GroupAddName, legion.GroupName);
    this.ceLabel.text = String(legion.CE);
    this.lvLable.text = captioned('associationScene.lv', legion.GroupLv);
    this.leaderName.text = captioned('associationScene.leader', legion.LeaderName);
    this.memberCount.text = captioned('associationScene.member', `${legion.CurNum}/${legion.MaxNum}`);
    this.rankLabel.text = captioned('associationScene.rank', legion.Rank);
    this.talkLabel.text = legion.Dec;
    this.showConditions(legion);
  }

  private showConditions({ JoinType, JoinLv, JoinCE }: GroupBasicData): void {
    const [level, power, none] = this.limitList;
    level!.text = atLeast(phrase('associationScene.mxzdj'), JoinLv);
    power!.text = atLeast('', JoinCE);
    level!.node.active = JoinType !== 0;
    power!.node.active = JoinType !== 0;
    none!.node.active = JoinType === 0;
  }
}

function atLeast(caption: string, value: number): string {
  return CommonData.replaceStr('{0} ≥ {1}', caption, value);
}
