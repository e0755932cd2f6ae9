import {
  animate,
  Component,
  copy,
  forever,
  insidePolygon,
  type Node,
  type Point,
  sequence,
  stopMotions,
  type Touch,
  to,
} from '#engine';
import type { mapMgr } from './mapMgr';

/** Seconds for each half of its way in and out, and how large it gets between them. */
const [HALF, LARGE] = [0.1, 1.1];
const BLINK = 0.5;

/** The whole world map in small. A tap looks at another place. */
export class miniMap extends Component {
  map!: mapMgr;
  /** What the camera sees. */
  posFrame!: Node;
  /** Its picture. */
  miniMapSp!: Node;
  contentNode!: Node;
  playerTag!: Node;
  buildingTagItem!: Node;

  private buildingTagList: Node[] = [];

  override onLoad(): void {
    for (const kind of ['touchStart', 'touchMove', 'touchEnd'] as const) {
      this.node.on(kind, this.onClickMiniMap, this);
    }
    animate(this.playerTag, forever(sequence(to(BLINK, { opacity: 255 }), to(BLINK, { opacity: 0 }))));
  }

  open(): void {
    this.node.active = true;
    stopMotions(this.contentNode);
    this.contentNode.scale = 0;
    animate(this.contentNode, to(HALF, { scale: LARGE }), to(HALF, { scale: 1 }));
    for (const tag of this.buildingTagList.splice(0)) tag.destroy();
    for (const { cell } of this.map.buildings.all) {
      const tag = Object.assign(copy(this.buildingTagItem), { active: true });
      Object.assign(tag, this.mapPosToMiniMapPos(this.map.gridPosToWorldPos(cell)));
      this.buildingTagList.push(tag);
      this.contentNode.add(tag);
    }
    Object.assign(this.posFrame, this.mapPosToMiniMapPos(this.map.getCameraWatchPos()));
    Object.assign(this.playerTag, this.mapPosToMiniMapPos(this.map.playerNode));
  }

  async onClickClose(): Promise<void> {
    stopMotions(this.contentNode);
    await animate(this.contentNode, to(HALF, { scale: LARGE }), to(HALF, { scale: 0 }));
    this.node.active = false;
  }

  private onClickMiniMap(touch: Touch): void {
    const point = this.miniMapSp.fromWorld(touch.x, touch.y);
    const place = { x: point.x / this.share, y: point.y / this.share };
    if (insidePolygon(this.map.groundMapCollider, place.x, place.y)) {
      Object.assign(this.posFrame, point);
      this.map.CameraSetToPos(place);
    } else if (touch.kind === 'touchEnd') this.onClickClose();
  }

  private mapPosToMiniMapPos({ x, y }: Point): Point {
    return { x: x * this.share, y: y * this.share };
  }

  /** How much smaller it is than the land. */
  private get share(): number {
    return this.miniMapSp.width / this.map.groundMap.size.width;
  }
}
