import { random } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { SkillRow } from '../../core/tables/rows';
import type { Unit } from '../interfaces';
import { fixedHurt, type HurtKind, type HurtRecord, HurtType } from '../records';

/** What a blow is when it meets an immune unit. */
const IMMUNE = -1;

/** The defence at which half of a blow comes through. */
const HALF = 400;

export const BattleUtil = {
  /** Rolls one blow of a skill. An attacker that lives on its blows is healed here, whatever shields do to them later. */
  GetHurtValue(attacker: Unit, target: Unit, skill: SkillRow, kind: HurtKind = HurtType.Nomal): HurtRecord {
    const hurt = roll(attacker, target, kind);
    hurt.break = Number(skill.break);
    const percent = kind === HurtType.Tri ? skill.trivalue : skill.value;
    if (percent > 0 && hurt.Value !== IMMUNE) hurt.Value *= percent / 100;
    return hurt;
  },

  /** A whole number from 0 to `count` - 1. */
  getRandInt(count: number): number {
    return Math.floor(random() * count);
  },
};

function roll(attacker: Unit, target: Unit, kind: HurtKind): HurtRecord {
  if (isFutile(attacker)) return fixedHurt(IMMUNE, attacker);
  const hurt = fixedHurt(0, attacker);
  hurt.IsBigSkill = attacker._isInBigSkill;
  const most = kind === HurtType.ChangeAttacType ? 0.9 : 0.95;
  const isDodged = random() > hitChance(attacker, target, most) && !hurt.IsBigSkill;

  let damage = 0;
  if (!isDodged) {
    const clash = clashOf(attacker, target, kind);
    // Weakened far enough they fall below 0, where the formula turns over.
    const defence = Math.max(0, clash.defence);
    damage = Math.max(0, clash.attack) * (1 - defence / (HALF + defence));
    hurt.Type = clash.type;
  }
  const levels = target._level / attacker._level;
  hurt.Value = Math.floor(tryLuck(hurt, damage, attacker, target, levels, kind === HurtType.Crit));

  const stolen = attacker._bloodsucking * hurt.Value;
  if (stolen > 0) attacker.addHp({ Value: Math.max(1, Math.floor(stolen)) });
  return hurt;
}

/** Each page of the test tower lets one kind of attack do nothing. */
export function isFutile(attacker: Pick<Unit, '_isattack' | '_fattack' | '_mattack'>): boolean {
  if (!attacker._isattack) return false;
  const rule = CommonData.getBattleBuffValue();
  return (rule === 1 && attacker._fattack > 0) || (rule === 2 && attacker._mattack > 0);
}

export function hitChance(attacker: Pick<Unit, 'hit'>, target: Pick<Unit, '_miss'>, most: number): number {
  return Math.min((0.8 * (1000 * attacker.hit + 100)) / (1000 * target._miss + 100), most);
}

/** A critical hit, and a block, which is likelier against lower levels. Answers what is left of the damage. */
export function tryLuck(
  hurt: Pick<HurtRecord, 'IsCrit' | 'IsBlock'>,
  damage: number,
  attacker: Pick<Unit, '_crit' | '_critDamage'>,
  target: Pick<Unit, '_toughness' | '_block'>,
  levels: number,
  isSureCrit = false,
): number {
  hurt.IsCrit = random() <= attacker._crit || isSureCrit;
  hurt.IsBlock = random() <= levels * target._block;
  const factor = hurt.IsCrit ? Math.max(attacker._critDamage * (1 - target._toughness), 1) : 1;
  return (damage * factor) / (hurt.IsBlock ? 2 : 1);
}

interface Clash {
  attack: number;
  defence: number;
  type: HurtRecord['Type'];
}

/** The attack, and the defence that stands against it. */
function clashOf(attacker: Unit, target: Unit, kind: HurtKind): Clash {
  const physical = target._fdef * Math.max(0, 1 - attacker._sunderArmor);
  const magic = target._mdef * Math.max(0, 1 - attacker._penetrate);
  if (kind === HurtType.ChangeAttacType) {
    const attack = attacker.AttackValue;
    return target._fdef < target._mdef
      ? { attack, defence: physical, type: 0 }
      : { attack, defence: magic, type: 1 };
  }
  if (attacker._fattack > 0) {
    return { attack: attacker._fattack, defence: kind === HurtType.NoDefend ? 0 : physical, type: 0 };
  }
  if (attacker._mattack > 0) return { attack: attacker._mattack, defence: magic, type: 1 };
  return { attack: 0, defence: 0, type: 0 };
}
