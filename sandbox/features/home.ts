import type { BuildingInfo } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { canAskForHelp, freeSeconds } from './buildings';
import { campHasExperience } from './camp';
import { conquerorOf } from './conqueror';
import type { Viewer } from './neighbours';
import { playerRecord } from './person';
import { hasStoryNews } from './tasks';
import { vipDays } from './vip';
import { visitors } from './visitors';
import { bossHours } from './world-boss';

export const game: GameHandlers = {
  2001: (call) => home(call),

  /** The player has seen that the building `CityId` is open. */
  2259: ({ fields, player }) => {
    const seen = fields.number('CityId');
    const { person } = player;
    person.CityGuideItems = person.CityGuideItems.filter((building) => building !== seen);
    return null;
  },
};

/** The town as its player sees it. */
export function home(viewer: Viewer): BuildingInfo {
  const { player, time } = viewer;
  const { buildings, construction } = player.town;
  const { running } = player.research;
  const free = freeSeconds(player);
  return {
    Items: buildings,
    Stage: 1,
    BuildId: construction?.building ?? 0,
    LeftTime: construction ? construction.end - time : 0,
    CurBuildCostTime: construction?.seconds ?? 0,
    State: canAskForHelp(player, time) ? 1 : 0,
    LeftFreeTimeStamp: construction ? construction.end - free : 0,
    LeftFreeTimeStamp2: running ? running.end - free : 0,
    TecLeftTime: running?.end ?? 0,
    SlaveOwner: conquerorOf(viewer),
    Coin4: campHasExperience(player, time),
    Player: playerRecord(player, time),
    ...bossHours(viewer),
    BuildCost: 100,
    MainTaskFlash: hasStoryNews(player),
    ...visitors(player, time),
    TimeStamp: time,
    ...vipDays(player),
  };
}
