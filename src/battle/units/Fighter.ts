/*
 * Holds a monster's battle values and finds its skills. `read` has to run first: it fills the
 * fields from the monster's data, and the health share and the skill lookups depend on the `_data`
 * it sets. Rates such as `crit` arrive as parts of 10000 and are kept as fractions, ready for the
 * formulas in `BattleUtil`.
 */
import type { BattleMonsterData } from '../../core/CommonData/state';
import type { SkillRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { ATTACKTYPE, type AttackType, type StarSkillItem } from '../records';

export const slots = Object.values(ATTACKTYPE);

/** Kinds of skills, as their rows name them. */
export const STAR = 1;
export const NORMAL = 3;

/** What a monster brings to any battle: its values and skills. */
export abstract class Fighter {
  _data!: BattleMonsterData;
  _isattack = true;

  _hp = 0;
  _isdead = false;

  _fattack = 0;
  _mattack = 0;
  _fdef = 0;
  _mdef = 0;
  _level = 1;
  _hit = 0;
  _miss = 0;
  _crit = 0;
  _critDamage = 1;
  _toughness = 0;
  _bloodsucking = 0;
  _sunderArmor = 0;
  _penetrate = 0;
  _block = 0;
  _attackspeed = 0;
  _walkspeed = 0;
  _flyheightype = 0;
  _heroWidth = 10;

  _preStarSkill = false;
  _coolTime = 0;

  protected read(data: BattleMonsterData, isAttack: boolean): void {
    this._data = data;
    this._isattack = isAttack;
    this._hp = data.curhp;
    this._fattack = data.fattack;
    this._mattack = data.mattack;
    this._fdef = data.fdef;
    this._mdef = data.mdef;
    this._level = data.level;
    // Kept raw, unlike the rates below; the `hit` getter converts it.
    this._hit = data.hit;
    // Everybody dodges a little.
    this._miss = Math.min(data.miss / 10000, 0.8) + 0.1;
    this._crit = data.crit / 10000;
    // Parts of 1000 here: 1500 makes a critical blow 1.5 times as hard, before toughness.
    this._critDamage = data.critDamage / 1000;
    this._toughness = data.toughness / 10000;
    this._bloodsucking = data.bloodsucking / 10000;
    this._sunderArmor = data.sunderArmor / 10000;
    this._penetrate = data.penetrate / 10000;
    this._block = data.block / 10000;
    this._attackspeed = data.attackspeed;
    this._walkspeed = data.walkspeed;
    this._flyheightype = data.flyheightype;
    this._heroWidth = data.heroWidth ?? 10;
  }

  /** The part of `_hit` that counts. */
  get hit(): number {
    // Never below 0.1: a raw 500 would be 0.05 and counts as 0.1.
    return Math.max(this._hit / 10000, 0.1);
  }

  getIsDead(): boolean {
    return this._isdead;
  }

  getHpBarValue(): number {
    return this._hp / this._data.hp;
  }

  getSkillConfig(slot: AttackType): SkillRow | undefined {
    const { skill1id, skill2id, skill3id } = this._data;
    return tables.monsterNewSkillData[[skill1id, skill2id, skill3id][slot]!];
  }

  getFlyHeightType(): number {
    return this._flyheightype;
  }

  protected readStar(): Omit<StarSkillItem, 'BoneId' | 'Hero'> | null {
    // When several slots hold a star skill, the last one wins. The `||` below also replace a `cd`
    // or `energy` of 0.
    const skill = slots.map((slot) => this.getSkillConfig(slot)).findLast((row) => row?.type === STAR);
    if (!skill) return null;
    return {
      CoolTime: skill.cd || 100,
      CostStar: skill.energy || 3,
      SkillId: skill.Id,
    };
  }

  updateCoolTime(): void {
    // Stands still while `_preStarSkill` is set, and no longer falls once it has reached 0.
    if (!this._preStarSkill && this._coolTime > 0) this._coolTime -= 1;
  }
}
