import { type Node, NodePool, type Prefab, screen } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import type { Banners } from '../interfaces';
import { newMonsterShowSkillItem } from './newMonsterShowSkillItem';

const INITCOUNT = 2;

/** The banners that announce star skills, each at the edge of its own side. */
export class newMonsterSkillHeaderMng implements Banners {
  private readonly _pool: NodePool;

  constructor(prefab: Prefab) {
    this._pool = new NodePool(() => prefab.create(), INITCOUNT);
  }

  AddSkillHead(parent: Node, skill: number, isAttack: boolean, skeleton: string, shown: () => void): void {
    const node = this._pool.get();
    const x = (screen.width - node.width) / 2;
    node.moveTo(isAttack ? -x : x, screen.height / 2);
    parent.add(node);
    const name = CommonData.set_lg_func(tables.monsterNewSkillData[skill]?.NameId ?? 0);
    node
      .need(newMonsterShowSkillItem)
      .init({ skeleton, name, isAttack, skill }, shown, () => this._pool.put(node));
  }

  clear(): void {
    this._pool.clear();
  }
}
