import { type Node, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { EvolutionNode } from '../../core/CommonData/state';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { NewPetScene } from '../NewPetScene';
import type { skillTipNode } from './skillTipNode';

declare module '../../core/panels' {
  interface Panels {
    TipLayer: TipLayer;
  }
}

/** Between the node and its tip. */
const GAP = 20;
/** At the side of the ground that points at the node: this much of it is left free, so that the node can be seen. */
export const ROOM = 24;

/** The tip about a small node on a path of evolution, beside it. */
export class TipLayer extends LayerCommon {
  /** Its ground, which points at the node from the left. */
  BgNode!: Node;
  content!: skillTipNode;

  private request!: EvolutionNode;
  /** The next level costs more, and the tip comes back with it under the finger. */
  private readonly rises = new OneAtATime(DOUBLE_TAP);

  initData(request: EvolutionNode): void {
    const { node, BgNode, content } = this;
    this.request = request;
    node.active = true;
    const { x, y } = node.fromWorld(request.place.x, request.place.y);
    const distance = BgNode.width / 2 + GAP;
    const isLeft = request.lefyOrRigth === 1;
    BgNode.moveTo(x + (isLeft ? -distance - GAP : distance), y);
    BgNode.scaleX = isLeft ? -1 : 1;
    content.node.moveTo(BgNode.x + (BgNode.scaleX * ROOM) / 2, BgNode.y);
    content.initData(request);
  }

  /** The tip comes back with the new level, so the node stays remembered. */
  onBtnClick(): void {
    this.rises.run(() => {
      const { info, skillData, Type } = this.request;
      this.node.active = false;
      return scenes.running.at('Game').need<NewPetScene>('NewPetScene').raise(info, skillData, Type);
    });
  }

  override onClose(): void {
    CommonData.setCurEvolutionSKillData(null);
    super.onClose();
  }
}
