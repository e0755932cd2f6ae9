import { type ActEntry, type ActListReply, type CurActItem, EntryState } from '../../src/activities/records';
import type { GoodsEntry, RedItems } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { numberedRows, table } from '../rows';
import type { Player } from '../state';
import { activityOf } from '../tables/activities';
import { features } from '.';
import { give } from './goods';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    activities: {
      /** The entries whose goods were taken. */
      claimed: number[];
    };
  }
}

export const newPlayer = () => ({ activities: { claimed: [] } });

/**
 * An activity, as a file of this folder exports it in its list `activities`. What the tables tell of it stands in
 * `sandbox/tables/activities/`.
 */
export interface ActivityOffer {
  /** One of `Activity`. */
  id: number;
  /** Which of them are listed together: those of the activity centre, those of the events map, or this one alone. */
  list: 'centre' | 'events' | 'alone';
  /** Where it is missing, the activity is always there. */
  isOpen?(call: PlayerCall): boolean;
  /** Its entries with their states. */
  entries(call: PlayerCall): Entry[];
  /** What else its `ActEntry` tells when it is asked for. */
  more?(call: PlayerCall): Partial<ActEntry>;
  /** What else the reply tells when it is asked for. */
  reply?(call: PlayerCall): Partial<ActListReply>;
  /** Whether its red dot shows; where it is missing, it does while an entry can be claimed. */
  waits?(call: PlayerCall): boolean;
  /**
   * Claims an entry and tells what the player gets for it, which is given to him then. Where it is missing, the goods of
   * its row in `actKData` can be taken once.
   */
  claim?(call: PlayerCall, entry: number): GoodsEntry[];
}

export type Entry = Pick<CurActItem, 'Id' | 'State'> & Partial<CurActItem>;

export const game: GameHandlers = {
  2065: (call) => {
    const offers = openOffers(call);
    const Id = call.fields.number('Id', 0);
    // An activity that has just ended is answered with those that it stood among.
    const list = allOffers().find(({ id }) => id === Id)?.list ?? 'centre';
    const listed = offers.filter((offer) => offer.list === list && (list !== 'alone' || offer.id === Id));
    const chosen = Id ? listed.find(({ id }) => id === Id) : (listed.find(waitsAt(call)) ?? listed[0]);
    return listReply(call, listed, chosen);
  },

  /** Without `ActId` the entry tells the activity. */
  2101: (call) => {
    const entry = call.fields.number('Id');
    const id = call.fields.number('ActId', activityOf(entry));
    const offers = openOffers(call);
    const offer = offers.find((candidate) => candidate.id === id);
    if (!offer) throw new Refusal('活动已经结束');
    const getGoods = (offer.claim ?? claimOnce).call(offer, call, entry);
    give(call.state, call.player, getGoods);
    const listed = offers.filter(({ list }) => list === offer.list && (list !== 'alone' || offer.id === id));
    return { ...listReply(call, listed, offer), getGoods };
  },
};

/** What waits in the activity centre and on the events map. The others have dots of their own. */
export function redDots(call: PlayerCall): Partial<RedItems> {
  const waiting = openOffers(call).filter(waitsAt(call));
  return {
    IsNewActTask: waiting.some(({ list }) => list === 'centre'),
    ServerAct: Number(waiting.some(({ list }) => list === 'events')),
  };
}

/** The rows of an activity whose `value2` is the goal, as far as the player has come with them. */
export function milestones(player: Player, activity: number, progress: number): Entry[] {
  return entryRows(activity).map(([Id, { value2 }]) => ({
    Id,
    State: stateOf(player, Id, progress >= value2),
  }));
}

export function entryRows(activity: number) {
  return numberedRows('actKData').filter(([id]) => activityOf(id) === activity);
}

export function stateOf({ activities }: Player, entry: number, isMet: boolean): number {
  if (activities.claimed.includes(entry)) return EntryState.claimed;
  return isMet ? EntryState.claimable : EntryState.notMet;
}

/** Takes an entry as claimed, unless it cannot be claimed now. */
export function markClaimed({ player }: PlayerCall, entries: readonly Entry[], id: number): void {
  const entry = entries.find(({ Id }) => Id === id);
  if (entry?.State === EntryState.claimed) throw new Refusal('奖励已经领取过了');
  if (entry?.State !== EntryState.claimable) throw new Refusal('还不能领取');
  player.activities.claimed.push(id);
}

export function goodsOf(entry: number): GoodsEntry[] {
  return JSON.parse(table('actKData')[entry]!.value3);
}

function claimOnce(this: ActivityOffer, call: PlayerCall, entry: number): GoodsEntry[] {
  markClaimed(call, this.entries(call), entry);
  return goodsOf(entry);
}

function allOffers(): ActivityOffer[] {
  return features.flatMap(({ activities = [] }) => activities).sort((one, other) => one.id - other.id);
}

function openOffers(call: PlayerCall): ActivityOffer[] {
  return allOffers().filter((offer) => offer.isOpen?.(call) ?? true);
}

function waitsAt(call: PlayerCall) {
  return (offer: ActivityOffer): boolean =>
    offer.waits?.(call) ?? offer.entries(call).some(({ State }) => State === EntryState.claimable);
}

function listReply(call: PlayerCall, listed: readonly ActivityOffer[], chosen?: ActivityOffer): ActListReply {
  // Events share a panel, where the player goes from one to the other without another request.
  const isTold = (offer: ActivityOffer): boolean => offer === chosen || offer.list === 'events';
  return {
    Id: chosen?.id ?? 0,
    getGoods: [],
    TowerCardState: 0,
    ChickActSp: 0,
    VIPRewardTaskId: 0,
    VIPRewardState: 0,
    ...Object.assign({}, ...listed.filter(isTold).map((offer) => offer.reply?.(call))),
    Item: listed.map((offer) => ({
      Id: offer.id,
      IsRead: Number(waitsAt(call)(offer)),
      Act6Index: 0,
      ChickTotalSp: 0,
      OpenDay: '',
      DishItem: [],
      CurActItem: isTold(offer) ? offer.entries(call).map(wholeEntry) : [],
      ...(isTold(offer) && offer.more?.(call)),
    })),
    Player: playerRecord(call.player, call.time),
  };
}

function wholeEntry(entry: Entry): CurActItem {
  return { IsBuy: 0, Price: 0, GoodsId: 0, Process: 0, ...entry };
}
