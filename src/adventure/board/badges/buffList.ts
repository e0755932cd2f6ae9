import { type Button, Component } from '#engine';
import type { BuffHead } from './BuffHead';

/** All bonuses of the team, side by side. */
export class buffList extends Component {
  nodelist: BuffHead[] = [];
  /** Can be tapped while there is any bonus. */
  player!: Button;

  setValue(percents: readonly number[]): void {
    if (percents.length === 0) return;
    for (const [index, percent] of percents.entries()) this.nodelist[index]?.setString(percent);
    this.player.interactable = percents.some((percent) => percent !== 0);
  }
}
