import { animate, Component, type Label, type Node, to } from '#engine';
import { phrase } from '../../texts/phrases';

/** How far the knob stands from the middle. */
const SIDE = 33.5;

/** A switch that shows what the server holds: its knob goes to the right when a notice is off. */
export class noticeSwitch extends Component {
  knob!: Node;
  label!: Label;

  async show(value: number): Promise<void> {
    const isOff = value === 1;
    await animate(this.knob, to(0.15, { x: isOff ? SIDE : -SIDE, y: 0 }));
    this.label.text = isOff ? phrase(['关', '關', 'Off']) : phrase(['开', '開', 'On']);
  }
}
