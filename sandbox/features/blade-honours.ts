import { EntryState } from '../../src/activities/records';
import type { BladeMilestone } from '../../src/arena/blade/records';
import type { GoodsEntry } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import { numberedRows, table } from '../rows';
import type { Player, State } from '../state';
import { bladeRanking, bladeRecord, placeOf } from './blade-ladder';
import { give, pay } from './goods';
import { legionWith } from './memberships';
import type { Viewer } from './neighbours';
import { adventurerOf } from './people';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    /** What places of the blade arena have brought him: rows of `bladeExchangeData`. */
    bladeHonours: number[];
  }
}

export const newPlayer = (): Pick<Player, 'bladeHonours'> => ({ bladeHonours: [] });

export const game: GameHandlers = {
  2238: (call) => {
    const order = bladeRanking(call);
    return {
      Rank: placeOf(call),
      AdvenId: adventurerOf(call.state, order[0]!),
      Items: order.map((id, index) => {
        const { UserId, Name, AbbName, Level, RivalCE, HeadId, HeadPic } = bladeRecord(call, id);
        const GroupName = legionOf(call, id);
        return { UserId, Name, AbbName, GroupName, Level, CE: RivalCE, Rank: index + 1, HeadId, HeadPic };
      }),
    };
  },

  2240: (call) =>
    call.player.blade.fights.map(({ rival, isWon, places }) => {
      const { Name, Level, RivalCE, HeadId, HeadPic } = bladeRecord(call, rival);
      return { Result: Number(isWon), Rank: places, Name, CE: RivalCE, Level, HeadId, HeadPic };
    }),

  2239: (call) => ({ Rank: placeOf(call), Items: milestonesOf(call.player) }),

  2242: (call) => {
    const { fields, state, player, time } = call;
    const id = fields.number('TaksId');
    const milestone = milestonesOf(player).find(({ TaksId }) => TaksId === id);
    if (milestone?.State === EntryState.claimed) throw new Refusal('奖励已经领取过了');
    if (milestone?.State !== EntryState.claimable) throw new Refusal('还不能领取');
    const { needIcon, content } = table('bladeExchangeData')[id]!;
    const GetGoods: GoodsEntry[] = JSON.parse(content);
    pay(player, { DFCoin: needIcon });
    give(state, player, GetGoods);
    player.bladeHonours.push(id);
    return {
      GetGoods,
      Player: playerRecord(player, time),
      Rank: placeOf(call),
      Items: milestonesOf(player),
    };
  },
};

/** Places to claim for, and some fights to look back on. */
export function equip(_state: State, { blade, person }: Player): void {
  person.DFCoin += 500;
  blade.best = 25;
  blade.fights = [
    { rival: 3, isWon: false, places: -1 },
    { rival: 12, isWon: true, places: 2 },
    { rival: 7, isWon: true, places: 0 },
  ];
}

/** The best place that he has ever had counts. */
function milestonesOf({ blade, bladeHonours }: Player): BladeMilestone[] {
  return numberedRows('bladeExchangeData').map(([TaksId, { needRank }]) => {
    const isReached = blade.best > 0 && blade.best <= needRank;
    const open = isReached ? EntryState.claimable : EntryState.notMet;
    return { TaksId, State: bladeHonours.includes(TaksId) ? EntryState.claimed : open };
  });
}

function legionOf(viewer: Viewer, id: number): string {
  const legion = legionWith(viewer, id);
  return legion ? wordsIn(viewer.language, legion.name) : '';
}
