/*
 * Sells two sorts of packs through the activity lists: small packs with a limit of purchases, and
 * bargains that can be had once and only on certain weekdays. Both count purchases in one record
 * per player, keyed by pack id, which starts afresh with each new week. Packs for real money are
 * offered through `products` and counted by `onPaid` once a payment is settled; bargains in a game
 * currency are checked, paid for and counted in `claim`.
 */
import { Activity, type LimitedPack } from '../../src/activities/records';
import { Currency } from '../../src/shops/records';
import { weekday, weekOf } from '../dates';
import type { PlayerCall } from '../handlers';
import { type Bargain, bargains, bestSellers, type SmallPack, smallPacks } from '../packs';
import { Refusal } from '../protocol';
import { purses } from '../shops';
import type { Player } from '../state';
import { goodsList } from '../tables/write';
import type { ActivityOffer } from './activities';
import { pay } from './goods';
import { nextDay } from './person';
import type { Product } from './purchases';

declare module '../state' {
  interface Player {
    packs: {
      week: number;
      /** How often the player has bought each of them in this week. */
      bought: Record<number, number>;
    };
  }
}

export const newPlayer = () => ({ packs: { week: 0, bought: {} } });

/**
 * The week comes from `person.day`, so the counts are cleared only after that day has been moved
 * on.
 */
export function letTimePass({ packs, person }: Player): void {
  const week = weekOf(person.day);
  if (packs.week !== week) Object.assign(packs, { week, bought: {} });
}

export const activities: ActivityOffer[] = [
  {
    id: Activity.smallPacks,
    list: 'centre',
    entries: ({ player }) =>
      smallPacks.map((pack) => ({
        Id: pack.id,
        State: countOf(player, pack),
        IsBuy: Number(isSoldOut(player, pack)),
        Price: pack.price,
        GoodsId: pack.id,
      })),
    waits: () => false,
    claim: refuse,
  },
  {
    id: Activity.limitedPacks,
    list: 'centre',
    entries: () => [],
    more: (call) => ({
      Act8Item: {
        Items: bargains.filter((pack) => isOnSale(call.player, pack)).map((pack) => limitedPack(call, pack)),
        HotItems: bestSellers,
      },
    }),
    waits: () => false,
    // Nothing changes before the checks have passed, and the purchase is noted after `pay`, so a
    // payment that throws uses up no purchase.
    claim: ({ player }, id) => {
      const pack = bargains.find((one) => one.id === id);
      if (!pack || pack.currency === Currency.realMoney) return refuse();
      if (!isOnSale(player, pack) || countOf(player, pack) > 0) throw new Refusal('商品已经无法购买');
      pay(player, { [purses[pack.currency]]: pack.price });
      note(player, pack);
      return goodsList(pack.goods);
    },
  },
];

/** Those that are paid for with real money. */
export function products({ player }: PlayerCall): Product[] {
  const paid = bargains.filter(({ currency }) => currency === Currency.realMoney);
  const product = (pack: SmallPack | Bargain, isOnSale: boolean): Product => ({
    id: pack.id,
    price: pack.price,
    isOnSale,
    goods: goodsList(pack.goods),
    onPaid: () => note(player, pack),
  });
  return [
    ...smallPacks.map((pack) => product(pack, !isSoldOut(player, pack))),
    ...paid.map((pack) => product(pack, isOnSale(player, pack) && countOf(player, pack) === 0)),
  ];
}

function limitedPack({ player, time }: PlayerCall, pack: Bargain): LimitedPack {
  // The last day is exclusive. With days [1, 4] on weekday 3, one day is left and the offer ends
  // at `nextDay`; on weekday 2 it ends 86400 seconds after that.
  const daysLeft = pack.days[1] - weekday(player.person.day);
  return {
    Id: pack.id,
    GiftType: pack.kind,
    Rate: pack.rate,
    Price: pack.price,
    IsBuy: Math.min(1, countOf(player, pack)),
    PriceType: pack.currency,
    GoodsId: pack.id,
    Reward: goodsList(pack.goods),
    LeftTimeStamp: nextDay(time) + (daysLeft - 1) * 86400,
  };
}

/**
 * Days [1, 4] mean weekdays 1, 2 and 3. A range cannot run over the end of the week: with `from`
 * above `to` no day fits.
 */
function isOnSale({ person }: Player, { days: [from, to] }: Bargain): boolean {
  const today = weekday(person.day);
  return today >= from && today < to;
}

function isSoldOut(player: Player, pack: SmallPack): boolean {
  return countOf(player, pack) >= pack.limit;
}

function countOf({ packs }: Player, { id }: { id: number }): number {
  return packs.bought[id] ?? 0;
}

/**
 * Small packs and bargains share these counts, so an id used by both would use up both.
 */
function note(player: Player, pack: { id: number }): void {
  player.packs.bought[pack.id] = countOf(player, pack) + 1;
}

/** What is sold for real money only, nobody can claim. */
function refuse(): never {
  throw new Refusal('商品已经无法购买');
}
