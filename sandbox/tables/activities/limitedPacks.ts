/*
 * Gives a name and a tag; without entries, `actKData` gets no rows.
 */
import { Activity } from '../../../src/activities/records';
import type { ActivityPlan } from '../activities';

export const activity: ActivityPlan = {
  id: Activity.limitedPacks,
  name: ['限定礼包', '限定禮包', 'Limited packs'],
  tag: 'plain',
};
