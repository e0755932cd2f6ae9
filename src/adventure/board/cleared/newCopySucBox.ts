import { type Arrange, copy, type Label, log, type Node, type Prefab, ProgressBar } from '#engine';
import type { TaskProgress } from '../../../core/records';
import type { ChallengeTask } from '../../../core/tables/rows';
import { readList, tables } from '../../../core/tables/tables';
import { CharacterFactoryItem } from '../../../ui/cells/CharacterFactoryItem';
import { newCopyTipsBox } from '../../../ui/rewards/newCopyTipsBox';
import type { ClearReply } from '../records';

declare module '../../../core/panels' {
  interface Panels {
    newCopySucBox: newCopySucBox;
  }
}

/** Seconds in which nothing but the sign is seen. */
const SIGN = 0.3;

/** Tells that an adventure has come to its end: what the player has learned, and the challenges that he has met. */
export class newCopySucBox extends newCopyTipsBox<ClearReply> {
  levelLabel!: Label;
  expLabel!: Label;
  /** Carries a `ProgressBar`. */
  expProgressBar!: Node;
  /** A star for each challenge. */
  starList: Node[] = [];
  /** Holds the rewards of the challenges. */
  itemList!: Node;
  /** What the marks on rewards are copies of that the player has got. */
  isTakeItem!: Node;
  /** The prefab that makes the cells. */
  itemFac!: Prefab;
  /** Holds the stars. */
  starContent!: Node;
  /** Lines up the experience with its caption. */
  expDiv!: Arrange;
  /** All that waits for the sign. */
  divNode!: Node;

  override initData({ Player, Exp, CurMopUpId, CurMapTask = [] }: ClearReply): void {
    // It stays until the player taps.
    this.stopTimers();
    this.itemList.destroyChildren();
    this.levelLabel.text = Player.Level;
    this.expLabel.text = Exp;
    const { Exp: learned, NextExp } = Player;
    this.expProgressBar.need(ProgressBar).progress = NextExp > 0 ? learned / NextExp : 1;
    const row = tables.CopyDetailsData[CurMopUpId];
    const isBoss = row !== undefined && row.isBoss !== 0;
    this.itemList.active = isBoss;
    this.starContent.active = isBoss;
    if (isBoss) this.showTasks(readList(row.chgTask), CurMapTask);
    this.expDiv.arrange();
    this.divNode.active = false;
    this.after(SIGN, this.showAll);
  }

  private showAll(): void {
    this.divNode.active = true;
  }

  private showTasks(tasks: readonly ChallengeTask[], progress: readonly TaskProgress[]): void {
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    for (const star of this.starList) star.active = false;
    for (const [index, { taskid, reward, count }] of tasks.entries()) {
      const found = progress.find(({ TaskId }) => TaskId === taskid);
      if (!found) log.info(`未找到该挑战任务ID：${taskid}`);
      const isDone = found?.Reward === 1;
      const star = this.starList[index];
      if (star) star.active = isDone;
      const cell = factory.createItem({ Id: reward, Count: count }, false);
      if (isDone) {
        cell.set_Item_hui(1);
        const mark = copy(this.isTakeItem);
        mark.active = true;
        cell.add(mark);
      }
      this.itemList.add(cell);
    }
  }
}
