import { expect, it } from 'vitest';
import { setClock } from '../../engine/time/clock';
import { freePlaces } from './free-places';

let dice = 1;
setClock(
  () => 0,
  () => {
    dice = (dice * 48271) % 2147483647;
    return dice / 2147483647;
  },
);

it('keeps blips apart where there is room, and ends where there is none', () => {
  const places = freePlaces(6, { x: 0, y: 0, width: 900, height: 600 });
  for (const [index, { x, y }] of places.entries()) {
    const others = places.slice(index + 1);
    expect(others.every((other) => Math.abs(other.x - x) > 130 || Math.abs(other.y - y) > 130)).toBe(true);
  }
  expect(freePlaces(50, { x: 0, y: 0, width: 100, height: 100 })).toHaveLength(50);
});
