import { Currency } from '../src/shops/records';
import type { Goods, Words } from './tables/write';

/** A pack for a little money, to be had so many times a week. */
export interface SmallPack {
  id: number;
  name: Words;
  /** In yuan. */
  price: number;
  limit: number;
  goods: Goods;
}

/** A bargain, once in the days that it is on sale. */
export interface Bargain {
  id: number;
  name: Words;
  /** 1 growth, 2 monsters, 3 speeding up, 4 anything. */
  kind: 1 | 2 | 3 | 4;
  /** From the start of the first weekday until that of the other; 0 is Monday. */
  days: readonly [from: number, to: number];
  price: number;
  currency: typeof Currency.realMoney | typeof Currency.diamonds | typeof Currency.coupons;
  /** What is charged of the full price, in percent. */
  rate: number;
  goods: Goods;
}

/** Both are also the stores' numbers for them. */
// biome-ignore format: one pack a line reads like a table
export const smallPacks: readonly SmallPack[] = [
  { id: 7001, name: ['口粮小包', '口糧小包', 'Snack pack'], price: 1, limit: 1, goods: { 10004: 3000, 20402: 1 } },
  { id: 7002, name: ['孵化小包', '孵化小包', 'Hatching pack'], price: 6, limit: 2, goods: { 10006: 2, 10004: 5000 } },
  { id: 7003, name: ['基因小包', '基因小包', 'Gene pack'], price: 12, limit: 2, goods: { 10023: 30, 20102: 5 } },
  { id: 7004, name: ['核能小包', '核能小包', 'Nuclear pack'], price: 30, limit: 1, goods: { 10007: 2, 10001: 300, 20504: 1 } },
  { id: 7005, name: ['传说大包', '傳說大包', 'Legend pack'], price: 68, limit: 1, goods: { 10025: 1, 10001: 680, 10006: 5 } },
];

const { realMoney, diamonds, coupons } = Currency;

// biome-ignore format: one pack a line reads like a table
export const bargains: readonly Bargain[] = [
  { id: 9001, name: ['勤学礼包', '勤學禮包', 'Study pack'], kind: 1, days: [0, 7], price: 120, currency: diamonds, rate: 60, goods: { 20102: 5, 10004: 5000 } },
  { id: 9002, name: ['进化礼包', '進化禮包', 'Evolution'], kind: 1, days: [3, 7], price: 240, currency: coupons, rate: 80, goods: { 10023: 50, 20103: 2 } },
  { id: 9003, name: ['孵化礼包', '孵化禮包', 'Hatchery'], kind: 2, days: [0, 3], price: 400, currency: diamonds, rate: 80, goods: { 10006: 5 } },
  { id: 9004, name: ['核能礼包', '核能禮包', 'Nuclear eggs'], kind: 2, days: [3, 7], price: 462, currency: diamonds, rate: 70, goods: { 10007: 2, 10006: 1 } },
  { id: 9005, name: ['传说礼包', '傳說禮包', 'Legends'], kind: 2, days: [0, 7], price: 30, currency: realMoney, rate: 30, goods: { 10025: 1, 10006: 3 } },
  { id: 9006, name: ['沙漏礼包', '沙漏禮包', 'Hourglasses'], kind: 3, days: [0, 7], price: 120, currency: diamonds, rate: 50, goods: { 20403: 3, 20413: 3 } },
  { id: 9007, name: ['周末工程', '週末工程', 'Weekend works'], kind: 3, days: [4, 7], price: 280, currency: coupons, rate: 50, goods: { 20405: 1, 20415: 1 } },
  { id: 9008, name: ['建材礼包', '建材禮包', 'Materials'], kind: 4, days: [0, 5], price: 90, currency: diamonds, rate: 90, goods: { 10014: 5000, 10015: 5000 } },
  { id: 9009, name: ['豪华礼包', '豪華禮包', 'Grand pack'], kind: 4, days: [0, 7], price: 68, currency: realMoney, rate: 80, goods: { 20505: 1, 10004: 20000 } },
];

/** Those that most players buy. */
export const bestSellers = [9005, 9003, 9004, 9001, 9007];
