import type { Label, Sprite, TextKey } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { showPicture } from '../../../ui/cells/refill';
import { BoxRow } from '../../../ui/lists/BoxRow';
import { flagPicture, legionTitle } from '../../emblem';
import type { GroupItem } from '../../records';
import type { JoinList } from './JoinList';

/** What the button of a legion does, and what it reads. */
const State = { join: 0, apply: 1, withdraw: 2, unfit: 3 } as const;

const CAPTIONS: readonly TextKey[] = [
  'associationScene.zjjr',
  'associationScene.ts9',
  'associationScene.qxsq',
  'associationScene.tjbz',
];

/** A legion that the player can join. */
export class legionShowItem extends BoxRow<GroupItem> {
  icon!: Sprite;
  nameLabel!: Label;
  leaderName!: Label;
  coutLabel!: Label;
  ceLabel!: Label;
  btnLabel!: Label;
  /** The button, and how it looks in each state. */
  button!: Sprite;
  frames: string[] = [];
  list!: JoinList;

  initData(legion: GroupItem): void {
    const state = stateOf(legion);
    showPicture(this.icon, flagPicture(legion.ImgId));
    this.nameLabel.text = legionTitle(legion.GroupAbbName, legion.GroupName);
    this.leaderName.text = legion.LeaderName;
    this.coutLabel.text = `${legion.CurNum}/${legion.MaxNum}`;
    this.ceLabel.text = CommonData.toThousands(legion.CE);
    this.btnLabel.text = phrase(CAPTIONS[state]!);
    this.button.image = this.frames[state]!;
  }

  onClick(): void {
    const { GroupId } = this.data;
    const state = stateOf(this.data);
    if (state === State.unfit) toast(this, phrase('associationScene.tjbz'));
    else if (state === State.withdraw) this.list.withdraw(GroupId);
    else this.list.join(GroupId);
  }

  onClickShowDetail(): void {
    this.list.onClickBtxq(this.data.GroupId);
  }
}

function stateOf({ JoinType, IsApply }: GroupItem): number {
  if (JoinType === 2) return State.unfit;
  if (IsApply) return State.withdraw;
  return JoinType === 0 ? State.join : State.apply;
}
