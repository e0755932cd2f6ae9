import { clock, log, store } from '#engine';

/** How the app's classes say that a payment stands. */
export const payStatus = { Success: '0', Fail: '1', Checking: '2' } as const;

/** An order that a store was given. */
export interface Order {
  id: string;
  player: number;
  /** In milliseconds. */
  time: number;
  /** What the store has said last: a `payStatus`, or nothing yet. */
  status: string;
  /** The money is gone, or may be, and the game server has not said yet whether it knows of that. */
  isDue: boolean;
}

const KEY = 'storeOrders';
const DAY = 86_400_000;
const MONTH = 30 * DAY;

/**
 * What the stores were given in the last month, and all that is due. The device keeps it: a store may check a payment for
 * hours, and the app may have closed before it tells how that went, or before the game server does.
 */
export const orders = {
  /** To be called before the store gets it. */
  note(id: string, player: number): void {
    const time = clock.now();
    const others = read().filter((order) => order.id !== id && (order.isDue || time - order.time < MONTH));
    write([...others, { id, player, time, status: '', isDue: false }]);
  },

  /**
   * Notes what a store says, and tells of which order: without a number, as some report failures, or with one of the
   * store's own, it is the payment that waits. Nothing when the store has had its last word about it before.
   */
  hear(number: string, status: string): Order | undefined {
    const all = read();
    // Some report a failure twice. That tells nothing of an earlier payment, which is being checked.
    const isMeant = (one: Order): boolean =>
      !isDecided(one) && isRecent(one) && (one.status === '' || status !== payStatus.Fail);
    const order = all.find(({ id }) => id === number) ?? all.findLast(isMeant);
    if (!order || isDecided(order)) return undefined;
    order.status = status;
    write(all);
    return order;
  },

  setDue(id: string, isDue: boolean): void {
    write(read().map((order) => (order.id === id ? { ...order, isDue } : order)));
  },

  dueOf(player: number): string[] {
    return read().flatMap((order) => (order.isDue && order.player === player ? order.id : []));
  },

  /** Whether the player may still get something for what he has paid. */
  areOpen(player: number): boolean {
    return read().some((order) => order.player === player && isRecent(order) && isOpen(order));
  },
};

function isOpen(order: Order): boolean {
  return !isDecided(order) || (order.isDue && order.status === payStatus.Success);
}

function isDecided({ status }: Order): boolean {
  return status === payStatus.Success || status === payStatus.Fail;
}

/** After a day nobody waits for a store any more, nor for the game server. */
function isRecent({ time }: Order): boolean {
  return Math.abs(clock.now() - time) < DAY;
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
