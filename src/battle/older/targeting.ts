import type { Actor, Hero } from './interfaces';

/** Who looks for an enemy, from which cell. */
export interface Search {
  seeker: Hero;
  cell: number;
  enemies: readonly Actor[];
}

export function living<Unit extends Actor>(actors: readonly Unit[]): Unit[] {
  return actors.filter(({ hero }) => !hero.getIsDead());
}

/** Whether somebody of a side reaches as high as somebody of the other flies. Both are there as long as they live. */
export function canReach(side: readonly Actor[], others: readonly Actor[]): boolean {
  const heights = living(others).map(({ hero }) => hero.getFlyHeightType());
  const reaches = living(side).map(({ hero }) => hero.getAttackHeightType());
  if (heights.length === 0 || reaches.length === 0) return true;
  return Math.max(...reaches) >= Math.min(...heights);
}

/** The nearest enemy that the seeker can reach by height; before all others one who draws the attacks. */
export function nearestInReach(search: Search): Actor | null {
  return taunting(search) ?? nearest(search.cell, inReach(search));
}

/** The same, but only from the seeker's cell to so many cells before it. One who draws the attacks may stand anywhere. */
export function nearestInRange(search: Search, cells: number): Actor | null {
  const [first, last] = [search.cell, search.cell + cells].toSorted((one, other) => one - other);
  const isNear = ({ hero }: Actor): boolean => hero.getGridId() >= first! && hero.getGridId() <= last!;
  return taunting(search) ?? nearest(search.cell, inReach(search).filter(isNear));
}

/** The nearest one, but where nobody draws the attacks, it may fly as high as it likes. */
export function nearestOfAll(search: Search): Actor | null {
  return taunting(search) ?? nearest(search.cell, targets(search));
}

function targets({ enemies }: Search): Actor[] {
  return enemies.filter(({ hero }) => hero.isCanAttack());
}

function inReach(search: Search): Actor[] {
  const reach = search.seeker.getAttackHeightType();
  return targets(search).filter(({ hero }) => hero.getFlyHeightType() <= reach);
}

function taunting(search: Search): Actor | null {
  return inReach(search).find(({ hero }) => hero._isIn10021Skill1Buff) ?? null;
}

/** Of two that are as far, the first one. */
function nearest(cell: number, actors: readonly Actor[]): Actor | null {
  const distance = ({ hero }: Actor): number => Math.abs(hero.getGridId() - cell);
  return actors.toSorted((one, other) => distance(one) - distance(other))[0] ?? null;
}
