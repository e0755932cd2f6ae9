import { Component, type Label, random, type Spine } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';

/** The player's figure on a board. */
export class PlayerAni extends Component {
  /** How many steps are left, in a bubble over the figure. */
  stepLabel!: Label;
  bone!: Spine;

  override onLoad(): void {
    const player = CommonData.getPlayerInfo();
    if (player) KovData._set_player_model(player, this.bone, 1);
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
