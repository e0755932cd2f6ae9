import { copy, type Label, type Node } from '#engine';
import { ask } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import type { ReplyRecord } from '../../../core/records';
import type { ChallengeTask, CopyEnemy } from '../../../core/tables/rows';
import { readList } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { askForSums } from '../../../ui/UIControls/bars';
import { DetailBox } from '../DetailBox';
import { olderMap } from '../maps';
import type { CopyStageRecord } from '../records';
import { chgTaskItem } from './chgTaskItem';
import { chapterOf } from './copies';

/** An adventure that is no stage of the map. */
const TRIAL = 9999;

/** Enemies whose ids begin with these lead the others. */
const LEADERS = [2, 6];

/** The details of an adventure: its tasks, its tries, and a quick way through what was mastered. */
export class copyDetailBox extends DetailBox {
  /** What is said of the place. */
  desLabel!: Label;
  /** The places of the tasks, in their order. */
  chgTaskList: Node[] = [];
  taskItem!: Node;
  /** Says that there are no tasks. */
  curNoneTaskTips!: Node;
  /** Buys a try. */
  addBtn!: Node;
  enterNode!: Node;
  /** In place of `enterNode` for the adventure in progress. */
  continueNode!: Node;

  override initData(stageId: number): void {
    this._stageId = stageId;
    const { record } = this;
    if (!record) return;
    const { localData: row, netData } = record;
    const isInProgress = this.isInProgress();
    const isMastered = row.isBoss === 1 && this.checkChgTaskComplete();
    this.addBtn.active = row.chgTimes > 0;
    this.continueNode.active = isInProgress;
    this.enterNode.active = !isInProgress;
    this.enterLabel.text = phrase(isMastered ? 'AutoTrans.D3dee2a8' : 'Home_tribal_scene.jr');
    this.sweepBtn.active = isMastered && !isInProgress;
    this.spiritLabel.text = row.CostSp;
    this.titleLabel.text = chapterOf(row);
    this.titleLabel2.text = CommonData.set_lg_func(row.NameId);
    this.desLabel.text = CommonData.set_lg_func(row.DesId);
    this.showTries(netData.LeftCount, row.chgTimes);
    this.showFoes(
      readList<CopyEnemy>(row.zr).map(({ id, start, level }) => {
        return { id, star: start, level, isBoss: LEADERS.includes(Math.floor(id / 10000)) };
      }),
    );
    this.showRewards(readList<{ id: number }>(row.wp).map(({ id }) => id));
    this.showTasks(readList<ChallengeTask>(row.chgTask));
  }

  /** Whoever has no try left is asked to buy one. */
  override Enter(): void {
    const { record } = this;
    if (record && record.localData.chgTimes > 0 && record.netData.LeftCount <= 0) this.add_Btn();
    else super.Enter();
  }

  add_Btn(): void {
    if (this.record) askForTry(this, this.record);
  }

  /** A tap on the tries tells more of them. */
  openShop(): void {
    if (this.addBtn.active) olderMap()?.copyBuyTimesBox.open(this._stageId);
  }

  refresh(): void {
    this.initData(this._stageId);
  }

  override sweep_btn(): void {
    olderMap()?.sweep(this._stageId);
  }

  /** Whether the stage has tasks and all are done. */
  checkChgTaskComplete(): boolean {
    const tasks = this.record?.netData.CurMapTask ?? [];
    return tasks.length > 0 && tasks.every(({ Reward }) => Reward === 1);
  }

  private showTasks(tasks: readonly ChallengeTask[]): void {
    const [place] = this.chgTaskList;
    if (place?.parent) place.parent.active = tasks.length > 0;
    this.curNoneTaskTips.active = tasks.length === 0;
    for (const [at, slot] of this.chgTaskList.entries()) {
      const task = tasks[at];
      slot.active = task !== undefined;
      if (!task) continue;
      const row = slot.find('copyTaskItem') ?? this.addTaskRow(slot);
      row.need(chgTaskItem).initData(task, this.record?.netData.CurMapTask[at]);
    }
  }

  private addTaskRow(slot: Node): Node {
    const row = copy(this.taskItem);
    row.name = 'copyTaskItem';
    row.active = true;
    slot.add(row);
    return row;
  }

  private isInProgress(): boolean {
    const map = olderMap();
    if (!map || this._stageId === TRIAL || this._stageId !== CommonData._curcopyId) return false;
    return !map._isGiveUpCopy && !map._isUserCopyCost;
  }

  private get record(): CopyStageRecord | undefined {
    return olderMap()?._copyData[this._stageId];
  }
}

function askForTry(box: DetailBox, { localData, netData }: CopyStageRecord): void {
  const question = phrase([
    '是否花费{0}钻石购买一次挑战次数？今日还可以购买{1}次。',
    '是否花費{0}鑽石購買一次挑戰次數？今日還可以購買{1}次。',
    'Buy another try for {0} diamonds? You can buy {1} more today.',
  ]);
  const left = localData.buyTimes - netData.BuyCount;
  ask(box, CommonData.replaceStr(question, localData.buyMoney, left), () => buyTry(netData));
}

/** Buys one more try of an adventure today. */
export async function buyTry(stage: CopyStageRecord['netData']): Promise<ReplyRecord> {
  const reply = await Scut.ask({ ActionId: 2235, CopyId: stage.Id });
  if (reply.ErrorCode !== 0) return reply;
  stage.LeftCount = reply.Data.LeftCount;
  stage.BuyCount += 1;
  olderMap()?.showTries();
  askForSums();
  return reply;
}
