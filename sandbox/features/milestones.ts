import { Activity, EntryState } from '../../src/activities/records';
import type { Player } from '../state';
import { type ActivityOffer, milestones } from './activities';
import { playerRecord } from './person';

/** The paths of chests in the activity centre. */
export const activities: ActivityOffer[] = [
  {
    id: Activity.sevenDays,
    list: 'centre',
    /** It stays until the day after the last chest was opened. */
    isOpen: ({ player }) => {
      const days = sevenDays(player);
      return daysHere(player) <= days.length || days.some(({ State }) => State !== EntryState.claimed);
    },
    entries: ({ player }) => sevenDays(player),
  },
  {
    id: Activity.level,
    list: 'centre',
    entries: ({ player }) => milestones(player, Activity.level, player.person.Level),
  },
  {
    id: Activity.power,
    list: 'centre',
    entries: ({ player, time }) => milestones(player, Activity.power, playerRecord(player, time).CE),
  },
];

function sevenDays(player: Player) {
  return milestones(player, Activity.sevenDays, daysHere(player));
}

/** Days on which the player has come home. */
export function daysHere({ deeds }: Player): number {
  return deeds.ever.visits ?? 0;
}
