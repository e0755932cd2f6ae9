import { random } from '#engine';
import type { Wearer } from '../../interfaces';
import type { BlowSkill } from '../../totems/kinds';
import { hitChance, isFutile, tryLuck } from '../../units/BattleUtil';
import type { Fighter } from '../../units/Fighter';

/** One blow on one unit. */
export interface HurtRecord {
  Sender: Combatant;
  /** 0 was dodged, or did nothing. It may have a fraction. */
  Value: number;
  /** 0 physical, 1 magic. */
  Type: 0 | 1;
  IsCrit: boolean;
  IsBigSkill: boolean;
  IsBlock: boolean;
}

/** Who strikes or is struck. */
export interface Combatant extends Fighter, Wearer {
  readonly _armor: Wearer['_armor'] & { addBuffTextEffect(sign: string): void };
  readonly _isInBigSkill: boolean;
  /** The skills of its totems. */
  readonly _tutenSkills: readonly BlowSkill[];
  commonAttackedEffect(effect: 'miss'): void;
}

/** The sign of a blow that does nothing. */
const FUTILE = '29';

const SUREST_HIT = 0.9;

/** Rolls one blow. Whoever has asked for it deals it. */
export function GetHurtValue(attacker: Combatant, target: Combatant): HurtRecord {
  const hurt: HurtRecord = {
    Sender: attacker,
    Value: 0,
    Type: 0,
    IsCrit: false,
    IsBigSkill: false,
    IsBlock: false,
  };
  if (isFutile(attacker)) {
    target._armor.after(0, () => target._armor.addBuffTextEffect(FUTILE));
    return hurt;
  }
  hurt.IsBigSkill = attacker._isInBigSkill;
  let damage = 0;
  if (random() > hitChance(attacker, target, SUREST_HIT)) {
    target._armor.after(0, () => target.commonAttackedEffect('miss'));
  } else {
    hurt.Type = attacker._fattack > 0 || attacker._mattack <= 0 ? 0 : 1;
    damage = throughArmour(attacker, target, hurt.Type);
  }
  hurt.Value = tryLuck(hurt, damage, attacker, target, levelOf(target) / levelOf(attacker));
  if (hurt.Value <= 0) return hurt;
  for (const skill of attacker._tutenSkills) skill.onHurtAfter(target, hurt);
  if (attacker._bloodsucking > 0) attacker.addHp({ Value: attacker._bloodsucking });
  return hurt;
}

function throughArmour(attacker: Combatant, target: Combatant, type: HurtRecord['Type']): number {
  const [attack, defence, broken] =
    type === 0
      ? [attacker._fattack, target._fdef, attacker._sunderArmor]
      : [attacker._mattack, target._mdef, attacker._penetrate];
  const levels = (100 - levelOf(target)) / (100 - levelOf(attacker));
  const armour = (0.06 * Math.max(0, defence * (1 - broken))) / 100;
  return Math.max(0, attack * (levels - armour / (levels + armour)));
}

/** The formulas know levels from 1 to 99. */
function levelOf({ _level }: Combatant): number {
  return Math.min(Math.max(_level, 1), 99);
}
