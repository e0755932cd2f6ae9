/*
 * Checks the shelves of all shops together: offer numbers may not repeat even between shops, and
 * the prices of the general store must add up to the intended daily cost.
 */
import { expect, test } from 'vitest';
import { Currency } from '../src/shops/records';
import { table } from './rows';
import { shops } from './shops';

const all = Object.values(shops).flatMap((shop) => (shop ? [...shop.staples, ...shop.others] : []));

test('shops sell what there is, each offer under its own number', () => {
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length);
  expect(all.filter(({ Id }) => !table('PropsItemsData')[Id])).toEqual([]);
});

test('the general store takes some 50,000 sun a day', () => {
  const { staples, others, places } = shops[2]!;
  const cost = (offers: typeof staples) =>
    offers.reduce(
      (sum, { price, limit, currency }) => sum + (currency === Currency.sun ? price * limit : 0),
      0,
    );
  // Only 5 of the 13 others are there at a time, so they count by their average: 35,000 + 29,700 *
  // 5 / 13 is about 46,400.
  const sun = cost(staples) + (cost(others) * places) / others.length;
  expect(sun).toBeGreaterThan(40_000);
  expect(sun).toBeLessThan(60_000);
});
