import { Component, isSceneEnding, scenes } from '#engine';
import { AudioMng } from '../../../core/AudioMng';

/** Laments a team of which nobody is left. */
export class EndAni extends Component {
  private isTouchable = false;
  private closed: (() => void) | null = null;

  onShowLose(): void {
    this.node.active = false;
    if (!isSceneEnding()) scenes.running.find('Game', AudioMng)?.playFubenLose();
    this.isTouchable = true;
  }

  setCallFunc(closed: () => void): void {
    this.closed = closed;
  }

  onClickBtn(): void {
    if (!this.isTouchable) return;
    const { closed } = this;
    this.closed = null;
    this.node.active = false;
    closed?.();
  }
}
