import { animate, by, type Node, type Point, Spine } from '#engine';
import type { WingProjectiles } from '../interfaces';
import { SkeletonPool } from './SkeletonPool';

/** Above all units. */
const ORDER = 1001;

/** Wings that carry a blow to a target which flies higher than the attacker. */
export class YinyiNodeMng implements WingProjectiles {
  private readonly _pool = new SkeletonPool();

  farAttackYinyi(
    parent: Node,
    animation: string,
    start: Point,
    end: Point,
    seconds: number,
    done?: () => void,
  ): Node {
    const node = this._pool.get('Spine/wing_fly/wing_fly');
    const [x, y] = [end.x - start.x, end.y - start.y];
    node.moveTo(start.x, start.y);
    node.angle = (Math.atan2(y, x) * 180) / Math.PI;
    node.order = ORDER;
    parent.add(node);
    node.need(Spine).play(animation, { loop: true });
    animate(node, by(seconds, { x, y }), () => {
      done?.();
      this._pool.put(node);
    });
    return node;
  }

  clear(): void {
    this._pool.clear();
  }
}
