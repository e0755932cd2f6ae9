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
  /** When the team has set out, and when it is back, by the server's clock. */
  private begin = 0;
  private end = 0;
  private list: LongList | null = null;

  /** Shows how far the log has come, and lets it go on from there. */
  initContent(reply: SweepStateReply): void {
    const { StartTimeStamp, EndTimeStamp, TimeStamp } = reply;
    const ahead = CommonData.get_server_CurTime() - TimeStamp;
    this.stopTimers();
    this.begin = StartTimeStamp + ahead;
    this.end = EndTimeStamp + ahead;
    this.checkSceneState(reply);
    const isOut = TimeStamp < EndTimeStamp;
    if (isOut && TimeStamp < StartTimeStamp) return;
    this._dataitems = this.linesOf(reply.RecordItem);
    this.showLines(this.countLines());
    if (isOut) this.every(1, this.goOn);
  }

  clearData(): void {
    this.stopTimers();
    this._dataitems = [];
    this._showindex = 0;
    this.reloadData();
  }

  override onDisable(): void {
    this.stopTimers();
    // Where it lies, the log says that it is loading when the panel opens again.
    this.beginNode.node.active = false;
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

  /** Each line comes when it is due, also where the app was away meanwhile. */
  private goOn(): void {
    const count = this.countLines();
    if (count !== this._showindex) this.showLines(count);
    if (CommonData.secondsUntil(this.end) > 0) return;
    this.stopTimers();
    this.showGain();
  }

  /** How many lines there are by now: all of them when the team is back. */
  private countLines(): number {
    const { _dataitems: lines, begin, end } = this;
    if (CommonData.secondsUntil(end) === 0) return lines.length;
    let due = begin;
    const next = lines.findIndex(({ time }) => {
      due += time;
      return CommonData.secondsUntil(due) > 0;
    });
    return next < 0 ? lines.length : next;
  }

  private showLines(count: number): void {
    this._showindex = count;
    this.reloadData();
    this.showState(this._dataitems[count - 1]);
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
