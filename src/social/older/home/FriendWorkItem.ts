import type { Label, Node, Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { readList, tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { showPicture } from '../../../ui/cells/refill';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { DateChoice, FriendWorkSelectBox } from './FriendWorkSelectBox';

/** Something to do on a date: how long it takes, what it brings, and what it costs. */
export class FriendWorkItem extends BoxRow<DateChoice> {
  header!: Sprite;
  titleLabel!: Label;
  /** Hours. */
  costhLabel!: Label;
  sunLabel!: Label;
  youqingLabel!: Label;
  qingmiLabel!: Label;
  btn!: Node;
  /** Friendship points. */
  priceLabel!: Label;
  /** In place of the button, until the two are close enough. */
  lock!: Node;
  lockLabel!: Label;
  box!: FriendWorkSelectBox;

  override initData({ Id, Close }: DateChoice): void {
    const kind = tables.YuehuiData[Id];
    this.node.active = kind !== undefined;
    if (!kind) return;
    const [sun = 0, friendship = 0, intimacy = 0] = readList<number>(kind.cfg);
    showPicture(this.header, kind.Pic);
    this.titleLabel.text = CommonData.set_lg_func(kind.DesId);
    this.costhLabel.text = Number((kind.tim / 60).toFixed(2));
    this.sunLabel.text = sun;
    this.youqingLabel.text = friendship;
    this.qingmiLabel.text = intimacy;
    this.priceLabel.text = `-${kind.CostFV}`;
    this.btn.active = Close >= kind.close;
    this.lock.active = !this.btn.active;
    this.lockLabel.text = CommonData.replaceStr(phrase('ChatRoom.ts16'), kind.close);
  }

  click_ok_btn(): void {
    AudioMng.running.playButton();
    this.box.choose(this.data);
  }
}
