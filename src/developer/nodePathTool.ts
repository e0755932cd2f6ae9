import {
  animate,
  Button,
  Component,
  contains,
  desk,
  type EditBox,
  Label,
  log,
  type Node,
  platform,
  scenes,
  stopMotions,
  to,
} from '#engine';
import type { infScrollView } from '../ui/lists/infScrollView';

const SECONDS = 0.2;

/**
 * Tells developers in a browser where in the node tree something stands. The back-quote key opens and closes it;
 * while Alt is held it picks what lies under the mouse.
 */
export class nodePathTool extends Component {
  /** Follows the mouse. */
  arrowNode!: Node;
  pathLabel!: EditBox;
  /** Lies around the picked node. */
  framek!: Node;
  /** All that lies under the mouse. */
  nodeList!: infScrollView<Node>;

  private isOpen = false;
  /** Where the path hides: above the screen's upper edge. */
  private pathY = 0;
  private stopFollowing: (() => void) | null = null;
  private stopListening = (): void => {};

  override onLoad(): void {
    const { node } = this;
    if (platform.shell) {
      node.active = false;
      return;
    }
    this.stopListening = desk.onKey((key, isDown) => (isDown ? this.onKeyDown(key) : this.onKeyUp(key)));
    this.nodeList.setItemUpdateFunc((row, _index, found) => this.itemUpdateFunc(row, found));
    node.order = 10000;
    scenes.keep(node);
  }

  override start(): void {
    this.pathY = this.pathLabel.node.y;
  }

  override onDestroy(): void {
    this.stopListening();
    this.stopFollowing?.();
  }

  onKeyUp(key: string): void {
    if (key.startsWith('Alt')) this.unfollow();
    if (key !== 'Backquote') return;
    if (this.isOpen) this.hideTips();
    else this.showTips();
  }

  onKeyDown(key: string): void {
    if (!this.isOpen || !key.startsWith('Alt')) return;
    this.stopFollowing ??= desk.onMouseMove((x, y) => this.onMouseMove(x, y));
  }

  private unfollow(): void {
    this.stopFollowing?.();
    this.stopFollowing = null;
  }

  showTips(): void {
    this.isOpen = true;
    this.slidePath(this.pathY - this.pathLabel.node.height);
    this.fade(255, 150);
  }

  hideTips(): void {
    this.isOpen = false;
    this.unfollow();
    this.slidePath(this.pathY);
    this.fade(0, 0);
  }

  private slidePath(y: number): void {
    const { node } = this.pathLabel;
    stopMotions(node);
    animate(node, to(SECONDS, { x: 0, y }));
  }

  private fade(opacity: number, listOpacity: number): void {
    const fadeTo = (node: Node, end: number): void => {
      stopMotions(node);
      node.active = true;
      animate(node, to(SECONDS, { opacity: end }), () => {
        node.active = end > 0;
      });
    };
    fadeTo(this.arrowNode, opacity);
    fadeTo(this.framek, opacity);
    fadeTo(this.nodeList.node, listOpacity);
  }

  onMouseMove(x: number, y: number): void {
    const place = this.node.fromWorld(x, y);
    const list = this.nodeList.node;
    if (contains(list.box, place.x, place.y)) {
      const side = (this.node.width - list.width) / 2;
      list.moveTo(place.x < 0 ? side : -side, 0);
    }
    this.arrowNode.moveTo(place.x, place.y);
    const found = getMouseTopObj(x, y);
    if (!found[0]) return;
    this.selNode(found[0]);
    this.nodeList.initItems(found);
    this.nodeList.scrollView.scrollToTop();
  }

  selNode(node: Node): void {
    this.drawFrameOutline(node);
    this.pathLabel.text = getNodePath(node);
  }

  private drawFrameOutline(node: Node): void {
    const { framek } = this;
    const { x, y } = node.toWorld();
    const place = this.node.fromWorld(x, y);
    framek.anchorX = node.anchorX;
    framek.anchorY = node.anchorY;
    framek.resize(node.width, node.height);
    framek.moveTo(place.x, place.y);
  }

  private itemUpdateFunc(row: Node, node: Node): void {
    row.at('label', Label).text = node.name;
    row.need(Button).click = [() => this.selNode(node)];
    row.at('infoBtn', Button).click = [() => log.info(node)];
  }
}

/** The names from the scene down to a node. */
export function getNodePath(node: Node): string {
  return node.parent ? `${getNodePath(node.parent)}/${node.name}` : node.name;
}

/** The nodes of the scene under a point, the likeliest one to be meant first. */
export function getMouseTopObj(x: number, y: number): Node[] {
  const canvas = scenes.running.find('Canvas');
  if (!canvas) return [];
  const rank = (node: Node): number => sortNodeFunc(node, canvas);
  return nodesAt(canvas, x, y).sort((one, other) => rank(other) - rank(one));
}

/** Grounds and veils lie under everything, and hidden nodes are only of interest to those who look for them. */
function sortNodeFunc(node: Node, canvas: Node): number {
  if (!node.shown) return 0;
  if (node.width >= canvas.width && node.height >= canvas.height) return 1;
  return node.width === 1067 && node.height === 600 ? 2 : 100;
}

/** Those on top first, hidden ones included. */
function nodesAt(node: Node, x: number, y: number): Node[] {
  const found = [...node.children].reverse().flatMap((child) => nodesAt(child, x, y));
  const place = node.fromWorld(x, y);
  // What is flattened to nothing has no place in it.
  if (contains(node.worldBox, x, y) && contains(node.rect, place.x, place.y)) found.push(node);
  return found;
}
