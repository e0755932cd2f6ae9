import { animate, Component, type Label, random, type Spine, stopMotions, to } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';

/** The player's figure on a board. */
export class PlayerAni extends Component {
  /** How many steps are left, in a bubble over the figure. */
  stepLabel!: Label;
  bone!: Spine;

  override onLoad(): void {
    KovData._set_player_model(CommonData.getPlayerInfo() ?? { AdvenId: 1 }, this.bone, 1);
    this.setStep(0);
  }

  onWalking(): void {
    this.bone.play('walk', { loop: true });
  }

  onIdle(): void {
    if (random() < 0.5) this.bone.play('idle', { loop: true });
    else this.playOnce('idle1');
  }

  /** Is startled by what stands in the way. */
  onBattle(): void {
    this.playOnce('jingtan');
  }

  face(isRight: boolean): void {
    const side = isRight ? 1 : -1;
    this.node.scaleX = side;
    // The number must not read mirrored.
    this.stepLabel.node.scaleX = side;
  }

  /** Leaps to the next tile, to which the board moves it. */
  hop(seconds: number): void {
    const { node } = this.bone;
    stopMotions(node);
    node.y = 0;
    animate(node, to(seconds / 2, { y: 26 }, 'quadOut'), to(seconds / 2, { y: 0 }, 'quadIn'));
  }

  setStep(steps: number): void {
    const { stepLabel } = this;
    const bubble = stepLabel.node.parent!;
    bubble.active = steps > 0;
    stepLabel.node.active = steps > 0;
    stepLabel.text = steps;
  }

  private async playOnce(animation: string): Promise<void> {
    await this.bone.play(animation);
    this.bone.play('idle', { loop: true });
  }
}
