import type { GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { type FundReply, GiftState } from '../../src/welfare/records';
import type { PlayerCall } from '../handlers';
import { allRows, table } from '../rows';
import { growthFund } from '../tables/growthFundData';
import { monsterFund } from '../tables/monsterFundData';
import { daysHere } from './milestones';
import type { Product } from './purchases';
import { type Gifts, giftState } from './welfare-gifts';

declare module '../state' {
  interface Player {
    funds: {
      /** The player's level when he bought the growth fund, and the rows that were paid out. 0: he has not. */
      level: number;
      levels: number[];
      /** The day on which he bought the monster fund, counting those on which he has played. */
      since: number;
      days: number[];
    };
  }
}

export const newPlayer = () => ({ funds: { level: 0, levels: [], since: 0, days: [] } });

/** Who buys the growth fund up to this level gets the second rewards too. */
const early = 35;

const growth: Gifts = {
  tab: 4,
  states: ({ player: { funds, person } }) =>
    allRows('growthFundData').map(({ rowid, value }) => ({
      Id: rowid,
      State: giftState(funds.level > 0 && person.Level >= value, funds.levels.includes(rowid)),
    })),
  take: ({ player: { funds } }, Id) => {
    const { getgoods, getgoods2 } = table('growthFundData')[Id]!;
    funds.levels.push(Id);
    return [...JSON.parse(getgoods), ...(funds.level <= early ? JSON.parse(getgoods2) : [])];
  },
};

const monster: Gifts = {
  tab: 5,
  states: (call) =>
    allRows('monsterFundData').map(({ rowid, value }) => ({
      Id: rowid,
      State: giftState(daysOfFund(call) >= value, call.player.funds.days.includes(rowid)),
    })),
  take: ({ player: { funds } }, Id) => {
    funds.days.push(Id);
    return JSON.parse(table('monsterFundData')[Id]!.getgoods);
  },
};

export const funds: readonly Gifts[] = [growth, monster].map((fund) => ({
  ...fund,
  /** A fund that has paid all out is gone. */
  isOpen: (call) => fund.states(call).some(({ State }) => State !== GiftState.claimed),
}));

export function fundReply(call: PlayerCall, tab: number): FundReply {
  const { funds, person } = call.player;
  if (tab === monster.tab) {
    return {
      Items: monster.states(call),
      IsBuy: funds.since > 0,
      GrowUpFundLv: 0,
      CurCount: Math.min(daysOfFund(call), monsterFund.days),
      MaxCount: monsterFund.days,
    };
  }
  return {
    Items: growth.states(call),
    IsBuy: funds.level > 0,
    GrowUpFundLv: funds.level || person.Level,
    CurCount: funds.levels.reduce((sum, id) => sum + diamondsIn(table('growthFundData')[id]!.getgoods), 0),
    MaxCount: growthFund.diamonds,
  };
}

export function products({ player }: PlayerCall): Product[] {
  const { funds, person } = player;
  return [
    {
      id: growthFund.id,
      price: growthFund.price,
      isOnSale: funds.level === 0,
      goods: [],
      onPaid: () => {
        funds.level = person.Level;
      },
    },
    {
      id: monsterFund.id,
      price: monsterFund.price,
      isOnSale: funds.since === 0,
      goods: [],
      onPaid: () => {
        funds.since = Math.max(1, daysHere(player));
      },
    },
  ];
}

/** The day on which it was bought is the first. */
function daysOfFund({ player }: PlayerCall): number {
  return player.funds.since && daysHere(player) - player.funds.since + 1;
}

function diamondsIn(list: string): number {
  const goods: GoodsEntry[] = JSON.parse(list);
  return goods.find(({ Id }) => Id === ItemId.diamonds)?.Count ?? 0;
}
