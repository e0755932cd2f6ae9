import { type Clips, Component, type Node, type RichText } from '#engine';
import { phrase } from '../../../texts/phrases';
import { bonuses } from './bonuses';

/** One bonus of the team. A tap opens the popup that tells about all of them. */
export class BuffHead extends Component {
  /** Its place in `bonuses`. */
  iconType = 0;
  label!: RichText;
  buffInfo!: Node;
  /** Plays "buffHead" when there is a bonus. */
  buffList!: Clips;

  setString(percent: number): void {
    this.node.active = percent !== 0;
    if (percent === 0) {
      this.label.text = '————————';
      return;
    }
    const name = phrase(bonuses[this.iconType]!.long);
    this.label.text = `<color=#e3e7e2>${name}</c><color=#81FF3D>${percent}%</color>`;
    this.buffList.play('buffHead');
  }

  click_btn(): void {
    this.buffInfo.active = true;
  }
}
