import type { Unit } from './interfaces';

/** A unit's ways to attack, by their skills: `skill1id`, `skill2id`, `skill3id`. */
export const ATTACKTYPE = { NOMALATTACK: 0, SKILL1: 1, SKILL2: 2 } as const;
export type AttackType = (typeof ATTACKTYPE)[keyof typeof ATTACKTYPE];

/** How a blow is reckoned. */
export const HurtType = {
  Nomal: 0,
  /** Physical defence does not count. */
  NoDefend: 1,
  /** Against the lower one of both defences. */
  ChangeAttacType: 2,
  /** Scaled by the skill's `trivalue` instead of its `value`. */
  Tri: 3,
  /** A sure critical hit. */
  Crit: 4,
} as const;
export type HurtKind = (typeof HurtType)[keyof typeof HurtType];

/** One blow on one unit. Shields, totems and others change it on its way. */
export interface HurtRecord {
  /** Null for damage that nobody deals, such as a totem's. */
  Sender: Unit | null;
  /** 0 was dodged, -1 meets an immune unit. It may have a fraction. */
  Value: number;
  /** 0 physical, 1 magic. */
  Type: 0 | 1;
  IsCrit: boolean;
  IsBigSkill: boolean;
  IsBlock: boolean;
  /** 0 a flinch that interrupts nothing, 1 one that interrupts, above that a knock-back. */
  break: number;
}

/** A blow of fixed damage. */
export function fixedHurt(
  Value: number,
  Sender: Unit | null = null,
  Type: HurtRecord['Type'] = 0,
): HurtRecord {
  return { Sender, Value, Type, IsCrit: false, IsBigSkill: false, IsBlock: false, break: 0 };
}

export interface HealRecord {
  Value: number;
}

/** What a unit does next. */
export interface AttackCommand {
  Type: AttackType;
  Targets: Unit[];
  isBigSkill: boolean;
}

/** A unit's star skill. */
export interface StarSkillItem {
  /** Ticks until it can be cast again. */
  CoolTime: number;
  /** Its price in energy. */
  CostStar: number;
  BoneId: number;
  SkillId: number;
  Hero: Unit;
}
