import { store } from '#engine';

/**
 * Orders that a store has taken money for, and the game server has not spoken of yet. The device keeps them for each
 * player, since the app may close before it does.
 */
export const paidOrders = {
  of: (player: number): string[] => store.get(keyOf(player))?.split('\n') ?? [],

  add(player: number, order: string): void {
    keep(player, [...new Set([...paidOrders.of(player), order])]);
  },

  remove(player: number, order: string): void {
    keep(
      player,
      paidOrders.of(player).filter((other) => other !== order),
    );
  },
};

function keep(player: number, orders: string[]): void {
  if (orders.length > 0) store.set(keyOf(player), orders.join('\n'));
  else store.remove(keyOf(player));
}

function keyOf(player: number): string {
  return `paidOrders${player}`;
}
