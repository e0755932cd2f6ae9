import { Activity } from '../../../src/activities/records';
import type { ActivityPlan, EntryPlan } from '../activities';
import { type Goods, range } from '../write';

/** The days of the longest month; each month has so many rows. */
export const longestMonth = 31;

/** What a week brings. */
const week: readonly Goods[] = [
  { 10001: 30, 10006: 1 },
  { 10006: 2 },
  { 10004: 3000, 10006: 1 },
  { 10024: 30 },
  { 10001: 40, 10006: 1 },
  { 10006: 2 },
  { 10001: 80, 10006: 1 },
];

/** Whoever has just begun gets these instead. */
const beginnings: Record<number, Goods> = { 2: { 10025: 1 }, 7: { 10025: 1 } };

/** The days of a week that VIPs are paid for twice, with their level. */
const doubled: Record<number, number> = { 3: 1, 6: 2 };

function entry(month: number, day: number): EntryPlan {
  const weekday = ((day - 1) % week.length) + 1;
  return {
    // The panel takes the number of the month from here.
    words: [`${month}月签到`, `${month}月簽到`, `${month}: sign-in`],
    place: day,
    goods: beginnings[day] ?? week[weekday - 1]!,
    vipLevel: doubled[weekday] ?? 0,
  };
}

export const activity: ActivityPlan = {
  id: Activity.signIn,
  name: ['每日签到', '每日簽到', 'Daily sign-in'],
  tag: 'permanent',
  entries: range(1, 12).flatMap((month) => range(1, longestMonth).map((day) => entry(month, day))),
};
