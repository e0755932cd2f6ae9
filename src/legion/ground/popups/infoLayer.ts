import type { Point, Tile } from '#engine';
import { Component } from '#engine';
import type { WarMapItem } from '../records';

/** A bubble over a mine: what it still holds, and what can be done there. */
export class infoLayer extends Component {
  /** `newPos` is the middle of the mine in the world. */
  initData(_mine: WarMapItem & { tilePos: Tile; newPos: Point }): void {}
}
