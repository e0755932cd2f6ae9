/*
 * Gives a name and a tag; without entries, `actKData` gets no rows.
 */
import { Activity } from '../../../src/activities/records';
import type { ActivityPlan } from '../activities';

export const activity: ActivityPlan = {
  id: Activity.smallPacks,
  name: ['小额礼包', '小額禮包', 'Little packs'],
  tag: 'plain',
};
