import type { EnemyRecord, PetRecord } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    2130: BossTeamInfo;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    BossRewardData: BossRewardRow;
  }
}

/** Whom the player is about to fight, and the monsters that he can choose from. */
export interface BossTeamInfo {
  Name: string;
  HeadId: number;
  Level: number;
  Pets: PetRecord[];
  /** The team that fought last. */
  SaveList: number[];
  RoundItems: (Pick<EnemyRecord, 'MonsterId' | 'Level'> & { Star: number })[];
  IsYb: boolean;
}

/** What players get for their ranks once the boss has gone. */
export interface BossRewardRow {
  rowid: number;
  /** 1 or 3 when he was beaten, anything else when he got away. */
  rewardKind: number;
  /** 0 is for the last hit. */
  startRank: number;
  /** 99999999: everybody behind. */
  overRank: number;
  /** JSON: a list of goods. */
  reward: string;
}

/** How the boss has gone: what `State` of a report says, and `_ifBossDeath` keeps for the lobby. */
export const BossEnd = { beaten: 2, escaped: 3 } as const;

export function isBossGone(state: number): boolean {
  return state === BossEnd.beaten || state === BossEnd.escaped;
}
