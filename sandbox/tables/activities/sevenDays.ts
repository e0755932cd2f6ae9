/*
 * Pairs each bundle of goods with a day, counted from 1, which stands both in the words and in the
 * amount.
 */
import { Activity } from '../../../src/activities/records';
import { monsterItem } from '../../../src/core/tables/ids';
import type { ActivityPlan } from '../activities';
import { filled, type Goods, type Words } from '../write';

/**
 * The place is the day: the monster in the seventh bundle comes on day 7.
 */
const rewards: readonly Goods[] = [
  { 10004: 5000, 20101: 3, 10024: 20 },
  { 10014: 2000, 10015: 2000, 20402: 2 },
  { 10001: 50, 20501: 1 },
  { 10004: 4000, 20412: 2, 10024: 30 },
  { 10023: 20, 20102: 2 },
  { 10014: 5000, 10015: 5000, 20403: 1 },
  { [monsterItem(10009, 3)]: 1, 10001: 100, 10024: 50 },
];

const words: Words = ['来到部落第{0}天', '來到部落第{0}天', 'Day {0} with your tribe'];

export const activity: ActivityPlan = {
  id: Activity.sevenDays,
  name: ['七日好礼', '七日好禮', 'Seven days'],
  tag: 'beginners',
  entries: rewards.map((goods, at) => ({ words: filled(words, at + 1), amount: at + 1, goods })),
};
