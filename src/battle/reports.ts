import { CommonData } from '../core/CommonData';
import type { RequestRecord } from '../core/records';

declare module '../core/records' {
  interface GameReplies {
    2019: BoardFightReply;
    2026: BattleResultReply & { CurPrison: number; LeftCount: number; SlaveId: number };
    2028: BattleResultReply;
    2048: BattleResultReply & { Close: number };
    2060: BattleResultReply;
    2124: BattleResultReply;
    2155: BattleResultReply;
    2196: BattleResultReply;
    2200: BattleResultReply;
    2241: BattleResultReply;
    2264: BattleResultReply;
  }

  interface BoardFightReply extends BattleResultReply {
    IsDie: boolean;
    pets?: (FoughtPet & CopyMonsterEntry)[];
  }
}

/** Seconds on the clock when a battle begins. */
export const BATTLE_SECONDS = 90;

export interface HpEntry {
  Id: number;
  Hp: number;
}

/** How a battle has ended. */
export interface Ending {
  isWin: boolean;
  secondsLeft: number;
  /** Whole health of each unit, 0 for the dead. */
  own: HpEntry[];
  enemies: HpEntry[];
  energy: number;
  enemyEnergy: number;
  /** What the first enemy has lost, in fights against bosses. */
  damage: number;
}

type Report = (
  ending: Ending,
  Result: 0 | 1,
) => RequestRecord<2019 | 2026 | 2028 | 2048 | 2060 | 2124 | 2135 | 2155 | 2196 | 2200 | 2241 | 2264>;

const tower: Report = (_ending, Result) => ({ ActionId: 2060, Id: CommonData._defendUserId, Result });
const test: Report = (_ending, Result) => ({ ActionId: 2155, Result });

/** What each type of battle tells the server. */
const reports: Partial<Record<number, Report>> = {
  1: ({ own, enemies, energy, enemyEnergy }, Result) => ({
    ActionId: 2019,
    Id: CommonData._curposId,
    Result,
    Pass: JSON.stringify(CommonData._passways),
    Hps: JSON.stringify(own),
    Energy: energy,
    DHpS: JSON.stringify(enemies),
    DEnergy: enemyEnergy,
  }),
  2: (_ending, Result) => ({ ActionId: 2026, Id: CommonData._defendUserId, Result }),
  3: (_ending, Result) => ({ ActionId: 2028, Id: CommonData._defendUserId, Result }),
  4: (_ending, Result) => ({ ActionId: 2048, Id: CommonData._defendUserId, Result }),
  5: tower,
  6: tower,
  7: tower,
  8: (_ending, Result) => ({
    ActionId: 2200,
    Id: CommonData._defendUserId,
    IsNPC: CommonData._IsNPC,
    PVPId: CommonData._PVPId,
    Result,
  }),
  9: (_ending, Result) => ({
    ActionId: 2124,
    UserId: CommonData._defendUserId,
    Result,
    Id: CommonData._curposId,
    Pass: JSON.stringify(CommonData._passways),
  }),
  10: ({ damage }, Result) => ({ ActionId: 2135, Result, Damage: damage }),
  11: ({ damage }, Result) => {
    const { x, y } = CommonData.getZhudiBossPos() ?? {};
    return { ActionId: 2196, Result, Damage: damage, X: x, Y: y };
  },
  12: (_ending, Result) => ({ ActionId: 2241, Id: CommonData._defendUserId, Result }),
  13: ({ own, secondsLeft }, Result) => ({
    ActionId: 2264,
    Result,
    BattleId: CommonData._curBattleId,
    Time: BATTLE_SECONDS - secondsLeft,
    IsDie: own.filter(({ Hp }) => Hp <= 0).length,
  }),
  9998: test,
  9999: test,
};

/** What the server is to know; nothing for types that it does not know. */
export function reportOf(type: number, ending: Ending): ReturnType<Report> | undefined {
  return reports[type]?.(ending, ending.isWin ? 1 : 0);
}
