import type { Node, Point } from '#engine';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, fixedHurt, type HurtRecord } from '../records';
import type { SkilledHero } from './SkilledHero';
import { nearest } from './targets';

/** Animations of the caster's effects: one at both ends, one between them. */
export interface BoltLook {
  spark: string;
  beam: string;
}

/** How long beams are drawn. */
const BEAM_LENGTH = 430;

/** Lightning from one point of the field to another. It stays until the returned function is called. */
export function bolt(hero: SkilledHero, from: Point, to: Point, { spark, beam }: BoltLook): () => void {
  const [x, y] = [to.x - from.x, to.y - from.y];
  const place = (animation: string, point: Point): Node => {
    const node = hero._armor.createBullet(animation);
    node.moveTo(point.x, point.y);
    return node;
  };
  const ray = place(beam, from);
  ray.angle = (Math.atan2(y, x) * 180) / Math.PI;
  ray.scaleX = Math.hypot(x, y) / (BEAM_LENGTH * hero._data.scale);
  const nodes = [ray, place(spark, from), place(spark, to)];
  return () => {
    for (const node of nodes) node.destroy();
  };
}

/**
 * Leaps from a unit that a normal attack has hit to the enemies nearest to it, one after the other. Each takes as much
 * of what came through there as the skill's steps say.
 */
export function chainLightning(
  hero: SkilledHero,
  first: Unit,
  hurt: HurtRecord | null,
  look: BoltLook,
  onHit: (target: Unit) => void,
): void {
  if (!hurt || hurt.Value <= 0 || !hero.happens(ATTACKTYPE.NOMALATTACK)) return;
  const { Value } = hurt;
  const steps = hero.steps(ATTACKTYPE.NOMALATTACK);
  const others = hero.getEnemyList().filter((enemy) => enemy !== first);
  const way = [first, ...nearest(others, first, steps.length)];

  const leap = (index: number): void => {
    const [from, target] = [way[index], way[index + 1]];
    if (!from || !target) return;
    const clear = bolt(hero, from._armor.getBonePos('body'), target._armor.getBonePos('body'), look);
    hero._armor.after(0.5 * hero._armor._logic._timescale, () => {
      clear();
      target.subHp(fixedHurt(Math.floor((Value * (steps[index]?.Value ?? 0)) / 100), hero));
      onHit(target);
      leap(index + 1);
    });
  };
  leap(0);
}
