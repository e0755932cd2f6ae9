import { Component, type Label, type Node } from '#engine';
import type { mapMgr } from './mapMgr';

/** Nearer than this, the player's mark is in sight; so many units are a metre. */
const [NEAR, METRE] = [360, 60];

/** Points back to the player's mark on the world map. */
export class arrowToPlayerBigMap extends Component {
  map!: mapMgr;
  disLabel!: Label;
  arrowNode!: Node;
  contentNode!: Node;

  onClickArrow(): void {
    this.map.CameraSetToTarget(this.map.playerNode);
  }

  override update(): void {
    const place = this.node.toWorld();
    const point = this.map.scrPosToMapWorldPos(place.x, place.y);
    if (!point) return;
    const { playerNode } = this.map;
    const [x, y] = [playerNode.x - point.x, playerNode.y - point.y];
    const distance = Math.hypot(x, y);
    this.arrowNode.angle = (Math.atan2(-x, y) * 180) / Math.PI;
    this.disLabel.text = `${Math.round(distance / METRE)}m`;
    this.contentNode.active = distance >= NEAR;
  }
}
