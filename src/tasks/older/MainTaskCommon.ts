import type { TextId } from '../../core/tables/rows';
import { readList, tables } from '../../core/tables/tables';

declare module '../../core/tables/rows' {
  interface Tables {
    MainTaskData: TaskTalkRow;
    MainTaskDialogData: TaskLineRow;
  }
}

/** What is said for a task. */
interface TaskTalkRow {
  taskid: number;
  /** 1 when it only tells, 2 when the reward follows. */
  type: number;
  /** JSON: ids of the lines. */
  dialogs: string;
}

export interface TaskLineRow {
  /** 1 is the village chief; all others are the player. */
  role: number;
  /** The animation that the speaker plays. */
  action: string;
  TalkId: TextId;
}

/** Goes through the lines of a task. */
export class MainTaskCommon {
  private readonly lines: readonly number[];
  private index = 0;

  constructor(
    task: number,
    type: number,
    private readonly show: (line: number) => void,
    private readonly end: () => void,
  ) {
    const talk = tables.MainTaskData.find((row) => row?.taskid === task && row.type === type);
    this.lines = readList<number>(talk?.dialogs);
    this.showLine();
  }

  updateDialogStep(): void {
    this.index += 1;
    this.showLine();
  }

  /** Behind the last one comes the end, once. */
  private showLine(): void {
    const line = this.lines[this.index];
    if (line !== undefined) this.show(line);
    else if (this.index <= this.lines.length) this.end();
  }
}
