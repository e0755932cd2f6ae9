/*
 * Checks the hexagon arithmetic by holding two separate ways of counting against each other: the
 * rings and areas, and the single steps to a neighbour. Even and odd columns are both tried, as
 * their offsets differ.
 */
import { expect, test } from 'vitest';
import { type Cell, calHexArea, calHexRing, neighbour } from './cells';

/**
 * Text, because a Set would take two equal cells for different objects.
 */
const key = ({ x, y }: Cell): string => `${x},${y}`;

test('the cells around one are its neighbours, in even and odd columns', () => {
  const around = (x: number, y: number) => calHexRing({ x, y }, 1).map(key);
  expect(around(0, 0)).toEqual(['0,1', '0,-1', '1,0', '1,-1', '-1,0', '-1,-1']);
  expect(around(1, 0)).toEqual(['1,1', '1,-1', '2,1', '2,0', '0,1', '0,0']);
  // Column -3 is odd although -3 % 2 gives -1, not 1.
  for (const middle of [
    { x: 4, y: 7 },
    { x: -3, y: -2 },
  ]) {
    const neighbours = [1, 2, 3, 4, 5, 6].map((direction) => key(neighbour(middle, direction)));
    expect(new Set(calHexRing(middle, 1).map(key))).toEqual(new Set(neighbours));
  }
});

test.each([-1, 0, 1, 2])('rings and areas have no gaps and no doubles, from column %i', (x) => {
  const area = calHexArea({ x, y: 3 }, 4).map(key);
  // 1 + 6 + 12 + 18 + 24 cells make 61; the length beside it rules out doubles.
  expect(new Set(area).size).toBe(61);
  expect(area).toHaveLength(61);
  expect(area.at(-1)).toBe(`${x},3`);
  const near = new Set(calHexArea({ x, y: 3 }, 3).map(key));
  // Outside the area of radius 3 yet touching it means a distance of exactly 4.
  for (const cell of calHexRing({ x, y: 3 }, 4)) {
    expect(near.has(key(cell))).toBe(false);
    const touches = [1, 2, 3, 4, 5, 6].some((direction) => near.has(key(neighbour(cell, direction))));
    expect(touches).toBe(true);
  }
});

test('the six directions lead back to where they began', () => {
  // The path is 0,1, then 1,0, 2,1, 2,2, 1,2 and back to 0,2.
  const way = [1, 2, 3, 4, 5, 6].reduce(neighbour, { x: 0, y: 2 });
  expect(way).toEqual({ x: 0, y: 2 });
  expect(neighbour({ x: 0, y: 2 }, 2)).toEqual({ x: 1, y: 1 });
  expect(neighbour({ x: 1, y: 2 }, 3)).toEqual({ x: 2, y: 3 });
});
