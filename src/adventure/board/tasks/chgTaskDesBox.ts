import { type Clips, Component, type Node, RichText, Sprite, store } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { TaskProgress } from '../../../core/records';
import type { ChallengeTask } from '../../../core/tables/rows';
import { readList, tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';

const STATE = 'chgTasDesBoxState';

/** Later than the end of any clip. */
const AT_ONCE = 10;

/** The challenge tasks of a boss's board, in a drawer at its edge. */
export class chgTaskDesBox extends Component {
  /** Slides the drawer. */
  content!: Clips;
  /** A place for each task, with a "text". */
  taskList: Node[] = [];

  /** 1 while the drawer is out where it can be seen. */
  popState = 0;

  /** Shows how far the tasks have come. Answers whether there are any. */
  initData(progress: readonly TaskProgress[]): boolean {
    const row = tables.CopyDetailsData[CommonData._curcopyId ?? 0];
    const tasks = row?.isBoss ? readList<ChallengeTask>(row.chgTask) : [];
    this.node.active = tasks.length > 0;
    if (tasks.length === 0) return false;
    if (store.get(STATE) === '0') this.PopOut(AT_ONCE);
    else this.PopIn(AT_ONCE);
    for (const [index, place] of this.taskList.entries()) {
      const task = tasks[index];
      place.active = task !== undefined;
      if (!task) continue;
      const reached = progress.find(({ TaskId }) => TaskId === task.taskid);
      place.at('star', Sprite).image = reached?.Reward === 1 ? 'ui/star' : 'ui/star_empty';
      place.at('text', RichText).text = describe(task, reached);
    }
    return true;
  }

  onClickPop(): void {
    if (this.popState) this.PopOut();
    else this.PopIn();
  }

  /** Shows the tasks, from so many seconds after the start of the clip. */
  PopIn(start = 0): void {
    this.slide('chgTaskDesBoxIn', 1, start);
  }

  PopOut(start = 0): void {
    this.slide('chgTaskDesBoxOut', 0, start);
  }

  private slide(clip: string, state: number, start: number): void {
    this.content.play(clip, { from: start });
    this.popState = state;
    store.set(STATE, String(state));
  }
}

function describe({ taskid, target }: ChallengeTask, reached: TaskProgress | undefined): string {
  const name = CommonData.set_lg_func(tables.MissonBassData[taskid]?.nameid ?? 0);
  const state = reached?.Reward === 1 ? phrase(['已完成', '已完成', 'done']) : '{1}/{0}';
  const text = `${name}${phrase(['', '', ' '])}<color=#cce1f7>(</c><color=#81ff3d>${state}</c><color=#cce1f7>)</c>`;
  return CommonData.replaceStr(text, target, Math.min(reached?.Process ?? 0, target));
}
