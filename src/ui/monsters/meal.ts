import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { rarityOf } from './FeedLayer';
import { getMMaxLv, standingOf } from './monster-growth';

/** The slime that is made to be eaten. */
const SLIME = 30003;

/** What monsters are worth to the one that eats them, and what that costs. */
export function mealOf(food: readonly PetRecord[]): { experience: number; sun: number } {
  let [experience, sun] = [0, 0];
  for (const pet of food) {
    const row = tables.MonsterEatData[rarityOf(pet) + 1];
    experience += pet.Exp + worthOf(pet, row?.exp ?? 0);
    sun += row?.sun ?? 0;
  }
  return { experience, sun };
}

/** Whether it would lift a monster above the highest level that the player's monsters can reach now. */
export function isTooMuch(eater: PetRecord, food: readonly PetRecord[]): boolean {
  return standingOf(eater.Exp + mealOf(food).experience).level > getMMaxLv();
}

/** The experience that a monster gives beside what it has gathered itself. */
function worthOf({ MonsterId, Star }: PetRecord, each: number): number {
  if (MonsterId === SLIME) return 2000 * 2 ** (Star - 1);
  return Star >= 2 ? Math.floor(Star * each) : 0;
}
