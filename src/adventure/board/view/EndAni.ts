import { Component } from '#engine';
import { AudioMng } from '../../../core/AudioMng';

/** Laments a team of which nobody is left. */
export class EndAni extends Component {
  onShowLose(): void {
    AudioMng.running.playFubenLose();
  }
}
