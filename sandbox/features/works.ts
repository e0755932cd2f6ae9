import type { Player } from '../state';
import type { Price } from './goods';

/** Something that takes its time: a construction or a research. */
export interface Work {
  /** Seconds in all, and the server time at which it is done. */
  seconds: number;
  end: number;
}

/** A diamond for every minute begun; the free seconds at the end of a work are not waited for. */
export function waitPrice(seconds: number, free: number): number {
  return seconds <= free ? 0 : Math.ceil(seconds / 60);
}

const goodsForDiamond = 60;
const materials = ['Coin', 'Wood', 'Stone'] as const;

/** What it takes to have something at once: the goods that the player has, and diamonds for the rest and the wait. */
export function priceAtOnce({ person }: Player, price: Price, wait: number): Price & { Money: number } {
  const paid: Price = {};
  let missing = 0;
  for (const field of materials) {
    const asked = price[field] ?? 0;
    paid[field] = Math.min(asked, person[field]);
    missing += asked - paid[field];
  }
  return { ...paid, Money: wait + Math.ceil(missing / goodsForDiamond) };
}
