import { Component, type DragonBones } from '#engine';

/** A door that waits closed, and opens when the scene behind it is there. */
export class guoduscene extends Component {
  ani!: DragonBones;

  override onLoad(): void {
    this.ani.play('wait');
  }

  /** Opens the door, and then does what follows. */
  async sceneLoadEnd(action: () => void): Promise<void> {
    await this.ani.play('letsgo');
    action();
  }
}
