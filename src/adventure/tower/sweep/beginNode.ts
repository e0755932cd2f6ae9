import { animate, Component, forever, type Label, to } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';

/** Tells what it takes to send a team out. */
export class beginNode extends Component {
  /** Stamina, and minutes. */
  labelTili!: Label;
  labelTime!: Label;

  override onLoad(): void {
    animate(this.node.at('shaoDangBtn'), forever(to(0.5, { scale: 0.8 }), to(0.5, { scale: 1 })));
  }

  setData(stamina: number, seconds: number): void {
    this.labelTili.text = stamina;
    this.labelTime.text = CommonData.replaceStr(phrase('ChatRoom.ts21'), (seconds / 60).toFixed(1));
  }
}
