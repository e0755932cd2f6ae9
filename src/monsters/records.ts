import type { PetRecord } from '../core/records';

declare module '../core/records' {
  interface GameReplies {
    2212: StatSheet;
  }
}

/** All that a monster can do, its totems included. */
export interface StatSheet
  extends Pick<
    PetRecord,
    | 'MonsterId'
    | 'CE'
    | 'Level'
    | 'Star'
    | 'Skill1Id'
    | 'Skill2Id'
    | 'Skill3Id'
    | 'Hp'
    | 'FAttack'
    | 'MAttack'
    | 'FDef'
    | 'MDef'
    | 'AttackHeighType'
  > {
  /** In ten-thousandths. */
  Crit: number;
  Breakarmor: number;
  Penetration: number;
  Overspeed: number;
  Tenacity: number;
  Block: number;
  Miss: number;
  Hit: number;
  /** In thousandths. */
  Critdamage: number;
  /** As they are shown: lifesteal, load, and seconds between attacks. */
  Suckblood: number;
  FuZhong: number;
  AttackSpeed: number;
  /** The kinds of the totems that it wears, not their own ids. */
  TotenList: number[];
}
