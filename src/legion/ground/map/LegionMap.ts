import { Component, type Node, type Point, type Tile, type TileMap } from '#engine';
import type { SkirmishReply, WarMapItem, WarMapState } from '../records';
import type { MapThings } from '../things/MapThings';
import type { fogLayer } from './fogLayer';

/** The ground of the war map, and the player's figure on it. What else stands there belongs to `MapThings`. */
export class LegionMap extends Component {
  tileLayer!: TileMap;
  /** Above the tiles: the figure, the buildings, marks of tiles, and all things. */
  putlayer!: Node;
  fogLayer!: fogLayer;
  things!: MapThings;

  /** The map as the server has told it last. */
  _data: WarMapState | null = null;
  /** The figure's tile. */
  _playerPos: Tile = { x: 0, y: 0 };
  /** The figure disappears at the end of its walk: it joins those who stand there. */
  _IsSelf = false;

  initData(state: WarMapState): void {
    this._data = state;
  }

  /** Shows a later state; `centres` brings the figure into the middle. */
  upDataMap(state: WarMapState, _centres: boolean): void {
    this._data = state;
  }

  /** Walks to a tile. */
  movePlayer(_tile: Tile): void {}

  /** Puts the figure on a tile at once. */
  updataPlayerPos(_tile: Tile, _centres: boolean): void {}

  setPlayerActive(_isShown: boolean): void {}

  /** Where the editor has placed something, as "boss". */
  getObjectTilePos(name: string): Tile | null {
    const found = this.tileLayer.objects('citys').find((object) => object.name === name);
    return found ? this.getTilePos(found.place) : null;
  }

  /** The tile at a place of the ground. */
  getTilePos(place: Point): Tile | null {
    const tile = this.tileLayer.tileAt(place);
    return this.tileLayer.has(tile) ? tile : null;
  }

  /** The middle of a tile, as things in `putlayer` need it. */
  getNodeInMapPos(tile: Tile): Point {
    return this.tileLayer.placeOf(tile);
  }

  /** What stands on a tile. */
  getChooseTileType({ x, y }: Tile): WarMapItem | null {
    return this._data?.Items.find((item) => item.X === x && item.Y === y) ?? null;
  }

  setBattleResult(_reply: SkirmishReply): void {}
}
