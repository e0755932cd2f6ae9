import { Activity } from '../../../src/activities/records';
import type { ActivityPlan } from '../activities';

/** What is to be paid on each day of the week, in yuan, and the gift for it. */
const days = [
  [6, 20502],
  [6, 20503],
  [12, 20504],
  [6, 20502],
  [12, 20503],
  [12, 20504],
  [30, 20505],
] as const;

export const activity: ActivityPlan = {
  id: Activity.dailyRecharge,
  name: ['每日充值', '每日儲值', 'Daily top-up'],
  tag: 'plain',
  entries: days.map(([amount, gift]) => ({
    words: [
      '今日充值满额，礼包带回家（元）',
      '今日儲值滿額，禮包帶回家（元）',
      'Top up today and take a gift (¥)',
    ],
    amount,
    goods: { [gift]: 1 },
  })),
};
