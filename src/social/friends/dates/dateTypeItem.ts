import type { Label, Node, RichText, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { showPicture } from '../../../ui/cells/refill';
import { ScrollItem } from '../../../ui/lists/ScrollItem';
import type { dateRoom } from './dateRoom';
import type { DateEntry } from './records';

/** Something to do on a date. */
export class dateTypeItem extends ScrollItem<DateEntry> {
  pic!: Sprite;
  nameLabel!: Label;
  consumeLabel!: Label;
  /** Intimacy: what there is, and what it takes. */
  opinionRequire!: RichText;
  timeLabel!: RichText;
  selFrame!: Node;
  room!: dateRoom;

  private entry!: DateEntry;

  override itemDataAssignment(entry: DateEntry): void {
    const { kind, friend, isSel } = entry;
    this.entry = entry;
    showPicture(this.pic, kind.Pic);
    this.nameLabel.text = CommonData.set_lg_func(kind.DesId);
    this.consumeLabel.text = `x${kind.CostFV}`;
    const color = friend.Close < kind.close ? '#FF4F4F' : '#e2e6ef';
    this.opinionRequire.text = `<color=${color}>${friend.Close}</c><color=#e2e6ef>/${kind.close}</color>`;
    const takes = phrase(['耗时:', '耗時:', 'Takes ']);
    const time = phrase([`${kind.tim}分钟`, `${kind.tim}分鐘`, `${kind.tim} min`]);
    this.timeLabel.text = `<color=#e2e6ef>${takes}</c><color=#81ff3d>${time}</color>`;
    this.selFrame.active = isSel;
  }

  onClickItem(): void {
    this.room.onClickTypeItem(this.entry);
  }
}
