import { animate, Component, to } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import type { MonsterRadar } from './MonsterRadar';

/** Takes in all monsters on the radar: they fly to this button. */
export class automaticCapture extends Component {
  monsterRadar!: MonsterRadar;

  showMonster(): void {
    const { blips } = this.monsterRadar;
    const button = this.node.cornerToWorld(40, 40);
    const target = blips.fromWorld(button.x, button.y);
    for (const blip of blips.children) {
      AudioMng.running.playReward();
      animate(blip, to(0.5, target), () => blip.destroy());
    }
    this.monsterRadar.showButtons(false);
  }
}
