import { Component, scenes } from '#engine';
import { AudioMng } from '../../../core/AudioMng';

/** Laments a team of which nobody is left. */
export class EndAni extends Component {
  onShowLose(): void {
    scenes.running.at('Game', AudioMng).playFubenLose();
  }
}
