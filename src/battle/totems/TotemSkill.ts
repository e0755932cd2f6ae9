import type { SetBonusRow } from '../../monsters/tables';
import type { Totems, Unit } from '../interfaces';
import type { HealRecord, HurtRecord } from '../records';

/** What a unit's totems do together in battle. Each kind overrides what it waits for. */
export class TotemSkill implements Totems {
  constructor(
    protected readonly _config: SetBonusRow,
    protected readonly _hero: Unit,
  ) {}

  onBattleBegin(): void {}
  onGetHurt(_hurt: HurtRecord): void {}
  onHurtAfter(_target: Unit, _hurt: HurtRecord): void {}
  onGetHurtAfter(): void {}
  onKillOther(): void {}
  onHeroDead(): void {}
  onOtherDead(_isAttack: boolean): void {}
  onHealCall(_target: Unit, _heal: HealRecord): void {}
}
