import { Component, type DragonBones } from '#engine';

/** The light around the button of a star skill that can be cast. */
export class monsterTouchItemKuang extends Component {
  bone!: DragonBones;

  private _ishow = false;
  /** It flares up for a tap. */
  private istrigger = false;

  showBone(shows: boolean): void {
    if (shows === this._ishow) return;
    this._ishow = shows;
    if (shows) this.flareUp();
    else if (!this.istrigger) this.node.active = false;
  }

  trigger(): void {
    if (this.istrigger) return;
    this.istrigger = true;
    this.flareUp();
  }

  private async flareUp(): Promise<void> {
    this.node.active = true;
    await this.bone.play('armature_1');
    this.istrigger = false;
    if (this._ishow) this.bone.play('armature', { loop: true });
    else this.node.active = false;
  }
}
