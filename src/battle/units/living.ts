import type { Battle, Unit } from '../interfaces';

/** The living units of one side, the front first. */
export function livingUnits({ attacklist, defendlist }: Battle, isAttack: boolean): Unit[] {
  const actors = isAttack ? attacklist : defendlist;
  return actors.map(({ hero }) => hero).filter((unit) => !unit._isdead);
}
