import type { BuffConfig, Rarity, Role, SkillRow, SkillStep } from '../../../src/core/tables/rows';
import type { Words } from '../write';

/** What a monster is like: its rank, its character and its skills. */
export interface Kind {
  rarity: keyof typeof Rarity;
  role: keyof typeof Role;
  power: 'physical' | 'magic';
  /** Strikes what is close, or shoots from afar. */
  reach: 'near' | 'far';
  about: Words;
  /** The monster it evolves into. */
  next?: number;
  normal: Skill;
  passive?: Skill;
  star?: Skill;
}

/** A skill whose strength grows by an even step with each of its five levels. */
export interface Skill {
  name: Words;
  about: Words;
  /** What a level is worth; "{0}" is the amount. */
  line: Words;
  amounts: readonly [first: number, step: number];
  /** How the skill fights at such an amount. What each field does is up to the monster's way of fighting. */
  fight(amount: number): Fight;
}

export type Fight = Partial<
  Pick<
    SkillRow,
    | 'value'
    | 'trivalue'
    | 'tripro'
    | 'trirange'
    | 'targetcount'
    | 'range'
    | 'target'
    | 'break'
    | 'anitime'
    | 'AI'
  >
> & {
  /** Effects on the own side and on the enemy. */
  buffs?: BuffConfig[];
  debuffs?: BuffConfig[];
  steps?: SkillStep[];
};

/** Kinds of star skills, for monsters that cast them by themselves. */
export const ai = { strike: 1, control: 2, strengthen: 3, heal: 7 } as const;

// What levels are worth, in the words that many skills share.
export const damage: Words = ['伤害{0}%', '傷害{0}%', '{0}% damage'];
export const chance: Words = ['触发概率{0}%', '觸發機率{0}%', '{0}% chance'];
export const healing: Words = ['恢复{0}%生命', '恢復{0}%生命', 'Restores {0}% health'];
export const attackMore: Words = ['攻击提高{0}%', '攻擊提高{0}%', '+{0}% attack'];
export const defenceMore: Words = ['防御提高{0}', '防禦提高{0}', '+{0} defence'];
export const seconds: Words = ['持续{0}秒', '持續{0}秒', 'Lasts {0} s'];
