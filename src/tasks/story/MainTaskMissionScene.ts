import {
  Clips,
  isSceneEnding,
  type Label,
  type Node,
  type Prefab,
  type ScrollView,
  type Toggle,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { ReplyRecord } from '../../core/records';
import type { GoodsText } from '../../core/tables/rows';
import { readList, tables } from '../../core/tables/tables';
import { showGoods } from '../../ui/information/show-goods';
import { LongList } from '../../ui/lists/LongList';
import { celebrate } from '../../ui/rewards/celebrate';
import { missionItem } from '../missionItem';
import {
  CHAPTER,
  type ShownTask,
  type StoryTaskRow,
  TaskClass,
  type TaskEntry,
  type TaskListReply,
  type TaskRewardReply,
} from '../records';
import { TaskPanel } from '../TaskPanel';
import { describeTask } from '../tasks';

/** Where the parts of the panel wait for the list to come. */
const ABOVE = 650;
const BELOW = -600;

const LEAVING = 0.1;

/** A chapter of the story: its tasks, and the reward for all of them. */
export class MainTaskMissionScene extends TaskPanel {
  // See `ListSettings`.
  spawnCount = 9;
  spacing = 2;
  bufferZone = 500;
  scrollView!: ScrollView;
  missionItem!: Prefab;
  gift!: Prefab;
  /** Holds the reward of the chapter. */
  allRewordLayout!: Node;
  title!: Label;
  /** The looks with the button that claims everything, and without it. */
  allButtonState: Toggle[] = [];

  /** The chapter whose tasks it has asked for last. */
  private asked = 0;
  private tasks: readonly ShownTask[] = [];
  private list: LongList | null = null;
  /** The parts of the panel have come into sight. */
  private isIn = false;

  override onEnable(): void {
    this.isIn = false;
    this.node.at('bgSp').y = ABOVE;
    this.node.at('bg').y = BELOW;
    // Also without a list the player must see the way out.
    this.load().then(() => this.comeIn());
  }

  override onDisable(): void {
    if (isSceneEnding()) return;
    this.clear();
    Scut.send({ ActionId: 2096 });
    Scut.send({ ActionId: 2001 });
  }

  clossButton(): void {
    this.scrollView.scrollToTop(LEAVING);
    AudioMng.running.playCancel();
    this.clear();
    this.after(LEAVING, this.hide);
  }

  /** Claims the reward of the whole chapter. */
  onClickAllReword(): void {
    this.claim(this.chapterId);
  }

  protected override ask(): Promise<ReplyRecord> {
    this.asked = this.chapterId;
    this.title.text = CommonData.set_lg_func(this.chapter?.nameid ?? 0);
    return Scut.send({ ActionId: 2050, TaskId: this.asked });
  }

  protected override showTasks({ Items }: TaskListReply): void {
    // The reply may come when the player has already left.
    if (!this.node.active) return;
    // The server may have named the next chapter since it asked.
    if (this.asked !== this.chapterId) {
      this.ask();
      return;
    }
    const story = Items.filter((entry) => entry.TaskClass === TaskClass.story);
    const rowOf = ({ TaskId }: TaskEntry) => tables.JuqingMissionData[TaskId];
    this.tasks = story.flatMap((entry) => {
      const row = rowOf(entry);
      const isListed = row?.capid === this.chapter?.capid && row?.typeid !== CHAPTER;
      return row && isListed ? describeTask(entry, row) : [];
    });
    const isWhole = story.some((entry) => rowOf(entry)?.typeid === CHAPTER && entry.Progress >= 1);
    this.allButtonState[isWhole ? 0 : 1]!.on = true;
    this.list ??= new LongList(this, this.missionItem.template, (row, index) => {
      this.fill(row.need(missionItem), index, this.tasks[index]);
    });
    this.list.show(this.tasks.length);
    this.showReward();
  }

  protected override async onPaid(id: number, reply: TaskRewardReply): Promise<void> {
    const isWhole = id === this.chapterId;
    await celebrate(this, reply.getGoods, reply);
    if (isWhole && this.running) this.clossButton();
  }

  private showReward(): void {
    const goods = readList<GoodsText>(this.chapter?.jl);
    showGoods(this, this.allRewordLayout, this.gift, goods);
  }

  private comeIn(): void {
    if (this.isIn || !this.exists || !this.node.active) return;
    this.isIn = true;
    this.node.need(Clips).play('missionSceneAnimation');
  }

  private clear(): void {
    this.list?.clear();
    this.tasks = [];
  }

  private get chapterId(): number {
    return CommonData._currentSessionId ?? 0;
  }

  private get chapter(): StoryTaskRow | undefined {
    return tables.JuqingMissionData[this.chapterId];
  }
}
