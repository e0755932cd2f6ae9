import { type Arrange, Component, type Node, type Point, type RichText, screen } from '#engine';

declare module '../../core/panels' {
  interface Panels {
    tipsDialog: tipsDialog;
  }
}

/** The widest that a text gets before it is broken into lines, and how much wider its ground is. */
const WIDEST = 312;
const MARGIN = 10;

/** Tells about what the player holds a finger on. */
export class tipsDialog extends Component {
  /** The ground of the text, which is as high as the text. */
  bgLout!: Arrange;
  desText!: RichText;
  contentNode!: Node;

  override onLoad(): void {
    this.node.on('touchEnd', this.unShow, this);
  }

  /** Shows a rich text at a point of the world, or where the last one was. */
  initData(text: string, point?: Point): void {
    const { desText, bgLout, contentNode } = this;
    this.node.active = true;
    desText.maxWidth = 0;
    desText.text = text;
    const isWide = desText.node.width >= WIDEST;
    if (isWide) desText.maxWidth = WIDEST;
    bgLout.node.width = (isWide ? WIDEST : desText.node.width) + MARGIN;
    bgLout.arrange();
    const place = point && contentNode.parent?.fromWorld(point.x, point.y);
    if (place) contentNode.moveTo(place.x, place.y);
    this.keepOnScreen();
  }

  unShow(): void {
    this.node.active = false;
  }

  private keepOnScreen(): void {
    const { x, y, width, height } = this.bgLout.node.worldBox;
    this.contentNode.x += Math.max(0, -x) - Math.max(0, x + width - screen.width);
    this.contentNode.y += Math.max(0, -y) - Math.max(0, y + height - screen.height);
  }
}
