import { Component, clock, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Patience } from '../../core/common/Patience';
import { allRows } from '../../core/tables/tables';
import type { infScrollView } from '../../ui/lists/infScrollView';
import type { OnlineReply } from '../records';
import type { welfareLayer } from '../welfareLayer';
import { isReached, type OnlineGift, onlineItem } from './onlineItem';

const TAB = 2;
/** Seconds after which the page asks for the server's figures. */
const REFRESH = 481;

/** Gifts for the time spent online today. Between the server's replies it counts on by itself. */
export class onlineLayer extends Component {
  sceneLayer!: welfareLayer;
  scrollView!: infScrollView<OnlineGift>;
  /** Counts down to the next gift. */
  time!: Label;
  titleTime!: Node;
  /** Shows in its place when today brings no other one. */
  titleLabel!: Node;

  private reply: OnlineReply | null = null;
  private gifts: readonly OnlineGift[] = [];
  private isTomorrow = false;
  /** Seconds since the page has asked last of its own accord. */
  private OnlineTime = 0;
  private readonly patience = new Patience();

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, gift) =>
      row.need(onlineItem).initData(gift, this.reply?.OnlineTimes ?? 0),
    );
    this.every(1, this.count);
  }

  initData(reply: OnlineReply): void {
    this.reply = reply;
    this.isTomorrow = false;
    if (reply.NextTimeStamp === 0) this.waitForTomorrow(reply);
    const rows = allRows('onlineTimeData');
    this.gifts = rows
      .map((cfg) => ({ cfg, isClaimed: reply.ReceiveItems.includes(cfg.rowid) }))
      .sort((one, other) => Number(one.isClaimed) - Number(other.isClaimed));
    this.scrollView.initItems(this.gifts);
    this.showTime(reply);
    this.sceneLayer.updataSelectLayerRed(
      this.gifts.some((gift) => !gift.isClaimed && isReached(gift, reply.OnlineTimes)),
    );
  }

  private count(): void {
    const { reply } = this;
    if (!reply) return;
    reply.OnlineTimes += 1;
    this.OnlineTime += 1;
    for (const row of this.scrollView.allItems) row.need(onlineItem).updateLabel(reply.OnlineTimes);
    const isDue = this.patience.isOver(reply.NextTimeStamp + 1);
    if (isDue) this.goOn(reply);
    this.showTime(reply);
    const isLate = this.OnlineTime === REFRESH;
    if (isLate) this.OnlineTime = 0;
    // The page has its own figures meanwhile, so nobody waits for these.
    if (isDue || isLate) this.sceneLayer.refresh(TAB, false);
  }

  /** To the gift after the one whose time has come. */
  private goOn(reply: OnlineReply): void {
    const [due, next] = this.gifts.slice(reply.Index, reply.Index + 2);
    if (due && next && !next.isClaimed) {
      reply.Index += 1;
      reply.NextTimeStamp += 60 * (next.cfg.value - due.cfg.value);
      this.isTomorrow = false;
    } else this.waitForTomorrow(reply);
  }

  /** By the server's clock: that of the phone may be a day slow. */
  private waitForTomorrow(reply: OnlineReply): void {
    const now = clock.date(CommonData.get_server_CurTime() * 1000);
    reply.NextTimeStamp = now.setHours(24, 15, 0, 0) / 1000;
    this.isTomorrow = true;
  }

  private showTime({ NextTimeStamp }: OnlineReply): void {
    this.time.node.active = !this.isTomorrow;
    this.titleTime.active = !this.isTomorrow;
    this.titleLabel.active = this.isTomorrow;
    this.time.text = CommonData.getNewTime1(NextTimeStamp);
  }
}
