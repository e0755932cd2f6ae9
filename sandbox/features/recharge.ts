import { Activity } from '../../src/activities/records';
import { weekday, weekOf } from '../dates';
import type { PlayerCall } from '../handlers';
import type { Player } from '../state';
import { type ActivityOffer, entryRows, stateOf } from './activities';

declare module '../state' {
  interface Player {
    /** What he has paid on each day of a week, in yuan. */
    recharges: { week: number; days: number[] };
  }
}

export const newPlayer = () => ({ recharges: { week: 0, days: [] } });

/** The gifts come back every week. */
export function letTimePass(player: Player): void {
  const { recharges, activities, person } = player;
  const week = weekOf(person.day);
  if (recharges.week === week) return;
  const gifts = entryRows(Activity.dailyRecharge).map(([id]) => id);
  activities.claimed = activities.claimed.filter((id) => !gifts.includes(id));
  player.recharges = { week, days: [] };
}

export function hear({ player }: PlayerCall): void {
  const { recharges, payments, person } = player;
  if (payments.day === person.day) recharges.days[weekday(person.day)] = payments.today;
}

export const activities: ActivityOffer[] = [
  {
    id: Activity.dailyRecharge,
    list: 'centre',
    entries: ({ player }) =>
      entryRows(Activity.dailyRecharge).map(([Id, { value2 }], day) => ({
        Id,
        State: stateOf(player, Id, (player.recharges.days[day] ?? 0) >= value2),
      })),
    more: ({ player }) => ({ Act6Index: weekday(player.person.day) }),
  },
];
