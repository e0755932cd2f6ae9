import { type Node, NodePool, type Prefab } from '#engine';
import type { HpLabels } from '../interfaces';
import type { HpLabelKind } from './HpLabelType';
import { subHpLabel2 } from './subHpLabel2';

const INITCOUNT = 5;

export class HpLabelManager implements HpLabels {
  private readonly _pool: NodePool;

  constructor(prefab: Prefab) {
    this._pool = new NodePool(() => prefab.create(), INITCOUNT);
  }

  addHpLabelToTarget(parent: Node, value: number, kind: HpLabelKind): Node {
    const node = this._pool.get();
    parent.add(node);
    node.need(subHpLabel2).init(value, kind, () => this._pool.put(node));
    return node;
  }

  clear(): void {
    this._pool.clear();
  }
}
