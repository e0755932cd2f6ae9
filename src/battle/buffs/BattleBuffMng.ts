import type { Node, Point } from '#engine';
import { SkeletonPool } from '../effects/SkeletonPool';
import type { BuffEffects } from '../interfaces';
import { newBattleBuff } from './newBattleBuff';

/** Shows effects on units. */
export class BattleBuffMng implements BuffEffects {
  private readonly _pool = new SkeletonPool();

  addBuffToTarget(parent: Node, position: Point, scale: number, effect: string): newBattleBuff {
    const node = this._pool.get(`Spine/${effect}/${effect}`);
    node.moveTo(position.x, position.y);
    node.scale = scale;
    parent.add(node);
    return new newBattleBuff(node, () => this._pool.put(node));
  }

  clear(): void {
    this._pool.clear();
  }
}
