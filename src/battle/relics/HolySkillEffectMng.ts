import { type Node, NodePool, type Prefab, screen } from '#engine';
import type { RelicBars } from '../interfaces';
import { holyShowItem } from './holyShowItem';

const INITCOUNT = 1;

/** Above all units; the marks lie above their bar. */
const ORDER = 1500;

/** From the edges of the screen, below the header. */
const MARGIN = 10;
const FROM_TOP = 146;

export class HolySkillEffectMng implements RelicBars {
  /** The own side's and the enemy's. */
  private readonly bars = new Map<boolean, Node>();
  private readonly _pool: NodePool;

  constructor(
    private readonly barPrefab: Prefab,
    holyItemPrefab: Prefab,
  ) {
    this._pool = new NodePool(() => holyItemPrefab.create(), INITCOUNT);
  }

  initSkillsBar(parent: Node, isAttack: boolean): void {
    const bar = this.barPrefab.create();
    const fromEdge = MARGIN + bar.width / 2;
    const x = isAttack ? fromEdge : screen.width - fromEdge;
    const place = parent.fromWorld(x, screen.height - FROM_TOP);
    bar.moveTo(place.x, place.y);
    bar.scaleX = isAttack ? 1 : -1;
    bar.order = ORDER;
    parent.add(bar);
    this.bars.set(isAttack, bar);
  }

  removeBar(isAttack: boolean): void {
    this.bars.get(isAttack)?.destroy();
  }

  getEffectNode(parent: Node, isAttack: boolean, relic: number): holyShowItem {
    const node = this._pool.get();
    const mark = node.need(holyShowItem);
    node.order = ORDER + 1;
    parent.add(node);
    mark.initData(relic, this.bars.get(isAttack)!, () => this._pool.put(node));
    return mark;
  }

  clear(): void {
    this._pool.clear();
  }
}
