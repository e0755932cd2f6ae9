import type { ChannelOrder, GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { couponsForYuan } from '../shops';
import type { Player, State } from '../state';
import { features } from '.';
import { give } from './goods';
import { sendMail } from './mail';
import { experienceForCoupon, gainVipExperience } from './vip';

declare module '../state' {
  interface State {
    orders: Order[];
  }
  interface Player {
    /** What is paid and waits to be collected, and since when. */
    parcels: { goods: GoodsEntry[]; time: number }[];
    /** What he has paid in all, and on `day`, in yuan, and how often he has bought each product. */
    payments: { ever: number; today: number; day: number; counts: Record<number, number> };
  }
}

export const newState = () => ({ orders: [] });
export const newPlayer = () => ({ parcels: [], payments: { ever: 0, today: 0, day: 0, counts: {} } });

/** An order of the game server, or a payment that a store has told of. */
export interface Order {
  id: string;
  playerId: number;
  product: string;
  /** How often the player had bought the same when he ordered it. */
  earlier?: number;
  isPaid?: boolean;
}

/** Something that real money buys. The features tell theirs: see `products` in `handlers.ts`. */
export interface Product {
  /** The store's number for it. No two products share one, whoever sells them. */
  id: number;
  /** In yuan. */
  price: number;
  /** False when the player cannot buy it, or not any more. */
  isOnSale: boolean;
  /** What waits for him until he collects it. */
  goods: GoodsEntry[];
  /** Runs once for each payment. Cards and funds count from then on, and offers count their purchases. */
  onPaid?(): void;
}

/** Seconds until goods that nobody collects come by mail. */
const collectedWithin = 60;

/**
 * No store stands behind this world, so nobody can say whether money has come: an order counts as paid when
 * the client asks for it.
 */
export const game: GameHandlers = {
  1040: (call) => placeOrder(call, Number(call.fields.text('ProductId'))),
  1041: (call) => confirmOrder(call),
  1050: (call) => {
    const product = Number(call.fields.text('ProductId'));
    return { ...placeOrder(call, product), ProductId: String(product) };
  },
  1051: (call) => confirmOrder(call),

  /** Collects what is paid. */
  2258: ({ state, player }) => {
    const goods = player.parcels.flatMap((parcel) => parcel.goods);
    player.parcels = [];
    give(state, player, goods);
    return goods;
  },

  /** A receipt of the App Store. Only the store can read what it was for. */
  1014: ({ fields }) => {
    if (!fields.text('OrderInfo', 20000)) throw new Refusal('支付凭证无效');
    return null;
  },

  /** A payment in the Huawei store. Its goods are given once, however often the client tells of it. */
  2243: (call) => {
    const { fields, state, player } = call;
    const OrderId = fields.text('OrderId');
    const product = findProduct(call, fields.number('GoodsId'));
    if (!OrderId || !product) throw new Refusal('订单不存在');
    if (state.orders.some((order) => order.id === OrderId)) return { OrderId, getGoods: [] };

    const order = { id: OrderId, playerId: player.id, product: String(product.id) };
    state.orders.push(order);
    const getGoods = settle(call, order);
    give(state, player, getGoods);
    return { OrderId, getGoods };
  },
};

/** Paid goods never get lost, whatever keeps the client from collecting them. */
export function letTimePass(player: Player, time: number, state: State): void {
  const { payments, person } = player;
  if (payments.day !== person.day) Object.assign(payments, { day: person.day, today: 0 });
  const late = player.parcels.filter((parcel) => time - parcel.time > collectedWithin);
  if (late.length === 0) return;
  player.parcels = player.parcels.filter((parcel) => !late.includes(parcel));
  for (const { goods } of late) sendParcel(state, player, time, goods);
}

/** Buys a product as if a store had been paid for it. */
export function buy(call: PlayerCall, product: number): void {
  const { OrderId } = placeOrder(call, product);
  const goods = settle(call, call.state.orders.find(({ id }) => id === OrderId)!);
  if (goods.length > 0) sendParcel(call.state, call.player, call.time, goods);
}

function sendParcel(state: State, player: Player, time: number, goods: GoodsEntry[]): void {
  sendMail(state, player, time, {
    title: ['您购买的商品', '您購買的商品', 'Your purchase'],
    text: [
      '感谢您的支持！请收下您购买的商品。',
      '感謝您的支持！請收下您購買的商品。',
      'Thank you! Here is what you have bought.',
    ],
    goods,
  });
}

/** All that can be paid for. */
export function allProducts(call: PlayerCall): Product[] {
  return features.flatMap((feature) => feature.products?.(call) ?? []);
}

function findProduct(call: PlayerCall, id: number): Product | undefined {
  return allProducts(call).find((product) => product.id === id);
}

function placeOrder(call: PlayerCall, id: number): ChannelOrder {
  const { state, player } = call;
  const product = findProduct(call, id);
  if (!product) throw new Refusal('商品不存在');
  if (!product.isOnSale) throw new Refusal('商品已经无法购买');
  const order = {
    id: `V${++state.lastId}`,
    playerId: player.id,
    product: String(id),
    earlier: player.payments.counts[id] ?? 0,
  };
  state.orders.push(order);
  return { OrderId: order.id, Url: '', Num: '1', Detail: order.product, Value: String(product.price) };
}

function confirmOrder(call: PlayerCall): string {
  const { fields, state, player, time } = call;
  const id = fields.text('OrderNo');
  const order = state.orders.find((one) => one.id === id && one.playerId === player.id);
  if (!order) return '0';
  if (!order.isPaid) {
    const goods = settle(call, order);
    if (goods.length > 0) player.parcels.push({ goods, time });
  }
  return '1';
}

/**
 * The money has come: answers what is to be given for it. What was ordered in time is given in any case; twice the same
 * of what is sold once makes coupons.
 */
function settle(call: PlayerCall, order: Order): GoodsEntry[] {
  order.isPaid = true;
  const product = findProduct(call, Number(order.product));
  if (!product) return [];
  const { id, price, isOnSale, goods, onPaid } = product;
  const { payments } = call.player;
  const isOrdered = order.earlier === (payments.counts[id] ?? 0);
  payments.ever += price;
  payments.today += price;
  payments.counts[id] = (payments.counts[id] ?? 0) + 1;
  gainVipExperience(call, price * couponsForYuan * experienceForCoupon);
  if (!isOnSale && !isOrdered) return [{ Id: ItemId.coupons, Count: price * couponsForYuan }];
  onPaid?.();
  return goods;
}
