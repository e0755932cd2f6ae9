import {
  animate,
  Button,
  Component,
  type Label,
  type Node,
  type Spine,
  stopMotions,
  type TextKey,
  to,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import { Latest } from '../../../core/common/Latest';
import { lookAgain } from '../../../core/common/look-again';
import { onNewDay } from '../../../core/common/new-day';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { MissionCommon } from '../../../core/MissionCommon';
import { Scut } from '../../../core/net/Scut';
import type { GoodsText } from '../../../core/tables/rows';
import { readList, tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { Activity, type CurActItem, EntryState } from '../../records';
import type { activityType2 } from '../activityType2';
import { claimEntry, refreshEvent } from '../event-requests';
import type { EventEntry, FateRow } from '../records';

/** Its place among the tabs of the events. */
const TAB = 1;

const done: TextKey = ['已完成', '已完成', 'Done'];
const captions: Partial<Record<number, TextKey>> = {
  [EntryState.notMet]: ['去完成', '去完成', 'Go'],
  [EntryState.claimable]: ['领取', '領取', 'Claim'],
};

/** Two tasks that the player turns over like cards. */
export class actMingYunLayer extends Component {
  btnNode!: Node;
  taskNode!: Node;
  taskLabel: readonly Label[] = [];
  /** On the buttons of the tasks. */
  taskBtnLabel: readonly Label[] = [];
  kaSp: readonly Spine[] = [];
  boxSp: readonly Spine[] = [];
  btnSp!: Spine;
  /** Closes when the player goes to where a task is done. */
  sceneLayer!: activityType2;

  private entry: EventEntry | null = null;
  private readonly reveals = new Latest();
  private readonly claims = new OneAtATime();

  override onLoad(): void {
    // Each day has tasks of its own.
    const request = { ActionId: 2065, Id: Activity.fateCards } as const;
    const known = () => this.entry;
    onNewDay(this, () => lookAgain(this, request, known, (reply) => this.sceneLayer.initData(reply, TAB)));
  }

  initData(entry: EventEntry): void {
    this.entry = entry;
    this.reveals.forget();
    const isRevealed = entry.TowerCardState === 1;
    this.taskNode.active = isRevealed;
    this.btnNode.active = !isRevealed;
    for (const { node } of this.boxSp) node.active = isRevealed;
    for (const node of this.words) {
      stopMotions(node);
      node.opacity = isRevealed ? 255 : 0;
    }
    if (isRevealed) {
      this.writeTasks();
      return;
    }
    // They lie there before they can be seen.
    for (const button of this.buttons) button.interactable = false;
    this.btnSp.play('animation1', { loop: true });
  }

  async onClickBtn(): Promise<void> {
    const { entry } = this;
    if (!entry || entry.TowerCardState === 1) return;
    // The page may be filled from this entry again.
    entry.TowerCardState = 1;
    this.reveal();
    const { ErrorCode } = await Scut.ask({ ActionId: 2269 });
    if (ErrorCode === 0) {
      // The red dots have told of it.
      Scut.send({ ActionId: 2121 });
      if (!this.exists) return;
      const canClaim = entry.CurActItem.some(({ State }) => State === EntryState.claimable);
      if (!canClaim) this.sceneLayer.clearRedDot(Activity.fateCards);
      // An answer that was on its way has turned them back.
      if (this.entry?.TowerCardState !== 1) refreshEvent(this, Activity.fateCards);
      return;
    }
    entry.TowerCardState = 0;
    if (!this.exists) return;
    if (entry === this.entry) this.initData(entry);
    refreshEvent(this, Activity.fateCards);
  }

  onClickTask1(): void {
    this.follow(0);
  }

  onClickTask2(): void {
    this.follow(1);
  }

  onClickhybxItem1(): void {
    this.showChest(0);
  }

  onClickhybxItem2(): void {
    this.showChest(1);
  }

  /** First the ball, then the cards, then what they hold. */
  private async reveal(): Promise<void> {
    const isWanted = this.reveals.begin();
    await this.btnSp.play('animation2');
    if (!isWanted()) return;
    this.taskNode.active = true;
    this.btnNode.active = false;
    const [first] = this.kaSp.map((card) => card.play('animation'));
    await first;
    if (!isWanted()) return;
    this.writeTasks();
    for (const chest of this.boxSp) {
      chest.node.active = true;
      chest.play('animation');
    }
    for (const node of this.words) animate(node, to(1, { opacity: 255 }));
  }

  private writeTasks(): void {
    for (const [index, label] of this.taskLabel.entries()) {
      const task = this.entry?.CurActItem[index];
      label.text = task ? taskText(task) : '';
      this.taskBtnLabel[index]!.text = phrase(captions[task?.State ?? EntryState.claimed] ?? done);
      this.buttons[index]!.interactable = task !== undefined && task.State !== EntryState.claimed;
    }
  }

  private follow(index: number): void {
    const task = this.entry?.CurActItem[index];
    if (task?.State === EntryState.claimable) this.claims.run(() => this.claim(task));
    else if (task?.State === EntryState.notMet) this.goToPlace(task);
  }

  private goToPlace(task: CurActItem): void {
    const kind = tables.MissonBassData[fateRow(task)?.TaskId ?? 0];
    if (kind) MissionCommon.goToScene(kind.gotoid, this.sceneLayer.node);
  }

  private async claim(task: CurActItem): Promise<void> {
    if (!(await claimEntry(this, Activity.fateCards, task.Id))) return;
    task.State = EntryState.claimed;
    if (this.exists) this.writeTasks();
  }

  private showChest(index: number): void {
    const task = this.entry?.CurActItem[index];
    const row = task && fateRow(task);
    if (!row) return;
    const title = phrase(['宝箱', '寶箱', 'Chest']);
    const goods = readList<GoodsText>(row.getgoods);
    KovData.panelLoadFunc(this, 'prefabs/hydBxAwardBox', null, title, taskText(task), goods);
  }

  private get buttons(): Button[] {
    return this.taskBtnLabel.map(({ node }) => node.parent!.need(Button));
  }

  /** The texts of the tasks and their buttons. */
  private get words(): Node[] {
    return [...this.taskLabel, ...this.buttons].map(({ node }) => node);
  }
}

function fateRow({ Id }: CurActItem): FateRow | undefined {
  return tables.mingYunData[Id];
}

function taskText(task: CurActItem): string {
  const row = fateRow(task);
  return row
    ? CommonData.replaceStr(CommonData.set_lg_func(Number(row.des)), `${task.Process}/${row.Count}`)
    : '';
}
