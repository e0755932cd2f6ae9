import type { BuffConfig } from '../../src/core/tables/rows';

/** The looks of lasting effects in battle, and their icons over the heads. */
export const looks = {
  attackUp: 90001,
  defenceUp: 90002,
  magicDefenceUp: 90003,
  haste: 90004,
  heal: 90005,
  healingUp: 90006,
  healthUp: 90007,
  armourBreak: 90008,
  charge: 90009,
  hidden: 90010,
  taunt: 90011,
  focus: 90012,
  song: 90013,
  damageCut: 90022,

  stun: 90051,
  freeze: 90052,
  confusion: 90053,
  root: 90054,
  silence: 90055,
  ground: 90056,
  burn: 90057,
  poison: 90058,
  bleed: 90059,
  shock: 90060,
  attackDown: 90061,
  defenceDown: 90062,
  magicDefenceDown: 90063,
  aimDown: 90064,
  slow: 90065,
  curse: 90066,
  healingDown: 90067,
  bomb: 90068,
  pull: 90069,
  cage: 90070,
} as const;

export type Look = keyof typeof looks;

/** Whether it harms the unit. */
export function isHarm(look: Look): boolean {
  return looks[look] >= looks.stun;
}

/** This one tells its damage cut from its other effects by the number of the look. */
const shieldSkill = 1002103;

/**
 * The effects of a skill. On one unit, effects of the same number keep each other out, so those of each skill, and of
 * each bonus of totems, have numbers of their own, which end like their looks.
 */
export function ownedBy(skill: number, effects: readonly BuffConfig[] = []): BuffConfig[] {
  return effects.map((effect) => {
    const isKnown = skill === shieldSkill && effect.Buffid === looks.damageCut;
    return isKnown ? effect : { ...effect, Buffid: 100 * skill + (effect.Buffid % 100) };
  });
}

/** An effect that lasts some seconds. One that acts again and again does so `every` so many seconds. */
export function buff(look: Look, seconds: number, value: number, every = 0): BuffConfig {
  return {
    Buffid: looks[look],
    Lasttime: Math.round(seconds * 100),
    Freshtype: 2,
    Stackvalue: 1,
    TriggerTime: Math.round(every * 10),
    Value: Math.round(value),
  };
}

/** The same effect several times over on one unit. */
export function stacking(times: number, config: BuffConfig): BuffConfig {
  return { ...config, Freshtype: 1, Stackvalue: times };
}

/** An effect that each blow puts on a unit anew, however many run there already. */
export function always(config: BuffConfig): BuffConfig {
  return { ...config, Freshtype: 0 };
}

/** Longer than any battle. */
export const forever = 300;
