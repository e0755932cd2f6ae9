import type { Unit } from '../interfaces';
import type { AttackType } from '../records';
import { BattleUtil } from '../units/BattleUtil';
import type { newHero } from '../units/newHero';

// Whom a skill hits. Where units are equal, their order stays.

/** 1 when a unit looks towards the higher cells, else -1. */
export function facing({ _armor }: Unit): 1 | -1 {
  return _armor.isattack === _armor.isreverse ? -1 : 1;
}

function distance(one: Unit, other: Unit): number {
  return Math.abs(one.getGridId() - other.getGridId());
}

/** Those who stand nearest to a unit. */
export function nearest(units: readonly Unit[], to: Unit, count: number): Unit[] {
  return units.toSorted((one, other) => distance(one, to) - distance(other, to)).slice(0, count);
}

/** The enemies of a unit, their front first. */
export function frontFirst(unit: Unit, enemies: readonly Unit[]): Unit[] {
  const way = unit._isattack ? 1 : -1;
  return enemies.toSorted((one, other) => way * (one.getGridId() - other.getGridId()));
}

/** Those who draw attacks on themselves come before all others. */
export function tauntingFirst(enemies: readonly Unit[]): Unit[] {
  return enemies.toSorted((one, other) => Number(other._isMustBeAttack) - Number(one._isMustBeAttack));
}

/** The foremost enemies within the reach of a slot. */
export function foremost(hero: newHero, slot: AttackType, count: number): Unit[] {
  const inReach = hero.getEnemyList(true, slot).filter((enemy) => hero.checkDis(enemy, slot));
  return tauntingFirst(frontFirst(hero, inReach)).slice(0, count);
}

/** So many different ones by chance, in the order in which they were drawn. */
export function drawn(units: readonly Unit[], count: number): Unit[] {
  const left = [...units];
  const draws = Math.min(count, left.length);
  return Array.from({ length: draws }, () => left.splice(BattleUtil.getRandInt(left.length), 1)[0]!);
}

/** Those within so many cells of a unit, on both sides. */
export function around(units: readonly Unit[], center: Unit, cells: number): Unit[] {
  return units.filter((unit) => distance(unit, center) <= cells);
}

/** Those up to so many cells beyond a unit, and everybody at the lower cells, however far. */
export function upTo(units: readonly Unit[], center: Unit, cells: number): Unit[] {
  return units.filter((unit) => unit.getGridId() - center.getGridId() <= cells);
}

/** Those at whom a unit looks, within so many cells. Its own cell counts. */
export function ahead(units: readonly Unit[], of: Unit, cells = Number.POSITIVE_INFINITY): Unit[] {
  return units.filter((unit) => {
    const way = (unit.getGridId() - of.getGridId()) * facing(of);
    return way >= 0 && way <= cells;
  });
}
