import type { Node, Point, Prefab, Rect } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { CopyBoardState } from '../../core/records';
import type { TileRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { OptimizeDrawCall } from '../../ui/lists/OptimizeDrawCall';
import type { BoardLand } from './view/BoardLand';
import { copygridItem, RING } from './view/copygridItem';

export interface BoardTile {
  data: TileRow;
  script: copygridItem;
  /** Whether it has been triggered. */
  istr: boolean;
}

/** To the right, to the next row, to the last row, to the left. Opposite directions add up to 3. */
const WAYS = [
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: 0, y: -1 },
  { x: -1, y: 0 },
] as const;

/** A tile that nobody walks onto. */
const WALL = 17;

const COLUMN_WIDTH = 111;

/** How far the fog lifts, in tiles. */
const SIGHT = 6;

const START = 1;
const FIRST = 2;

/** The tiles of the open board, and how they lie to each other. */
export class BoardMap {
  readonly id: number;
  /** Where the player starts. It is no tile. */
  readonly start: TileRow | null = null;
  /** The tile that the first step leads to. */
  readonly first: BoardTile | null = null;
  private readonly tiles = new Map<number, BoardTile>();
  private readonly grid = new Map<string, BoardTile>();

  constructor(
    private readonly content: Node,
    /** Has a child where each row begins. */
    private readonly rows: Node,
    private readonly land: BoardLand,
    prefab: Prefab,
    { MapId, PosItems, Items }: CopyBoardState,
  ) {
    this.id = MapId;
    const rowsById = PosItems?.length ? layOut(PosItems) : CommonData.getGridDataFromMapId(MapId);
    for (const row of Object.values(rowsById)) {
      if (!row) continue;
      if (row.GridType === START) {
        this.start = row;
        land.raise(this.placeOf(row), [false, true, true, true], 0);
        continue;
      }
      const tile = this.place(row, prefab);
      if (Items?.includes(row.Id)) trigger(tile);
      if (row.GridType === FIRST) this.first = tile;
    }
  }

  private place(data: TileRow, prefab: Prefab): BoardTile {
    const node = prefab.create();
    const { x, y } = this.placeOf(data);
    node.moveTo(x, y);
    this.content.add(node);
    const tile = { data, script: node.need(copygridItem), istr: false };
    tile.script.setData(data);
    this.tiles.set(data.Id, tile);
    this.grid.set(`${data.posx},${data.posy}`, tile);
    return tile;
  }

  /** Has like parts of all tiles drawn together. */
  optimize(): void {
    this.content.need(OptimizeDrawCall).do();
  }

  destroy(): void {
    for (const { script } of this.tiles.values()) script.node.destroy();
  }

  byId(id: number): BoardTile | null {
    return this.tiles.get(id) ?? null;
  }

  /** Where a tile lies, measured from the node that holds them all. */
  placeOf({ posx, posy }: TileRow): Point {
    const row = this.rows.children[posy];
    if (!row) throw new Error(`the board has no row ${posy}`);
    const begin = row.toWorld();
    const { x, y } = this.content.fromWorld(begin.x, begin.y);
    return { x: x + COLUMN_WIDTH * (posx + 1), y };
  }

  /** Holds the start and all tiles. */
  get room(): Rect {
    const rows = [...this.tiles.values()].map(({ data }) => data);
    const places = [...rows, ...(this.start ? [this.start] : [])].map((row) => this.placeOf(row));
    const [xs, ys] = [places.map(({ x }) => x), places.map(({ y }) => y)];
    const [x, y] = [Math.min(...xs), Math.min(...ys)];
    return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
  }

  next({ data }: BoardTile, direction: number): BoardTile | null {
    const { x, y } = WAYS[direction]!;
    return this.grid.get(`${data.posx + x},${data.posy + y}`) ?? null;
  }

  /** The directions in which a walk can go on from a tile. */
  waysFrom(tile: BoardTile, passed: readonly number[]): number[] {
    return [...WAYS.keys()].filter((direction) => {
      const next = this.next(tile, direction);
      return next && next.data.type !== WALL && !passed.includes(next.data.Id);
    });
  }

  /** Shows footprints between a tile and those of a way that lie beside it. */
  showFootprints(tile: BoardTile, passed: readonly number[]): void {
    for (const direction of WAYS.keys()) {
      const next = this.next(tile, direction);
      if (next && (next.data.type === WALL || passed.includes(next.data.Id))) {
        next.script.setStepShow(3 - direction);
      }
    }
  }

  /** Has a tile come out of the fog, with the land around it. */
  private raise(tile: BoardTile, ring: number): void {
    tile.script.setVisiable(ring);
    this.raiseLand(tile, RING * Math.max(ring, 0.1));
  }

  private raiseLand(tile: BoardTile, delay: number): void {
    const open = [...WAYS.keys()].map((direction) => !this.next(tile, direction));
    this.land.raise(this.placeOf(tile.data), open, delay);
  }

  /** Shows the land below the tiles that the figure has left behind. */
  raiseKnown(passed: readonly number[]): void {
    for (const tile of this.tiles.values()) {
      if (tile.istr || passed.includes(tile.data.Id)) this.raiseLand(tile, 0);
    }
  }

  /** Lifts the fog around a tile, or around the first one before the figure has left the start. */
  reveal(origin: BoardTile | null, passed: readonly number[]): void {
    const reached = new Set<BoardTile>();
    const reach = (tile: BoardTile, sight: number): void => {
      if (reached.has(tile) || (sight < SIGHT && passed.includes(tile.data.Id))) return;
      this.raise(tile, SIGHT - sight);
      reached.add(tile);
      if (sight === 0) return;
      for (const direction of WAYS.keys()) {
        const next = this.next(tile, direction);
        if (next) reach(next, sight - 1);
      }
    };
    if (origin) reach(origin, SIGHT);
    else if (this.first) reach(this.first, SIGHT - 1);
  }
}

export function trigger(tile: BoardTile): void {
  tile.istr = true;
  tile.script.setTrigger();
}

/** The tiles of a layout that the server has made: the start, the first tile, and all others. */
function layOut(items: CopyBoardState['PosItems']): (TileRow | undefined)[] {
  const rows: TileRow[] = [];
  for (const [index, { Id, Pos }] of items.entries()) {
    const row = tables.CopyGridData[Id];
    if (!row) continue;
    const [posx = 0, posy = 0] = Pos.split(',').map((place) => Number.parseInt(place, 10));
    rows[Id] = { ...row, posx, posy, GridType: [START, FIRST][index] ?? 0 };
  }
  return rows;
}
