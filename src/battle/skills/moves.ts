import { animate, by, type Ease } from '#engine';
import { spMoveTo } from '../effects/SpMoveTo';
import type { Unit } from '../interfaces';
import type { AttackType } from '../records';
import type { newHero } from '../units/newHero';
import { facing } from './targets';

/** Who leaps at somebody comes no closer than this to an end of the lane. */
export const BAND = 5;

/** The cell so far before a unit, on the lane and so far from its ends. */
export function cellAhead(unit: Unit, cells: number, band = 0): number {
  const last = unit._armor._logic.maxindex - band;
  return Math.min(Math.max(unit.getGridId() + cells * facing(unit), band), last);
}

/** Rushes to a cell and tells on its way where it is. It belongs to its old cell until it has arrived. */
export function dash(
  hero: newHero,
  cell: number,
  { ease, onMove = () => {}, done }: { ease?: Ease; onMove?: (x: number) => void; done?: () => void } = {},
): void {
  const { node, _logic: battle } = hero._armor;
  const rush = spMoveTo(hero.getBulletTime2(cell), battle.getGridPosX(cell), onMove, ease);
  animate(node, rush, () => {
    // Somebody may have pushed it on its way.
    hero.readCell();
    done?.();
  });
}

/** Appears at the back of a unit, as far from it as a slot reaches. */
export function appearBehind(hero: newHero, target: Unit, slot: AttackType): void {
  const { node, _logic: battle } = hero._armor;
  hero.GridId = cellAhead(target, -hero.getRange(slot), BAND);
  node.x = battle.getGridPosX(hero.GridId);
  hero._armor.resetDir(target);
}

/** Throws a unit into the air, unless it flies there already. */
export function toss(target: Unit, onLanded: () => void): void {
  if (target.getFlyHeightType() > 0) return;
  const { node, _logic: battle } = target._armor;
  const half = 0.25 * battle._timescale;
  animate(node, by(half, { y: 100 }), by(half, { y: -100 }, 'backOut'), onLanded);
}
