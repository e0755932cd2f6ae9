import { Component, type Node, type ScrollView } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { type ListSettings, LongList } from '../../../ui/lists/LongList';
import type { beginNode } from './beginNode';
import type { bgMove } from './bgMove';
import type { getButton } from './getButton';
import type { ingNode } from './ingNode';
import type { petSwWorking } from './petSwWorking';
import type { SweepEvent, SweepLogEntry, SweepStateReply } from './records';
import { SwinfoItem } from './SwinfoItem';

/** How long the team walks from one event to the next. */
const WALK = 2;

/** What a team that was sent out has met, line by line, as time passes. The team walks, rests and cheers with the lines. */
export class SwinfoBox extends Component implements ListSettings {
  // See `ListSettings`.
  spawnCount = 6;
  spacing = 10;
  bufferZone = 400;
  scrollView!: ScrollView;
  /** What the lines are copies of. */
  workItem!: Node;

  petSwWorkingNode!: petSwWorking;
  bgNode!: bgMove;
  /** Show while the team waits, while it is out, and when it is back. */
  beginNode!: beginNode;
  ingNode!: ingNode;
  getButton!: getButton;

  private _dataitems: SweepLogEntry[] = [];
  /** How many lines show. */
  private _showindex = 0;
  /** When the team is back, by the server's clock. */
  private end = 0;
  private list: LongList | null = null;

  /** Shows how far the log has come, and lets it go on from there. */
  initContent(reply: SweepStateReply): void {
    const { StartTimeStamp, EndTimeStamp, TimeStamp } = reply;
    this.stopTimers();
    this.end = EndTimeStamp - TimeStamp + CommonData.get_server_CurTime();
    this.checkSceneState(reply);
    const isOut = TimeStamp < EndTimeStamp;
    if (isOut && TimeStamp < StartTimeStamp) return;
    const lines = this.linesOf(reply.RecordItem);
    this._dataitems = lines;
    this._showindex = isOut ? getShowIndex(lines, TimeStamp - StartTimeStamp) : lines.length;
    this.showLines();
    if (isOut) this.goOn();
  }

  clearData(): void {
    this.stopTimers();
    this._dataitems = [];
    this._showindex = 0;
    this.reloadData();
  }

  override onDisable(): void {
    this.stopTimers();
  }

  private linesOf(events: readonly SweepEvent[]): SweepLogEntry[] {
    if (events.length === 0) return [];
    return [
      { state: 'start', time: 0 },
      ...events.flatMap((event, at): SweepLogEntry[] => [
        { state: 'walking', time: WALK, index: at + 1, Grid: event.Grid },
        { state: 'event', time: this.secondsOf(event) - WALK, event },
      ]),
      { state: 'end', time: 0 },
    ];
  }

  /** From the event before. */
  protected secondsOf({ Id }: SweepEvent): number {
    return tables.SweepingData[Id]?.time ?? WALK;
  }

  // The log goes on

  /** A log that has come to its end before the team is back waits for it, also while the app is away. */
  private goOn(): void {
    const next = this._dataitems[this._showindex];
    if (next) this.after(next.time, this.showNext);
    else if (CommonData.secondsUntil(this.end) > 0) this.after(1, this.goOn);
    else this.showGain();
  }

  /** Whoever was away until the team was back finds the whole log. */
  private showNext(): void {
    const isBack = CommonData.secondsUntil(this.end) === 0;
    this._showindex = isBack ? this._dataitems.length : this._showindex + 1;
    this.showLines();
    this.goOn();
  }

  private showLines(): void {
    this.reloadData();
    this.showState(this._dataitems[this._showindex - 1]);
  }

  private reloadData(): void {
    this.list ??= new LongList(this, this.workItem, (row, index) => {
      row.need(SwinfoItem).updataItem(index, this._dataitems[index]!);
    });
    this.list.show(this._showindex);
    this.list.scrollToEnd(0.5);
  }

  private showState(line: SweepLogEntry | undefined): void {
    const { petSwWorkingNode: team } = this;
    this.bgNode.setMoving(line?.state === 'walking');
    if (line?.state === 'walking') team.walk();
    else if (line?.state === 'end') team.win();
    else team.stop();
  }

  // What the player can do meanwhile

  private checkSceneState(reply: SweepStateReply): void {
    if (reply.IsGain) this.showGain();
    else if (reply.CurMopUpId === 0) this.showBegin(reply);
    else this.showWay();
  }

  private showBegin({ CostSp, CostTime }: SweepStateReply): void {
    this.beginNode.node.active = true;
    this.beginNode.setData(CostSp, CostTime);
    this.ingNode.node.active = false;
    this.getButton.setState(false);
  }

  private showWay(): void {
    this.beginNode.node.active = false;
    this.ingNode.setTime(this.end);
    this.getButton.setState(false);
  }

  private showGain(): void {
    this.beginNode.node.active = false;
    this.ingNode.node.active = false;
    this.getButton.setState(true);
  }
}

/** How many lines show after so many seconds: all of them where the log is shorter than that. */
function getShowIndex(lines: readonly SweepLogEntry[], seconds: number): number {
  let time = 0;
  const next = lines.findIndex((line) => {
    time += line.time;
    return time > seconds;
  });
  return next < 0 ? lines.length : next;
}
