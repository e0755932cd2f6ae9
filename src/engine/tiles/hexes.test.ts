import { expect, test } from 'vitest';
import { Hexes, type HexShape } from './hexes';

const rows: HexShape = {
  width: 5,
  height: 4,
  tilewidth: 100,
  tileheight: 80,
  hexsidelength: 40,
  staggeraxis: 'y',
  staggerindex: 'odd',
};
const columns: HexShape = {
  ...rows,
  tilewidth: 80,
  tileheight: 60,
  staggeraxis: 'x',
};

test('every other row or column is shifted by half a cell, also beyond the edges', () => {
  const shifted = new Hexes(rows);
  expect([shifted.width, shifted.height]).toEqual([550, 260]);
  expect(shifted.boxOf({ x: 0, y: 0 })).toEqual({ x: 0, y: 180, width: 100, height: 80 });
  expect(shifted.boxOf({ x: 1, y: 1 })).toMatchObject({ x: 150, y: 120 });
  expect(shifted.boxOf({ x: 0, y: -1 })).toMatchObject({ x: 50, y: 240 });

  const sideways = new Hexes(columns);
  expect([sideways.width, sideways.height]).toEqual([320, 270]);
  expect(sideways.boxOf({ x: 1, y: 0 })).toMatchObject({ x: 60, y: 180 });
  expect(new Hexes({ ...columns, staggerindex: 'even' }).boxOf({ x: 1, y: 0 })).toMatchObject({ y: 210 });
});

test.each([rows, columns])('a point belongs to the hexagon that holds it', (shape) => {
  const hexes = new Hexes(shape);
  const { tilewidth, tileheight } = shape;
  for (const tile of [
    { x: 0, y: 0 },
    { x: 3, y: 1 },
    { x: 2, y: 3 },
    { x: -3, y: -2 },
    { x: 9, y: 12 },
  ]) {
    const middle = hexes.middleOf(tile);
    const near = [
      [0, 0],
      [0, 0.48],
      [0, -0.48],
      [0.48, 0],
      [-0.48, 0],
      [0.3, 0.3],
      [-0.3, -0.3],
    ] as const;
    for (const [x, y] of near) {
      expect(hexes.tileAt({ x: middle.x + x * tilewidth, y: middle.y + y * tileheight })).toEqual(tile);
    }
  }
});

test('the corner of a rectangle round a hexagon belongs to its neighbour', () => {
  const hexes = new Hexes(rows);
  const { x, y } = hexes.boxOf({ x: 1, y: 2 });
  expect(hexes.tileAt({ x: x + 5, y: y + 5 })).toEqual({ x: 0, y: 3 });
});
