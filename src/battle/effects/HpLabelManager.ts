import { type Node, NodePool, type Prefab } from '#engine';
import type { HpLabels } from '../interfaces';
import type { HpLabelKind } from './HpLabelType';
import { subHpLabel2 } from './subHpLabel2';

const INITCOUNT = 5;

export class HpLabelManager implements HpLabels {
  private readonly _pool: NodePool;
  private isOpen = true;

  constructor(prefab: Prefab) {
    this._pool = new NodePool(() => prefab.create(), INITCOUNT);
  }

  addHpLabelToTarget(parent: Node, value: number, kind: HpLabelKind): Node {
    const node = this._pool.get();
    if (!this.isOpen) return node;
    parent.add(node);
    node.need(subHpLabel2).init(value, kind, () => this.put(node));
    return node;
  }

  clear(): void {
    this.isOpen = false;
    this._pool.clear();
  }

  private put(node: Node): void {
    if (this.isOpen) this._pool.put(node);
    else node.destroy();
  }
}
