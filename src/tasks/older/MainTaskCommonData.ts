import { ofPlayer } from '../../core/player-state';

/** What the older story dialog is to show: 1 only talks, 2 shows a task, 3 talks and then pays for it. */
export const TaskShow = { talk: 1, task: 2, reward: 3 } as const;

class CurrentTask {
  private _curTaskId: number | null = null;
  private _curTaskType: number | null = null;
  private _taskCallBack: (() => void) | null = null;

  setTaskData(id: number, type: number): void {
    this._curTaskId = id;
    this._curTaskType = type;
  }

  getTaskId(): number | null {
    return this._curTaskId;
  }

  getTaskType(): number | null {
    return this._curTaskType;
  }

  setCallBack(callback: () => void): void {
    this._taskCallBack = callback;
  }

  /** Runs it once. */
  doCallBack(): void {
    const callback = this._taskCallBack;
    this._taskCallBack = null;
    callback?.();
  }
}

/** The task that `MainTaskNode` shows next, and what happens afterwards. */
export const MainTaskCommonData = ofPlayer(CurrentTask);
