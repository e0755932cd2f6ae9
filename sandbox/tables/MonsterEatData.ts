/*
 * Four fixed rows, whose experience and sun rise with the key.
 */
import type { Rows } from './write';

export function MonsterEatData(): Rows<'MonsterEatData'> {
  return {
    1: { exp: 100, sun: 100 },
    2: { exp: 250, sun: 200 },
    3: { exp: 800, sun: 500 },
    4: { exp: 3000, sun: 1500 },
  };
}
