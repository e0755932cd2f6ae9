import { Component, type DragonBones, type Label, type Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';

/** An hourglass with the time until a team is back. */
export class ingNode extends Component {
  labelTime!: Label;
  bone!: DragonBones;
  /** The hourglass and its time, and what takes their place when that is up. */
  glass!: Node;
  sdGainNode!: Node;

  private end = 0;

  override onLoad(): void {
    KovData._set_loader_dragonBones(this.bone, 'allBones/zhuchengshalou', 'lvshalou', true);
    this.every(1, this.showTime);
  }

  /** Runs until the server's clock has come there. */
  setTime(end: number): void {
    this.end = end;
    this.node.active = true;
    this.showTime();
  }

  private showTime(): void {
    const left = CommonData.secondsUntil(this.end);
    this.glass.active = left > 0;
    this.sdGainNode.active = left === 0;
    if (left > 0) this.labelTime.text = CommonData.getTimeFormat(left);
  }
}
