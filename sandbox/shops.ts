import { monsterItem } from '../src/core/tables/ids';
import { Currency, Shop } from '../src/shops/records';
import type { Price } from './features/goods';

/** What a shop can have on its shelves. */
export interface Offer {
  id: number;
  Id: number;
  Count: number;
  price: number;
  currency: keyof typeof purses;
  /** How often it can be bought in a day, or in a week; 0 for as often as one likes. */
  limit: number;
  isWeekly: boolean;
}

export interface Assortment {
  /** Always there. */
  staples: readonly Offer[];
  /** Of these as many as there are places. The day decides which, and what is cheaper. */
  others: readonly Offer[];
  places: number;
  /** What other goods cost before the next day, and how often they are free. */
  refresh?: { currency: keyof typeof purses; cost: number; free: number };
}

/** Where the player keeps what he pays with. */
export const purses = {
  [Currency.diamonds]: 'Money',
  [Currency.sun]: 'Coin',
  [Currency.stone]: 'Stone',
  [Currency.wood]: 'Wood',
  [Currency.friendship]: 'FriendlyValue',
  [Currency.allianceCoins]: 'LMCoin',
  [Currency.bladeCoins]: 'DFCoin',
  [Currency.coupons]: 'Ticket',
} as const satisfies Record<number, keyof Price>;

/** What one yuan buys. */
export const couponsForYuan = 10;

const slime = (color: 1 | 2 | 3) => monsterItem(30000 + color, 0);
const fragment = (monster: number) => 800000 + monster;

type Row = [Id: number, Count: number, price: number, limit: number, more?: 'weekly' | keyof typeof purses];

/** The offers of a shop have its number in front. */
function offers(first: number, currency: keyof typeof purses, rows: readonly Row[]): Offer[] {
  return rows.map(([Id, Count, price, limit, more], index) => ({
    id: first + index,
    Id,
    Count,
    price,
    currency: typeof more === 'number' ? more : currency,
    limit,
    isWeekly: more === 'weekly',
  }));
}

/** By their numbers. The coupon shop sells for real money, and stands with the stores. */
// biome-ignore format: one offer a line reads like a table
export const shops: Partial<Record<number, Assortment>> = {
  // The elite mall: packs, time, what is rare, and flowers.
  1: {
    staples: offers(100, Currency.diamonds, [
      [20503, 1, 70, 5],
      [20504, 1, 260, 2],
      [20505, 1, 980, 2, Currency.coupons],
      [20403, 1, 40, 5],
      [20405, 1, 280, 1],
      [20413, 1, 40, 5],
      [10006, 1, 100, 0],
      [10007, 1, 280, 5, 'weekly'],
      [10025, 1, 800, 1, 'weekly'],
      [10023, 20, 120, 5, 'weekly'],
      [514101, 1, 90, 2, 'weekly'],
      [slime(1), 1, 120, 3],
      [20301, 1, 10, 0],
      [20302, 1, 50, 0],
      [20303, 1, 450, 0],
    ]),
    others: [],
    places: 0,
  },
  // The general store. All that it sells in a day costs some 50,000 sun; wood runs short first.
  2: {
    staples: offers(200, Currency.sun, [
      [10014, 2000, 3000, 5],
      [slime(1), 1, 8000, 1],
      [10007, 1, 12000, 1],
    ]),
    others: offers(250, Currency.sun, [
      [10015, 1000, 1500, 2],
      [10015, 1000, 1200, 2, Currency.wood],
      [10014, 1000, 1000, 3, Currency.stone],
      [20101, 5, 1500, 2],
      [20102, 1, 1800, 2],
      [20403, 1, 2400, 1],
      [20413, 1, 2400, 1],
      [20402, 2, 1200, 2],
      [20412, 2, 1200, 2],
      [511101, 1, 2000, 1],
      [slime(2), 1, 3000, 1],
      [slime(3), 1, 3000, 1],
      [10023, 5, 2500, 1],
    ]),
    places: 5,
    refresh: { currency: Currency.diamonds, cost: 20, free: 1 },
  },
  // What friends give each other.
  3: {
    staples: offers(300, Currency.friendship, [
      [10006, 1, 150, 2, 'weekly'],
      [20301, 1, 50, 2],
      [20302, 1, 400, 1, 'weekly'],
    ]),
    others: offers(350, Currency.friendship, [
      [fragment(10001), 2, 100, 2],
      [fragment(10002), 2, 100, 2],
      [fragment(10003), 2, 100, 2],
      [fragment(10005), 2, 100, 2],
      [10014, 1500, 60, 3],
      [10015, 1500, 60, 3],
      [511101, 1, 80, 1],
      [20102, 2, 80, 1],
      [slime(2), 1, 60, 2],
    ]),
    places: 5,
    refresh: { currency: Currency.friendship, cost: 30, free: 1 },
  },
  // What a legion needs: totems grow by offering stones.
  4: {
    staples: offers(400, Currency.allianceCoins, [
      [10023, 10, 100, 3],
      [10014, 3000, 80, 5],
      [99951, 1, 600, 1, 'weekly'],
    ]),
    others: offers(450, Currency.allianceCoins, [
      [512101, 1, 60, 2],
      [513101, 1, 60, 2],
      [99611, 2, 50, 2],
      [99731, 1, 150, 2],
      [99841, 1, 300, 1],
      [20405, 1, 120, 1],
      [20415, 1, 120, 1],
    ]),
    places: 5,
    refresh: { currency: Currency.allianceCoins, cost: 30, free: 1 },
  },
  // The prizes of the blade arena.
  5: {
    staples: offers(500, Currency.bladeCoins, [
      [10023, 10, 100, 3],
      [20103, 1, 150, 2],
      [514101, 1, 600, 1, 'weekly'],
    ]),
    others: offers(550, Currency.bladeCoins, [
      [fragment(10006), 2, 150, 1],
      [fragment(10007), 2, 150, 1],
      [20102, 3, 90, 2],
      [511101, 1, 60, 2],
      [512101, 1, 60, 2],
      [10014, 3000, 80, 3],
      [slime(1), 1, 120, 1],
    ]),
    places: 5,
    refresh: { currency: Currency.bladeCoins, cost: 30, free: 1 },
  },
  // A stranger on the adventure board, with good prices and little time.
  [Shop.mystery]: {
    staples: [],
    others: offers(700, Currency.sun, [
      [10014, 3000, 3000, 1],
      [10015, 3000, 3000, 1],
      [slime(1), 1, 6000, 1],
      [900001, 1, 1500, 1],
      [900003, 2, 1000, 1],
      [20103, 1, 60, 1, Currency.diamonds],
      [10006, 1, 70, 1, Currency.diamonds],
      [10007, 1, 180, 1, Currency.diamonds],
      [10023, 10, 50, 1, Currency.diamonds],
      [21010, 1, 120, 1, Currency.diamonds],
      [20405, 1, 90, 1, Currency.diamonds],
    ]),
    places: 6,
  },
};
