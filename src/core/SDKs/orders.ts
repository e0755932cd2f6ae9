import { log, store } from '#engine';
import { get_server_CurTime } from '../CommonData/time';
import { paidOrders } from './paid-orders';

/** How the app's classes say that a payment stands. */
export const payStatus = { Success: '0', Fail: '1', Checking: '2' } as const;

/** An order that a store was given. */
export interface Order {
  id: string;
  player: number;
  /** What he has bought, for whoever looks into his log because it has not come. */
  product: string;
  /** In milliseconds, by the server's clock: the player can set that of the phone. */
  time: number;
  /** What the store has said last: a `payStatus`, or nothing yet. */
  status: string;
}

const KEY = 'storeOrders';
const DAY = 86_400_000;
const MONTH = 30 * DAY;
/** Some stores say nothing when the player turns back. By then he has, or the game server knows what he has paid. */
const SILENCE = 600_000;

/**
 * What the stores were given in the last month. The device keeps it: a store may check a payment for hours, and the app
 * may have closed before it tells how that went.
 */
export const orders = {
  /** To be called before the store gets it. */
  note(id: string, player: number, product: string): void {
    const time = now();
    const others = read().filter((order) => order.id !== id && time - order.time < MONTH);
    write([...others, { id, player, product, time, status: '' }]);
  },

  /**
   * Notes what a store says, and tells of which order: without a number that the game knows, as some report failures, it is
   * the payment that waits, or else the latest of the day. Nothing when the store has had its last word about it before.
   */
  hear(number: string, status: string): Order | undefined {
    const all = read();
    // Some report a failure twice. That tells nothing of an earlier payment, which is being checked.
    const isMeant = (one: Order): boolean =>
      isWaiting(one) && (one.status === '' || status !== payStatus.Fail);
    const order = find(all, number) ?? all.findLast(isMeant) ?? all.findLast(isRecent);
    // Money has the last word: it can come after a failure, too.
    const isNews =
      order && (!isDecided(order) || (order.status === payStatus.Fail && status === payStatus.Success));
    if (!isNews) return undefined;
    order.status = status;
    write(all);
    return order;
  },

  /** The game server has the money: whatever the store says of it later is no news. */
  settle(id: string): void {
    const all = read();
    const order = find(all, id);
    if (!order) return;
    order.status = payStatus.Success;
    write(all);
  },

  /** Those of a player without the store's last word. Whoever pays in the evening may only be back on the next one. */
  undecided: (player: number): string[] =>
    read()
      .filter((order) => order.player === player && !isDecided(order) && now() - order.time < 2 * DAY)
      .map(({ id }) => id),

  /** Whether the store has taken the money, by its own word of the last month. */
  isPaid(id: string): boolean {
    const order = find(read(), id);
    return order?.status === payStatus.Success && now() - order.time < MONTH;
  },

  /** Whether the store has said nothing about it for so long that nobody waits for that any more. */
  isSilent(id: string): boolean {
    const order = find(read(), id);
    return !!order && isSilent(order);
  },

  /** Whether a payment of the player is open: it may still come, and somebody waits for that. */
  areOpen: (player: number): boolean =>
    read().some((order) => order.player === player && (isComing(order) || isUnanswered(order))),
};

function find(list: readonly Order[], id: string): Order | undefined {
  return list.find((order) => order.id === id);
}

function now(): number {
  return 1000 * get_server_CurTime();
}

function isDecided({ status }: Order): boolean {
  return status === payStatus.Success || status === payStatus.Fail;
}

/** After a day nobody waits for a store any more, nor for the game server. */
function isRecent({ time }: Order): boolean {
  return Math.abs(now() - time) < DAY;
}

function isWaiting(order: Order): boolean {
  return !isDecided(order) && isRecent(order);
}

function isSilent({ status, time }: Order): boolean {
  return status === '' && Math.abs(now() - time) >= SILENCE;
}

function isComing(order: Order): boolean {
  return isWaiting(order) && !isSilent(order);
}

/** The game server has not said yet whether it knows that it is paid. */
function isUnanswered(order: Order): boolean {
  const { id, player, status } = order;
  return status === payStatus.Success && isRecent(order) && paidOrders.of(player).includes(id);
}

function read(): Order[] {
  try {
    const list: unknown = JSON.parse(store.get(KEY) ?? '[]');
    return Array.isArray(list) ? list : [];
  } catch (error) {
    log.error('the orders of the stores cannot be read', error);
    return [];
  }
}

function write(list: readonly Order[]): void {
  store.set(KEY, JSON.stringify(list));
}
