import { animate, Component, forever, type Mask, type Node, to, wait } from '#engine';
import { CommonData } from '../../core/CommonData';

const FAR = 1000;

/** Lets a light pass over something, cut to its shape. */
export class sanItemShadowBgEffect extends Component {
  /** What shines. */
  spriteNode!: Node;
  /** Lies on it, and holds the light. */
  mask!: Mask;
  light!: Node;

  override start(): void {
    const { spriteNode, mask, light } = this;
    mask.node.resize(spriteNode.width, spriteNode.height);
    mask.picture = CommonData.captureNode(spriteNode);
    light.active = mask.picture !== null;
    animate(
      light,
      forever(() => light.moveTo(0, -FAR), to(2, { y: FAR }), wait(0.5)),
    );
  }
}
