import type { ChannelOrder, GoodsEntry } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { give } from './goods';

declare module '../state' {
  interface State {
    orders: Order[];
  }
}

export const newState = () => ({ orders: [] });

/** An order of the game server, or a payment that a store has told of. */
export interface Order {
  id: string;
  playerId: number;
  product: string;
}

/**
 * No store stands behind this world, so nobody can say whether money has come: an order counts as paid when
 * the client asks for it.
 */
export const game: GameHandlers = {
  1040: (call) => placeOrder(call),
  1041: (call) => confirmOrder(call),
  1050: (call) => ({ ...placeOrder(call), ProductId: call.fields.text('ProductId') }),
  1051: (call) => confirmOrder(call),

  /** A receipt of the App Store. Only the store can read what it was for. */
  1014: ({ fields }) => {
    if (!fields.text('OrderInfo', 20000)) throw new Refusal('支付凭证无效');
    return null;
  },

  /** A payment in the Huawei store. Its goods are given once, however often the client tells of it. */
  2243: ({ fields, state, player }) => {
    const OrderId = fields.text('OrderId');
    const product = table('BuyMoneyData')[fields.number('GoodsId')];
    if (!OrderId || !product) throw new Refusal('订单不存在');
    if (state.orders.some((order) => order.id === OrderId)) return { OrderId, getGoods: [] };

    const getGoods: GoodsEntry[] = product.content ? JSON.parse(product.content) : [];
    state.orders.push({ id: OrderId, playerId: player.id, product: String(product.Id) });
    give(state, player, getGoods);
    return { OrderId, getGoods };
  },
};

function placeOrder({ fields, state, player }: PlayerCall): ChannelOrder {
  const product = fields.text('ProductId');
  if (!/^\w+$/.test(product)) throw new Refusal('商品不存在');
  const order = { id: `V${++state.lastId}`, playerId: player.id, product };
  state.orders.push(order);
  return { OrderId: order.id, Url: '', Num: '1', Detail: product, Value: '6' };
}

function confirmOrder({ fields, state, player }: PlayerCall): string {
  const id = fields.text('OrderNo');
  return state.orders.some((order) => order.id === id && order.playerId === player.id) ? '1' : '0';
}
