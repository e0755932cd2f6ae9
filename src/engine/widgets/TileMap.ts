import { Drawing } from '../render/drawing';
import { screen } from '../screen';
import { Hexes, type Tile } from '../tiles/hexes';
import { type TileLayerData, type TileMapData, type TileProperties, tileMaps } from '../tiles/tile-maps';
import { clamp, type Point, type Rect } from '../tree/geometry';

/** So many columns and rows more than are in sight are drawn, so that not every step on the way draws anew. */
const SPARE = 4;

/** Columns and rows, the last ones included. */
export interface TileRange {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** What is made of its file. Others may ask for it before the map itself begins. */
interface Opened {
  data: TileMapData;
  hexes: Hexes;
  layers: ReadonlyMap<string, TileLayer>;
  /** How far from their cells tiles can show. */
  reach: number;
}

/**
 * A map of hexagons, of any size: only what is in sight is drawn, also below a `Tilt`. Its file is there before `onLoad`.
 * The node takes the size of the map; places are measured from the node's anchor.
 */
export class TileMap extends Drawing {
  static needs({ path }: Record<string, unknown>): string[] {
    return typeof path === 'string' && path !== '' ? [path] : [];
  }

  /** The resource path of its file. */
  path = '';

  /** What is drawn at the moment. */
  drawn: TileRange = { left: 0, right: -1, top: 0, bottom: -1 };

  private opened: Opened | null = null;

  override onLoad(): void {
    this.open();
  }

  get data(): TileMapData {
    return this.open().data;
  }

  /** That of its node, also before the map begins. */
  get size(): { width: number; height: number } {
    const { width, height } = this.hexes;
    return { width, height };
  }

  get columns(): number {
    return this.data.shape.width;
  }

  get rows(): number {
    return this.data.shape.height;
  }

  layer(name: string): TileLayer {
    const layer = this.open().layers.get(name);
    if (!layer) throw new Error(`the tile map "${this.path}" has no layer "${name}"`);
    return layer;
  }

  /** From the lowest to the uppermost. */
  get allLayers(): Iterable<TileLayer> {
    return this.open().layers.values();
  }

  has({ x, y }: Tile): boolean {
    return x >= 0 && y >= 0 && x < this.columns && y < this.rows;
  }

  /** The middle of a cell. */
  placeOf(tile: Tile): Point {
    return this.fromCorner(this.hexes.middleOf(tile));
  }

  /** The rectangle round a cell. */
  boxOf(tile: Tile): Rect {
    const box = this.hexes.boxOf(tile);
    return { ...box, ...this.fromCorner(box) };
  }

  /** The cell at a place, also beyond the edges of the map. */
  tileAt(place: Point): Tile {
    return this.hexes.tileAt(this.toCorner(place));
  }

  /** What the editor has placed in a group of objects. */
  objects(group: string): { name: string; place: Point }[] {
    const { groups } = this.data;
    return (groups.get(group) ?? []).map(({ name, x, y }) => {
      return { name, place: this.fromCorner({ x, y: this.hexes.height - y }) };
    });
  }

  /** What the editor has noted of a tile, by its number. */
  properties(tile: number): TileProperties {
    return this.data.properties.get(tile) ?? {};
  }

  override update(): void {
    const seen = this.inSight();
    const { drawn } = this;
    const isDrawn =
      seen.left >= drawn.left &&
      seen.right <= drawn.right &&
      seen.top >= drawn.top &&
      seen.bottom <= drawn.bottom;
    if (isDrawn) return;
    this.drawn = {
      left: seen.left - SPARE,
      right: seen.right + SPARE,
      top: seen.top - SPARE,
      bottom: seen.bottom + SPARE,
    };
    this.redraw();
  }

  /** All cells of the map of which the screen may show something. */
  private inSight(): TileRange {
    const { width, height } = screen;
    const corners = [
      this.node.fromScreen(0, 0),
      this.node.fromScreen(width, 0),
      this.node.fromScreen(0, height),
      this.node.fromScreen(width, height),
    ].map((point) => this.toCorner(point));
    const { hexes, reach } = this.open();
    const xs = corners.map(({ x }) => x);
    const ys = corners.map(({ y }) => hexes.height - y);
    const column = (x: number) => clamp(Math.floor(x / hexes.stepX), 0, this.columns - 1);
    const row = (y: number) => clamp(Math.floor(y / hexes.stepY), 0, this.rows - 1);
    // Shifted cells, and the points of hexagons, reach into the next ones.
    return {
      left: column(Math.min(...xs) - reach - hexes.stepX),
      right: column(Math.max(...xs) + reach),
      top: row(Math.min(...ys) - reach - hexes.stepY),
      bottom: row(Math.max(...ys) + reach),
    };
  }

  private open(): Opened {
    if (this.opened) return this.opened;
    const data = tileMaps.get(this.path);
    if (!data) throw new Error(`the tile map "${this.path}" is not there`);
    const hexes = new Hexes(data.shape);
    this.node.fit(hexes.width, hexes.height);
    const layers = new Map([...data.layers].map(([name, layer]) => [name, new TileLayer(this, layer)]));
    this.opened = { data, hexes, layers, reach: reachOf(data) };
    return this.opened;
  }

  private get hexes(): Hexes {
    return this.open().hexes;
  }

  private fromCorner({ x, y }: Point): Point {
    const { rect } = this.node;
    return { x: x + rect.x, y: y + rect.y };
  }

  private toCorner({ x, y }: Point): Point {
    const { rect } = this.node;
    return { x: x - rect.x, y: y - rect.y };
  }
}

/** Layers and pictures can be moved, and pictures larger than cells. */
function reachOf({ shape, layers, tilesets }: TileMapData): number {
  const moved = ({ x, y }: Point) => Math.max(Math.abs(x), Math.abs(y));
  const layerReach = [...layers.values()].map(({ offset }) => moved(offset));
  const pictureReach = tilesets.map(({ tilewidth, tileheight, tileoffset }) => {
    return moved(tileoffset) + Math.max(0, tilewidth - shape.tilewidth, tileheight - shape.tileheight);
  });
  return Math.max(0, ...layerReach) + Math.max(0, ...pictureReach);
}

/** A layer of a map: the number of a tile for each cell, 0 for none. */
export class TileLayer {
  readonly isVisible: boolean;
  /** How far its tiles lie beside their cells, with y growing downward. */
  readonly offset: Point;
  readonly tiles: Uint16Array;

  constructor(
    private readonly map: TileMap,
    { isVisible, offset, tiles }: TileLayerData,
  ) {
    this.isVisible = isVisible;
    this.offset = offset;
    // Others may show the same map.
    this.tiles = tiles.slice();
  }

  get(tile: Tile): number {
    return this.map.has(tile) ? this.tiles[tile.y * this.map.columns + tile.x]! : 0;
  }

  set(tile: Tile, number: number): void {
    if (!this.map.has(tile) || this.get(tile) === number) return;
    this.tiles[tile.y * this.map.columns + tile.x] = number;
    const { left, right, top, bottom } = this.map.drawn;
    if (tile.x >= left && tile.x <= right && tile.y >= top && tile.y <= bottom) this.map.redraw();
  }
}
