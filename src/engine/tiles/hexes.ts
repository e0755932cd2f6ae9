import type { Point, Rect } from '../tree/geometry';

/** A cell of a map: its column and row, from the upper left corner on. Those beyond the edges have places too. */
export type Tile = Point;

export function isSameTile(one: Tile, other: Tile): boolean {
  return one.x === other.x && one.y === other.y;
}

/** What the Tiled editor says of a map of hexagons. */
export interface HexShape {
  width: number;
  height: number;
  tilewidth: number;
  tileheight: number;
  /** How long the edges are that lie along the axis on which cells are shifted. */
  hexsidelength: number;
  /** Every other column ('x') or row ('y') is shifted by half a cell. */
  staggeraxis: 'x' | 'y';
  staggerindex: 'odd' | 'even';
}

/** Tells where the cells of a map of hexagons lie. Measured from its lower left corner, with y growing upward. */
export class Hexes {
  /** From one column to the next, and from one row to the next. */
  readonly stepX: number;
  readonly stepY: number;
  /** The whole map. */
  readonly width: number;
  readonly height: number;

  constructor(readonly shape: HexShape) {
    const { width, height, tilewidth, tileheight, hexsidelength } = shape;
    const isX = shape.staggeraxis === 'x';
    this.stepX = isX ? (tilewidth + hexsidelength) / 2 : tilewidth;
    this.stepY = isX ? tileheight : (tileheight + hexsidelength) / 2;
    const [shiftX, shiftY] = isX ? [0, tileheight / 2] : [tilewidth / 2, 0];
    this.width = (width - 1) * this.stepX + tilewidth + (height > 1 ? shiftX : 0);
    this.height = (height - 1) * this.stepY + tileheight + (width > 1 ? shiftY : 0);
  }

  /** The rectangle round a cell. Those of neighbours overlap. */
  boxOf({ x, y }: Tile): Rect {
    const { tilewidth, tileheight, staggeraxis } = this.shape;
    const left = x * this.stepX + (staggeraxis === 'y' && this.isShifted(y) ? tilewidth / 2 : 0);
    const top = y * this.stepY + (staggeraxis === 'x' && this.isShifted(x) ? tileheight / 2 : 0);
    return { x: left, y: this.height - top - tileheight, width: tilewidth, height: tileheight };
  }

  middleOf(tile: Tile): Point {
    const { x, y, width, height } = this.boxOf(tile);
    return { x: x + width / 2, y: y + height / 2 };
  }

  /** The cell whose hexagon holds a point. */
  tileAt(point: Point): Tile {
    const column = Math.floor(point.x / this.stepX);
    const row = Math.floor((this.height - point.y) / this.stepY);
    let nearest = { x: column, y: row };
    let least = Number.POSITIVE_INFINITY;
    for (let x = column - 1; x <= column + 1; x += 1) {
      for (let y = row - 1; y <= row + 1; y += 1) {
        const distance = this.distance(point, { x, y });
        if (distance >= least) continue;
        least = distance;
        nearest = { x, y };
      }
    }
    return nearest;
  }

  /** How far a point lies from the middle of a cell, as a share of the way to its edge. */
  private distance(point: Point, tile: Tile): number {
    const { tilewidth, tileheight, hexsidelength, staggeraxis } = this.shape;
    const middle = this.middleOf(tile);
    const x = Math.abs(point.x - middle.x);
    const y = Math.abs(point.y - middle.y);
    return staggeraxis === 'x'
      ? way(x, y, tilewidth, tileheight, hexsidelength)
      : way(y, x, tileheight, tilewidth, hexsidelength);
  }

  private isShifted(line: number): boolean {
    return (Math.abs(line) % 2 === 1) === (this.shape.staggerindex === 'odd');
  }
}

/** `along` is the way on the axis on which cells are shifted: there the hexagon has its points. */
function way(along: number, across: number, length: number, breadth: number, side: number): number {
  const slope = (length - side) / breadth;
  return Math.max((2 * across) / breadth, (2 * (along + across * slope)) / length);
}
