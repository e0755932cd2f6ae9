/*
 * Plans one entry with goods alone, so its row in `actKData` has empty words and amount 0.
 */
import { Activity } from '../../../src/activities/records';
import { monsterItem } from '../../../src/core/tables/ids';
import type { ActivityPlan } from '../activities';

export const activity: ActivityPlan = {
  id: Activity.firstRecharge,
  name: ['首充礼包', '首儲禮包', 'First gift'],
  tag: 'permanent',
  entries: [{ goods: { [monsterItem(10004, 3)]: 1, 10001: 300, 10004: 50_000, 10025: 1 } }],
};
