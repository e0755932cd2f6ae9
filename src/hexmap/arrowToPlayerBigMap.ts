import { WayBack } from '../ui/controls/WayBack';
import type { mapMgr } from './mapMgr';

/** Points back to the player's mark on the world map. */
export class arrowToPlayerBigMap extends WayBack {
  map!: mapMgr;

  onClickArrow(): void {
    this.map.CameraSetToTarget(this.map.playerNode);
  }

  override update(): void {
    const place = this.node.toWorld();
    const point = this.map.scrPosToMapWorldPos(place.x, place.y);
    if (point) this.point(point, this.map.playerNode, Math.round);
  }
}
