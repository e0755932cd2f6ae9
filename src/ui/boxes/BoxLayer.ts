import { type Clips, isSceneEnding } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { LayerCommon } from './LayerCommon';

/** A popup whose box comes and goes with a clip and a sound. */
export abstract class BoxLayer extends LayerCommon {
  /** The box itself. */
  bg!: Clips;

  protected isLeaving = false;

  /** Whether the player still looks at it. */
  get isOpen(): boolean {
    return this.node.active && !this.isLeaving;
  }

  override onEnable(): void {
    this.appear();
    AudioMng.running.playopen();
  }

  override onDisable(): void {
    if (!isSceneEnding()) AudioMng.running.playCancel();
  }

  /** Opens the popup, also while it is still on its way out. */
  protected show(): void {
    this.node.active = true;
    if (this.isLeaving) this.appear();
  }

  /** Closes the popup. What is to happen when its box has gone may open it again. */
  protected async leave(whenGone = (): void => {}): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    await this.bg.play('showDownBoxAnimation');
    whenGone();
    if (this.isLeaving) this.node.active = false;
  }

  private appear(): void {
    this.isLeaving = false;
    this.bg.play('showUpBoxAnimation');
  }
}
