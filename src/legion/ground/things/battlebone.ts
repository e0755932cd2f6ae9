import { Component, type DragonBones } from '#engine';

/** The cloud of dust in which a fight on the war map is decided. */
export class battlebone extends Component {
  bone!: DragonBones;

  /** Settles when the dust has settled. */
  async doPlay(): Promise<void> {
    this.node.active = true;
    await this.bone.play('zhudidadou');
    this.node.active = false;
  }
}
