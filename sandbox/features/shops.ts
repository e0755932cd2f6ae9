import type { GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { ShopGoods, ShopListReply } from '../../src/shops/records';
import { Currency, Shop } from '../../src/shops/records';
import { weekOf } from '../dates';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wrongField } from '../protocol';
import { allRows } from '../rows';
import { couponsForYuan, type Offer, purses, shops } from '../shops';
import type { Player } from '../state';
import { currentTile, visit } from './board';
import { countOf, give, pay } from './goods';
import { nextDay, playerRecord } from './person';
import type { Product } from './purchases';

declare module '../state' {
  interface Player {
    shops: {
      day: number;
      /** How often the player has had new goods today, by shop. */
      refreshes: Record<number, number>;
      shelves: Record<number, Shelf>;
      /** Purchases of an offer, and the day, the week or the meeting that they are counted for. */
      bought: Record<number, { period: string; count: number }>;
    };
  }
}

/** What a shop shows until the day or the place is another one, or the player wants to see more. */
interface Shelf {
  period: string;
  goods: { id: number; rate: number }[];
}

export const newPlayer = () => ({ shops: { day: 0, refreshes: {}, shelves: {}, bought: {} } });

const FULL = 100;

/** What the day's bargains cost, in percent. One offer in four is one. */
const bargains = [50, 70, 80, 90];

/** The kind of tile where the stranger stands. */
const strangersTile = 5;

/** The `ResetType` of what is sold without a limit. */
const unlimited = 1;

/** What comes on top of a pack of so many coupons, in percent. */
const bonuses: Partial<Record<number, number>> = { 680: 5, 1280: 10, 3280: 15, 6480: 20 };

export const game: GameHandlers = {
  2231: (call) => shopList(call, call.fields.number('Type')),

  /** The stranger trades on as long as the player stands before him; whoever comes by later does not meet him. */
  2073: (call) => {
    const { board } = call.player;
    visit(call);
    demandStranger(call.player);
    if (!board.done.includes(board.position)) board.done.push(board.position);
    return shopList(call, Shop.mystery);
  },

  2233: (call) => {
    const { fields, player } = call;
    const shop = fields.number('Type');
    const { refresh, shelf } = demandShop(player, shop);
    if (!refresh) throw new Refusal('商品不存在');
    const { refreshes, shelves } = player.shops;
    const count = refreshes[shop] ?? 0;
    if (count >= refresh.free) pay(player, { [purses[refresh.currency]]: refresh.cost });
    refreshes[shop] = count + 1;
    shelves[shop] = stock(player, shop, shelf.period);
    return shopList(call, shop);
  },

  2232: (call) => {
    const { fields, state, player } = call;
    const shop = fields.number('Type');
    const GoodsId = fields.number('GoodsId');
    const count = fields.number('Count');
    if (count === 0) throw wrongField('Count');
    if (shop === Shop.mystery) demandStranger(player);
    const { staples, others } = demandShop(player, shop);
    const goods = goodsOf(player, shop).find((one) => one.GoodsId === GoodsId);
    const offer = [...staples, ...others].find(({ id }) => id === Math.floor(GoodsId / 1000));
    if (!goods || !offer) throw new Refusal('商品不存在');
    if (shop === Shop.alliance && !player.person.GroupId) throw new Refusal('请先加入兵团');
    if (count > leftOf(player, offer))
      throw new Refusal(offer.isWeekly ? '本周购买次数已用完' : '今日购买次数已用完');
    pay(player, { [purses[offer.currency]]: goods.Price * count });
    const period = periodOf(player, offer);
    player.shops.bought[offer.id] = { period, count: boughtOf(player, offer) + count };
    const getGoods = [{ Id: offer.Id, Count: offer.Count * count }];
    give(state, player, getGoods);
    return { ...shopList(call, shop), getGoods };
  },

  2234: ({ fields, player }) => ({ Num: countOf(player, fields.number('ToolId')), MonsterBagLeft: -1 }),
};

export function letTimePass({ shops: own, person }: Player): void {
  if (own.day !== person.day) Object.assign(own, { day: person.day, refreshes: {} });
}

function shopList({ player, time }: PlayerCall, shop: number): ShopListReply {
  const common = { NextFlashTimeStamp: 0, Player: playerRecord(player, time), getGoods: [] };
  if (shop === Shop.coupons) return { ...common, Items: coupons(), CostType: 0, Cost: 0, FreeCount: 0 };
  const { refresh } = demandShop(player, shop);
  return {
    ...common,
    Items: goodsOf(player, shop),
    CostType: refresh?.currency ?? 0,
    Cost: refresh?.cost ?? 0,
    FreeCount: Math.max(0, (refresh?.free ?? 0) - (player.shops.refreshes[shop] ?? 0)),
    NextFlashTimeStamp: shop === Shop.mystery ? 0 : nextDay(time),
  };
}

/** The packs of coupons, which real money buys. */
function coupons(): ShopGoods[] {
  return allRows('BuyMoneyData').map(({ Id, content }) => {
    const [{ Count }] = JSON.parse(content) as [GoodsEntry];
    return {
      GoodsId: Id,
      Id,
      Count,
      Price: Count / couponsForYuan,
      Currency: Currency.realMoney,
      Rate: FULL,
      MoneyOther: bonuses[Count] ?? 0,
      BuyLimit: -1,
      BuyCount: 0,
      ResetType: unlimited,
    };
  });
}

export function products(): Product[] {
  return coupons().map(({ GoodsId, Price, Count, MoneyOther }) => ({
    id: GoodsId,
    price: Price,
    isOnSale: true,
    goods: [{ Id: ItemId.coupons, Count: Count + Math.ceil((Count * MoneyOther) / 100) }],
  }));
}

function demandStranger(player: Player): void {
  if (currentTile(player)?.type !== strangersTile) throw new Refusal('这里什么也没有');
}

function demandShop(player: Player, shop: number) {
  const sold = shops[shop];
  if (!sold) throw wrongField('Type');
  return { ...sold, shelf: shelfOf(player, shop) };
}

/** What stands on the shelves, filled anew when its time is over. */
function shelfOf(player: Player, shop: number): Shelf {
  const { board, person, shops: own } = player;
  const period =
    shop === Shop.mystery
      ? [person.day, board.copy, board.resets, board.position].join('/')
      : String(person.day);
  const shelf = own.shelves[shop];
  if (shelf?.period === period) return shelf;
  const fresh = stock(player, shop, period);
  own.shelves[shop] = fresh;
  return fresh;
}

/** Other goods than those that stand there, as far as there are any, and none that the player can buy no more. */
function stock(player: Player, shop: number, period: string): Shelf {
  const { staples, others, places } = shops[shop]!;
  const { refreshes, shelves } = player.shops;
  const chance = (what: string, id: number) => fate(what, player.id, period, refreshes[shop] ?? 0, id);
  const known = shelves[shop]?.goods.map(({ id }) => id) ?? [];
  const turn = (offer: Offer) =>
    Number(known.includes(offer.id)) + 2 * Number(leftOf(player, offer) === 0) + chance('place', offer.id);
  const drawn = others.toSorted((one, other) => turn(one) - turn(other)).slice(0, places);
  const rateOf = ({ id }: Offer) => bargains[Math.floor(4 * bargains.length * chance('bargain', id))] ?? FULL;
  return { period, goods: [...staples, ...drawn].map((offer) => ({ id: offer.id, rate: rateOf(offer) })) };
}

function goodsOf(player: Player, shop: number): ShopGoods[] {
  const { shelf, staples, others } = demandShop(player, shop);
  const offers = [...staples, ...others];
  return shelf.goods.flatMap(({ id, rate }) => {
    const offer = offers.find((one) => one.id === id);
    return offer ? [goodsFor(player, offer, rate)] : [];
  });
}

/** The price is part of the number, so that nobody pays another one than he was shown. */
function goodsFor(player: Player, offer: Offer, Rate: number): ShopGoods {
  const { id, Id, Count, price, currency, limit, isWeekly } = offer;
  return {
    GoodsId: 1000 * id + Rate,
    Id,
    Count,
    Price: Math.ceil((price * Rate) / FULL),
    Currency: currency,
    Rate,
    MoneyOther: 0,
    BuyLimit: limit || -1,
    BuyCount: boughtOf(player, offer),
    ResetType: limit === 0 ? unlimited : isWeekly ? 3 : 2,
  };
}

function leftOf(player: Player, offer: Offer): number {
  return offer.limit ? offer.limit - boughtOf(player, offer) : Number.POSITIVE_INFINITY;
}

function boughtOf(player: Player, offer: Offer): number {
  const bought = player.shops.bought[offer.id];
  return bought?.period === periodOf(player, offer) ? bought.count : 0;
}

/** The stranger counts anew wherever he is met. */
function periodOf({ person, shops: own }: Player, { id, isWeekly }: Offer): string {
  if (isWeekly) return `week ${weekOf(person.day)}`;
  const stranger = own.shelves[Shop.mystery];
  return Math.floor(id / 100) === Shop.mystery && stranger ? stranger.period : String(person.day);
}
