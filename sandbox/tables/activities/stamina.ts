import { Activity } from '../../../src/activities/records';
import type { ActivityPlan } from '../activities';
import type { Goods } from '../write';

/** The group of chests that open for everybody. */
const chests = 11001;

/** By the stamina that the whole server has spent. */
const goods: Record<number, Goods> = {
  6000: { 10004: 2000, 20101: 2 },
  18000: { 10014: 2000, 10015: 2000 },
  30000: { 10001: 30, 20402: 2 },
  42000: { 10004: 6000, 10023: 10 },
  54000: { 10001: 60, 10006: 1, 20103: 1 },
};

export const activity: ActivityPlan = {
  id: Activity.stamina,
  name: ['全服体力大作战', '全服體力大作戰', 'All together'],
  tag: 'plain',
  entries: Object.entries(goods).map(([amount, held]) => ({
    type: chests,
    amount: Number(amount),
    goods: held,
  })),
};
