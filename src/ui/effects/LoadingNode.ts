import type { DragonBones } from '#engine';
import { CommonData } from '../../core/CommonData';
import { LayerCommon } from '../boxes/LayerCommon';

/** The door that opens when the player arrives in a scene through the scene switch. */
export class LoadingNode extends LayerCommon {
  ani!: DragonBones;

  override onLoad(): void {
    this.boxNode = this.node;
    super.onLoad();
    if (CommonData.getNextScene()) this.onChongzhi();
    else this.node.active = false;
    CommonData._nextScene = null;
  }

  /** Opens once more. */
  async onChongzhi(): Promise<void> {
    this.node.active = true;
    await this.ani.play('letsgo');
    this.node.active = false;
  }
}
