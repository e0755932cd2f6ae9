import { Component, contains, type Node, scenes, type Touch } from '#engine';
import type { Home_scene } from '../Home_scene';
import { cityItem } from './cityItem';
import { contentFirst } from './contentFirst';

/** Buildings that only look nice. A jump from elsewhere can still tap them. */
const SILENT: readonly string[] = ['3', '5', '6', '9', '17'];

/** Leads the player's finger to the buildings of the town, which lie close and partly behind each other. */
export class TownTouch extends Component {
  /** The finger that leads, and the building that it presses. */
  private finger: number | null = null;
  private pressed: cityItem | null = null;

  override onLoad(): void {
    const { node } = this;
    node.on('touchStart', this.onTouchStart, this);
    node.on('touchMove', this.onTouchMove, this);
    node.on('touchEnd', this.onTouchEnd, this);
    node.on('touchCancel', this.onTouchCancel, this);
  }

  private onTouchStart(touch: Touch): void {
    if (this.finger !== null) return;
    this.finger = touch.id;
    this.pressed = this.buildingAt(touch);
    this.pressed?.touchstartPlayAnimation();
  }

  private onTouchMove(touch: Touch): void {
    if (touch.id === this.finger && !this.isOnPressed(touch)) this.cancelPress();
  }

  private onTouchEnd(touch: Touch): void {
    if (touch.id !== this.finger) return;
    this.finger = null;
    const building = this.isOnPressed(touch) ? this.pressed : null;
    if (!building) this.leave();
    this.pressed = null;
    building?.touchendPlayAnimation();
  }

  /** The town itself is being dragged, or the touch was taken away. */
  private onTouchCancel(touch: Touch): void {
    if (touch.id !== this.finger) return;
    this.finger = null;
    this.leave();
  }

  /** The touch has ended on open ground. */
  private leave(): void {
    this.cancelPress();
    this.home?.touchendSVScene();
  }

  private cancelPress(): void {
    this.pressed?.touchcancelPlayAnimation();
    this.pressed = null;
  }

  private buildingAt({ x, y }: Touch): cityItem | null {
    const buildings = this.node.need(contentFirst).cityList.flatMap((node) => node.get(cityItem) ?? []);
    const isTouched = ({ node }: cityItem) => !SILENT.includes(node.name) && covers(node, x, y);
    return buildings.findLast(isTouched) ?? null;
  }

  private isOnPressed({ x, y }: Touch): boolean {
    return this.pressed !== null && covers(this.pressed.node, x, y);
  }

  /** None where the town is that of a friend. */
  private get home(): Home_scene | null {
    return scenes.running.at('Canvas').get<Home_scene>('Home_scene');
  }
}

function covers(node: Node, x: number, y: number): boolean {
  return node.shown && contains(node.worldBox, x, y);
}
