import type { BuildingInfo } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    town: Town;
  }
}

export interface Town {
  buildings: BuildingInfo['Items'];
}

/** Main city, shop, arena, radar, the three producers and the time door stand from the beginning. */
const firstBuildings = [1, 8, 10, 11, 12, 13, 14, 19];
const buildingTypes = 19;

export function newPlayer(): { town: Town } {
  const buildings = Array.from({ length: buildingTypes }, (_, index) => index + 1).map((Id) => ({
    Id,
    Level: firstBuildings.includes(Id) ? 1 : 0,
  }));
  return { town: { buildings } };
}

export const game: GameHandlers = {
  /** The home. Nothing is being built or researched, and the world boss sleeps. */
  2001: ({ player, time }) => ({
    Items: player.town.buildings,
    Stage: 1,
    BuildId: 0,
    LeftTime: 0,
    CurBuildCostTime: 0,
    State: 0,
    LeftFreeTimeStamp: 0,
    LeftFreeTimeStamp2: 0,
    TecLeftTime: 0,
    Coin4: false,
    Player: playerRecord(player, time),
    BossLeftTime: 0,
    BossEndTime: 0,
    BossState: 1,
    BuildCost: 100,
    MainTaskFlash: false,
    IsMC: false,
    IsMCGet: false,
    MCEndTimeStamp: 0,
    TimeStamp: time,
    FlowerPlayItems: [],
    IsVipSignIn: 1,
    VipSignIn: 1,
  }),
};
