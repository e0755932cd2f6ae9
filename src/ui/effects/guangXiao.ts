import { Component, DragonBones, log, type Node, resources } from '#engine';

/** Has a skeleton walk on the spot. */
export class guangXiao extends Component {
  /** The node of the skeleton. */
  dragonBones!: Node;

  /** Gets what was found in a folder, by its paths, or why nothing was. The first skeleton walks. */
  addGragonBones(error: unknown, paths: readonly string[] | null): void {
    log.info(error, paths);
    const path = paths?.find((one) => resources.has(one, 'dragonbones'));
    if (!path) return;
    const display = this.dragonBones.need(DragonBones);
    display.path = path;
    display.play('walk', { loop: true });
  }
}
