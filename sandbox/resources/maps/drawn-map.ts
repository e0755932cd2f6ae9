import { Hexes, type HexShape, type Tile } from '../../../src/engine/tiles/hexes';

/** Between two tiles of a picture, and round all of them: so far they may be painted past their edges. */
export const SPACING = 4;

export interface TilesetShape {
  image: string;
  tilewidth: number;
  tileheight: number;
  tilecount: number;
  tileoffset?: { x: number; y: number };
  /** What is noted of some tiles, by their place in the picture. */
  properties?: Record<number, Record<string, boolean | string>>;
}

export type MapFile = Record<string, unknown>;

/** Numbers the tiles of several pictures, which each lie in one row. */
export function tilesets(shapes: readonly TilesetShape[]): { file: object[]; first: number[] } {
  let firstgid = 1;
  const first: number[] = [];
  const file = shapes.map(({ properties = {}, ...shape }) => {
    const tiles = Object.entries(properties).map(([id, notes]) => ({
      id: Number(id),
      properties: Object.entries(notes).map(([name, value]) => ({ name, type: typeof value, value })),
    }));
    const set = { ...shape, firstgid, columns: shape.tilecount, margin: SPACING, spacing: SPACING, tiles };
    first.push(firstgid);
    firstgid += shape.tilecount;
    return set;
  });
  return { file, first };
}

/** Objects of a map, each in the middle of its tile. */
export function objects(shape: HexShape, named: readonly [name: string, tile: Tile][]): object[] {
  const hexes = new Hexes(shape);
  return named.map(([name, tile], index) => {
    const { x, y } = hexes.middleOf(tile);
    return { id: index + 1, name, x, y: hexes.height - y, width: 0, height: 0, point: true };
  });
}
