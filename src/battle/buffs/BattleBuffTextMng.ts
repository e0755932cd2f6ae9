import { type Node, NodePool, type Prefab } from '#engine';
import type { BuffTexts } from '../interfaces';
import { BuffTextPrefab } from './BuffTextPrefab';

const INITCOUNT = 2;

/** Has the names of buffs pop up over units. */
export class BattleBuffTextMng implements BuffTexts {
  private readonly _pool: NodePool;

  constructor(prefab: Prefab) {
    this._pool = new NodePool(() => prefab.create(), INITCOUNT);
  }

  addBuffTextToTarget(parent: Node, picture: string): Node {
    const node = this._pool.get();
    parent.add(node);
    node.need(BuffTextPrefab).init(picture, () => this._pool.put(node));
    return node;
  }

  clear(): void {
    this._pool.clear();
  }
}
