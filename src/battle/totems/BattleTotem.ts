/*
 * Turns a unit's totem ids into skills and hands every battle event on to them. The constructor
 * pairs each id's row with its kind, and the handlers then walk the one list that this leaves. A
 * record such as a hurt or a heal is passed on itself, not copied, so what one skill changes in it
 * the next one sees.
 */
import { tables } from '../../core/tables/tables';
import type { Totems, Unit } from '../interfaces';
import type { HealRecord, HurtRecord } from '../records';
import { kinds } from './kinds';
import { TotemSkill } from './TotemSkill';

/** All totem skills of one unit. Each event reaches every one, in the order of its record. */
export class BattleTotem implements Totems {
  private readonly _skillList: Partial<Totems>[] = [];

  constructor(ids: readonly number[], unit: Unit) {
    for (const id of ids) {
      const row = tables.TutenSkillData[id];
      const kind = kinds[id];
      // An id without a row or without a kind is left out silently.
      if (row && kind) this._skillList.push(kind(new TotemSkill(row, unit)));
    }
  }

  onBattleBegin(): void {
    for (const skill of this._skillList) skill.onBattleBegin?.();
  }
  onGetHurt(hurt: HurtRecord): void {
    for (const skill of this._skillList) skill.onGetHurt?.(hurt);
  }
  onHurtAfter(target: Unit, hurt: HurtRecord): void {
    for (const skill of this._skillList) skill.onHurtAfter?.(target, hurt);
  }
  onGetHurtAfter(): void {
    for (const skill of this._skillList) skill.onGetHurtAfter?.();
  }
  onKillOther(): void {
    for (const skill of this._skillList) skill.onKillOther?.();
  }
  onHeroDead(): void {
    for (const skill of this._skillList) skill.onHeroDead?.();
  }
  onOtherDead(isAttack: boolean): void {
    for (const skill of this._skillList) skill.onOtherDead?.(isAttack);
  }
  onHealCall(target: Unit, heal: HealRecord): void {
    for (const skill of this._skillList) skill.onHealCall?.(target, heal);
  }
}
