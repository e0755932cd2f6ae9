/*
 * Reckons a sale price from a monster's table row, stars and level.
 */
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';

/** What a monster is sold for. */
export function priceOf({ MonsterId, Star, Level }: PetRecord): number {
  const { pro = 0 } = tables.MonsterData[MonsterId] ?? {};
  // With pro 2, Star 3 and Level 10 this is 500 * (27 + 2) = 14500.
  return Math.trunc(500 * (Star ** (pro + 1) + Level / 5));
}
