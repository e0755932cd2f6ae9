import type { Label, Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { phrase } from '../../../texts/phrases';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { GroupItem } from '../../records';

/** A legion that the player can join, with a button for that. */
export class associationItem extends BoxRow<GroupItem> {
  associationName!: Label;
  leadName!: Label;
  peopleNum!: Label;
  levLimit!: Label;
  /** Has one picture for those who can apply, and one for those who have. */
  btn!: Node;
  btnLabel!: Label;

  private whenTapped: (legion: GroupItem) => void = () => {};

  override initData({ GroupName, LeaderName, CurNum, MaxNum, JoinLv, IsApply }: GroupItem): void {
    this.associationName.text = GroupName;
    this.leadName.text = LeaderName;
    this.peopleNum.text = `${CurNum}/${MaxNum}`;
    this.levLimit.text = JoinLv;
    this.btn.at('sprite').active = !IsApply;
    this.btn.at('Tsprite').active = IsApply;
    this.btnLabel.text = phrase(IsApply ? 'associationScene.ts8' : 'associationScene.ts9');
  }

  set_finish_fun(whenTapped: (legion: GroupItem) => void): void {
    this.whenTapped = whenTapped;
  }

  click_ok_button(): void {
    AudioMng.running.playButton();
    this.whenTapped(this.data);
  }
}
