import type { BuffConfig } from '../../src/core/tables/rows';

/** The looks of lasting effects in battle: rows of `battleBuffData`. */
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
  /** Skills know this one by its number. */
  damageCut: 90022,

  stun: 90101,
  freeze: 90102,
  confusion: 90103,
  root: 90104,
  silence: 90105,
  ground: 90106,
  burn: 90107,
  poison: 90108,
  bleed: 90109,
  shock: 90110,
  attackDown: 90111,
  defenceDown: 90112,
  magicDefenceDown: 90113,
  aimDown: 90114,
  slow: 90115,
  curse: 90116,
  healingDown: 90117,
  bomb: 90118,
  pull: 90119,
  cage: 90120,
} as const;

export type Look = keyof typeof looks;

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
