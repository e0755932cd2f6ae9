import { Component, clock, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Patience } from '../../core/common/Patience';
import type { PlayerRecord } from '../../core/records';
import { allRows } from '../../core/tables/tables';

/** What ends in this year or later has no end. */
const ENDLESS = 2050;

/** Counts down to the end of an activity. */
export abstract class actTypeBase extends Component {
  private end = 0;
  /** Seconds between the device's clock and that of the server. */
  private offset = 0;
  private countdown: Label | null = null;
  private readonly patience = new Patience();

  /** Happens when the time is up, and again after growing pauses while no later end is set. */
  protected onTimeUp?(): void;

  /** Writes the time that is left, every second. Without an end the `node` around it is hidden. */
  setRemainTime(end: number, offset: number, label: Label, node: Node | null = null): void {
    const isEndless = clock.date(end * 1000).getFullYear() >= ENDLESS;
    if (node) node.active = !isEndless;
    this.stopTimer(this.tick);
    if (isEndless) return;
    Object.assign(this, { end, offset, countdown: label });
    this.every(1, this.tick);
    this.showTime(this.now);
  }

  /**
   * The same for a round that the tables tell the end of. They came with the game's start: of a round that has begun
   * since then they know nothing, and no time shows.
   */
  protected countRound(round: number, player: PlayerRecord | undefined, label: Label, node: Node): void {
    const row = allRows('actZX2Data').find((one) => one.actid === round);
    const end = CommonData.excelTimeToUnixTime(row?.enddate ?? 0);
    const deviceTime = Math.round(clock.now() / 1000);
    const offset = player ? player.TimeStamp - deviceTime : CommonData.get_server_difference_Time();
    if (end > deviceTime + offset) {
      this.setRemainTime(end, offset, label, node);
    } else {
      this.stopTimer(this.tick);
      node.active = false;
    }
  }

  override onEnable(): void {
    if (this.hasTimer(this.tick)) this.showTime(this.now);
  }

  private get now(): number {
    return Math.round(clock.now() / 1000) + this.offset;
  }

  private tick(): void {
    const { now } = this;
    this.showTime(now);
    if (this.patience.isOver(this.end, now)) this.onTimeUp?.();
  }

  private showTime(now: number): void {
    if (this.countdown) this.countdown.text = CommonData.getTimeFormat(Math.max(0, this.end - now));
  }
}
