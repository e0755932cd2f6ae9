import type { Node, Point } from '#engine';
import type { StarGlows } from '../interfaces';
import { SkeletonPool } from './SkeletonPool';

/** Above all units. */
const ORDER = 5000;

/** The glow around a unit that casts its star skill. */
export class DoSkillEffectMng implements StarGlows {
  private readonly _pool = new SkeletonPool();

  addEffectToTarget(parent: Node, position: Point, scale: number, done: () => void): void {
    const look = { path: 'Spine/skillglow/skillglow', animation: 'animation', order: ORDER };
    this._pool.playOnce(parent, { ...look, position, scale }, done);
  }

  clear(): void {
    this._pool.clear();
  }
}
