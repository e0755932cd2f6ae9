import { arena, lookout, radar, relics, shop, trialTower } from './halls';
import { conquered, flyingCamp, furnace, gate, magicCamp, prayerTotem, timeDoor } from './landmarks';
import type { Building } from './parts';
import { dungeon, lumberYard, mainCity, quarry, researchCentre, sunflowers, trainingCamp } from './works';

/** By building type: those that change their looks as they grow. */
export const growing: Readonly<Record<number, (tier: number) => Building>> = {
  1: mainCity,
  4: trainingCamp,
  7: dungeon,
  8: shop,
  10: arena,
  11: radar,
  12: sunflowers,
  13: lumberYard,
  14: quarry,
  15: researchCentre,
  16: trialTower,
  17: lookout,
  18: relics,
};

/** Those of one look, by the name of their file. */
export const lasting: Readonly<Record<string, () => Building>> = {
  LXtuteng: prayerTotem,
  LXchengmen: gate,
  LXmofa: magicCamp,
  LXfeixing: flyingCamp,
  LXdanlu: furnace,
  'timedoor/timedoor': timeDoor,
  zhuchengZhengfu: conquered,
};
