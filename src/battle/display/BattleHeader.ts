import { Component, type Label, type Node, type Prefab } from '#engine';
import type { BattleMonsterData } from '../../core/CommonData/state';
import type { Actor, Header, Unit } from '../interfaces';
import { newBHeaderItem } from './newBHeaderItem';

/** Both teams with their names, heads and health, and the clock between them. */
export class BattleHeader extends Component implements Header {
  attackerName!: Label;
  defenderName!: Label;
  timelb!: Label;
  leftDeadLayout!: Node;
  rightDeadLayout!: Node;
  headPrefab!: Prefab;

  /** The heads by the ids of their units. */
  private _leftList = new Map<number, newBHeaderItem>();
  private _rightList = new Map<number, newBHeaderItem>();

  setName(own: string, enemy: string): void {
    this.attackerName.text = own;
    this.defenderName.text = enemy;
  }

  setTime(seconds: number): void {
    this.timelb.text = String(seconds);
  }

  initHeads(isAttack: boolean, ids: number[], records: (BattleMonsterData | undefined)[]): void {
    const layout = isAttack ? this.leftDeadLayout : this.rightDeadLayout;
    const heads = isAttack ? this._leftList : this._rightList;
    layout.destroyChildren();
    heads.clear();
    for (const id of ids) {
      const record = records[id];
      if (!record) continue;
      const node = this.headPrefab.create();
      const head = node.need(newBHeaderItem);
      head.setHead(record.MonsterId);
      layout.add(node);
      heads.set(id, head);
    }
  }

  updateHp(isAttack: boolean, actors: readonly Actor[]): void {
    for (const { hero } of actors) {
      const head = this.headOf(isAttack, hero);
      head?.updateHp(hero.getHpBarValue());
      head?.setDead(hero._isdead);
    }
  }

  addBuffToHead(icon: string, unit: Unit, group: number): void {
    this.headOf(unit._isattack, unit)?.addBuff(icon, group);
  }

  removeBuffToHead(_icon: string, unit: Unit, group: number): void {
    this.headOf(unit._isattack, unit)?.removeBuff(group);
  }

  private headOf(isAttack: boolean, { _data }: Unit): newBHeaderItem | undefined {
    return (isAttack ? this._leftList : this._rightList).get(_data.Id);
  }
}
