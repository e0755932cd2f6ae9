import type { Label, Node, Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { showHead, showPicture } from '../../../ui/cells/refill';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { RobParkingScene } from '../RobParkingScene';
import type { AltarFriendRecord } from '../records';
import { offeringPicture } from './offering-picture';

/** A friend whose altar can be visited. */
export class friendJT extends BoxRow<AltarFriendRecord> {
  bg!: Sprite;
  /** Plain, and selected. */
  bgSpriteFrame: string[] = [];
  header!: Sprite;
  nameLabel!: Label;
  levelLabel!: Label;
  /** Marks: there is no offering, there is one, a monster of the player prays there, all seats are taken. */
  iconArray: Node[] = [];
  offering!: Sprite;

  altar!: RobParkingScene;

  override initData(friend: AltarFriendRecord): void {
    const { Name, Level, IsSQ, IsSeat, IsSelfSeat, isSelect } = friend;
    showHead(this.header, friend);
    this.nameLabel.text = Name;
    this.levelLabel.text = `Lv.${Level}`;
    this.bg.image = this.bgSpriteFrame[isSelect ? 1 : 0]!;
    const marks = [!IsSQ, IsSQ, IsSelfSeat, !IsSeat];
    for (const [index, mark] of this.iconArray.entries()) mark.active = Boolean(marks[index]);
    showPicture(this.offering, IsSQ ? offeringPicture(IsSQ) : '');
  }

  /** Goes there. */
  onClick(): void {
    AudioMng.running.playButton();
    if (!this.data.isSelect) this.altar.visit(this.data);
  }
}
