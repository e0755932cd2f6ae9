import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';

export const MOST_STARS = 6;

export const HIGHEST = ['当前已达到最高星级', '當前已達到最高星級', 'It has all its stars'] as const;

/** How far a monster has come with its stars. */
export interface StarStanding {
  star: number;
  /** Gathered for the next star; at the last one all that is too much. */
  energy: number;
  /** What the next star takes in all, 0 at the last one. */
  need: number;
}

/** What energy a monster with so many stars gives, and what it takes itself to the next one. */
export function energyOf(star: number): number {
  return CommonData.getStarExp(star, 0)?.curExp ?? 0;
}

/** What becomes of a monster that gains so much energy. */
export function standingWith(gained: number, { Star, StarEnergy }: PetRecord): StarStanding {
  let star = Star;
  let energy = (StarEnergy ?? 0) + gained;
  let need = energyOf(star);
  while (star < MOST_STARS && need > 0 && energy >= need) {
    energy -= need;
    star += 1;
    need = energyOf(star);
  }
  return { star, energy, need };
}
