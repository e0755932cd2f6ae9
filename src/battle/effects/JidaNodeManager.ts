import type { Node, Point } from '#engine';
import type { HitEffects } from '../interfaces';
import { SkeletonPool } from './SkeletonPool';

/** What is seen where a blow lands. */
export class JidaNodeManager implements HitEffects {
  private readonly _pool = new SkeletonPool();

  /** Tables say "0" for skills that leave nothing to see. */
  addToSpine(parent: Node, position: Point, effect: string, animation = 'hit', scale = 1): void {
    if (effect.length < 2) return;
    this._pool.playOnce(parent, { path: `Spine/${effect}/${effect}`, animation, position, scale });
  }

  clear(): void {
    this._pool.clear();
  }
}
