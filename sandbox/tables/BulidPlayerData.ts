import type { Rows } from './write';

/** The adventurers that a new player can choose from. */
export function BulidPlayerData(): Rows<'BulidPlayerData'> {
  return { 1: { BId: 1, xb: 1 }, 2: { BId: 2, xb: 2 } };
}
