import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { altarNews, expelMonster, feedMonster, monstersToPray, restoreSeat, visitAltar } from './altar';
import { nextDay } from './person';
import { isAtAltar } from './whereabouts';
import { wishOffers } from './wishes';

/** Welfare and funds as somebody finds them who has nothing to claim. At the altar all this means something else. */
export const game: GameHandlers = {
  2081: (call) => (call.fields.has('UserId') ? visitAltar(call) : { Items: [1, 2, 3], RedItems: [] }),

  /** The contest of a new server: nobody is ranked yet. */
  2080: (call) => {
    const { player, time } = call;
    if (isAtAltar(player)) return monstersToPray(call);
    const { NickName, Level, HeadId, HeadPic } = player.person;
    return {
      Id: 1,
      Rank: 21,
      Rank1: { NickName, Level, HeadId, HeadPic },
      State: 0,
      EndTimeStamp: nextDay(time),
    };
  },

  /** Gifts for the time spent online. */
  2083: (call) =>
    call.fields.has('Id')
      ? expelMonster(call)
      : { OnlineTimes: 0, ReceiveItems: [], NextTimeStamp: 0, Index: 0 },

  /** Cards on offer. */
  2084: (call) => (isAtAltar(call.player) ? altarNews(call) : []),

  2085: (call) => (call.fields.has('SeatId') ? restoreSeat(call) : { Items: [4, 5], RedItems: [] }),
  2086: (call) =>
    call.fields.has('Id')
      ? { Items: [], IsBuy: false, GrowUpFundLv: 1, CurCount: 0, MaxCount: 0 }
      : { UserWishItems: wishOffers(call) },

  2082: (call) => {
    if (call.fields.has('SeatId')) return feedMonster(call);
    throw new Refusal('没有可以领取的奖励');
  },
};
