import { Component, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';

/** Among the buttons that players unlock. */
const SPEED = 20;

/** Shows how fast the battle runs. The battle itself reacts to taps. */
export class TimeScalBtn extends Component {
  timescaleSp!: Sprite;
  /** Normal and double speed. */
  timescaleframe: string[] = [];
  lock!: Node;

  isLocked = false;

  override onLoad(): void {
    this.isLocked = !CommonData.getPlayerInfo()?.BattleB.includes(SPEED);
    this.timescaleSp.grey = this.isLocked;
    this.lock.active = this.isLocked;
  }

  /** Gets the real seconds for one of the battle. */
  setTimeScale(scale: number): void {
    this.timescaleSp.image = this.timescaleframe[scale === 1 ? 0 : 1]!;
  }
}
