import { Component, clock, type Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';
import type { ChapterState } from '../records';
import { TaskState } from './TaskState';

/** Seconds until it asks for the first time: what the scene needs itself comes before. */
const PATIENCE = 1;

const NO_CHAPTER = -1;

/** The way to the story. It shows once the server has named a chapter. */
export class TaskBtn extends Component {
  stateNode!: Node;
  /** The red dot. */
  sp!: Node;

  private callOff = (): void => {};

  override onLoad(): void {
    Scut.events.add(2096, (state) => this.showState(state));
    this.node.active = false;
    // A timer of its own would wait until it shows.
    this.callOff = clock.after(PATIENCE, () => Scut.send({ ActionId: 2096 }));
  }

  override onDestroy(): void {
    this.callOff();
  }

  async onBtnClick(): Promise<void> {
    AudioMng.running.playopen();
    const panel = await dymaicLoader.instance.load('prefabs/MainTaskmissionScene', this);
    if (panel) panel.active = true;
  }

  private showState(state: ChapterState): void {
    if (!this.exists || state.Section === NO_CHAPTER) return;
    this.node.active = true;
    CommonData._currentSessionId = state.Section;
    this.stateNode.need(TaskState).setState(state);
    this.sp.active = state.RewardRed;
  }
}
