import type { ActivityBox } from '../../src/legion/records';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, table } from '../rows';
import type { Player, State } from '../state';
import { legionTasks } from '../tables/BingTuanMissionData';
import type { Counts } from '../task-kinds';
import { deedsIn } from './deeds';
import { neighboursIn } from './legion-help';
import { strengthen } from './legions';
import { type Legion, legionOf } from './memberships';
import { momentsOf } from './neighbours';
import { dayOf, nextDay } from './person';
import { hand } from './tasks';

declare module '../state' {
  interface State {
    /** What the legions have done today, by their ids. */
    legionDays: Record<number, LegionDay>;
  }
  interface Player {
    /** The chests of `day` that he has opened, whatever his legion. */
    legionChests: { day: number; opened: number[] };
  }
}

interface LegionDay {
  day: number;
  /** How often each task was done. */
  counts: Counts;
  /** Up to when the neighbours' share is in it. */
  time: number;
}

export const newState = (): Pick<State, 'legionDays'> => ({ legionDays: {} });

export const newPlayer = (): Pick<Player, 'legionChests'> => ({ legionChests: { day: 0, opened: [] } });

export const game: GameHandlers = {
  2177: (call) => {
    const { counts } = presentDay(call);
    return {
      CurActive: activityOf(counts),
      ActiveMax: Math.max(...allRows('GroupActiveBoxData').map(({ active }) => active)),
      NextTimeStamp: nextDay(call.time),
      Items: legionTasks.map(({ id, deed }) => ({ TaskId: id, Progress: counts[deed] ?? 0 })),
      BoxItems: chestsOf(call.player),
    };
  },

  /** Opens the chest `Id`. */
  2178: (call) => {
    const { counts } = presentDay(call);
    const { opened } = call.player.legionChests;
    const chest = table('GroupActiveBoxData')[call.fields.number('Id')];
    if (!chest) throw new Refusal('没有这个宝箱');
    if (opened.includes(chest.rowid)) throw new Refusal('奖励已经领取过了');
    if (activityOf(counts) < chest.active) throw new Refusal('活跃度还不够');
    opened.push(chest.rowid);
    return { ...hand(call, [chest.jl]), BoxItems: chestsOf(call.player) };
  },
};

export const deeds: DeedCounters = {
  2175: () => ({ donations: 1 }),
};

/** What the player does counts for his legion too. */
export function hear(call: PlayerCall, action: number): void {
  if (!call.player.person.GroupId) return;
  for (const counts of deedsIn(call.fields, action)) add(legionOf(call), presentDay(call), counts);
}

export function letTimePass({ legionChests, person }: Player): void {
  if (legionChests.day !== person.day) Object.assign(legionChests, { day: person.day, opened: [] });
}

function chestsOf({ legionChests }: Player): ActivityBox[] {
  return allRows('GroupActiveBoxData').map(({ rowid }) => ({
    Id: rowid,
    IsReward: legionChests.opened.includes(rowid),
  }));
}

function activityOf(counts: Counts): number {
  return legionTasks.reduce((sum, { deed, activity }) => sum + activity * (counts[deed] ?? 0), 0);
}

/** The day of the player's legion, with all that its neighbours have done up to now. */
function presentDay({ state, player, time }: PlayerCall): LegionDay {
  const legion = legionOf({ state, player });
  const today = dayIn(state, legion, player.person.day);
  const midnight = nextDay(time) - 86400;
  const since = Math.max(today.time, midnight);
  today.time = time;
  for (const { deed, zeal } of legionTasks) {
    if (!zeal) continue;
    const moments = neighboursIn(legion).flatMap((neighbour) =>
      momentsOf(neighbour, deed, since, time, 86400 / zeal),
    );
    add(legion, today, { [deed]: moments.length });
  }
  return today;
}

/** A neighbour has donated, as the player's calendar has it. */
export function countDonation(state: State, { person }: Player, legion: Legion, time: number): void {
  const day = dayOf(time + person.ahead);
  const today = dayIn(state, legion, day);
  if (today.day === day) add(legion, today, { donations: 1 });
}

/** What a legion has done on its latest day; `day` begins that anew if it is later. */
function dayIn({ legionDays }: State, legion: Legion, day: number): LegionDay {
  legionDays[legion.id] ??= { day, counts: {}, time: 0 };
  const latest = legionDays[legion.id]!;
  if (latest.day < day) Object.assign(latest, { day, counts: {} });
  return latest;
}

/** Each task counts up to its target, and makes the legion stronger. */
function add(legion: Legion, { counts }: LegionDay, more: Counts): void {
  for (const { deed, target, experience } of legionTasks) {
    const before = counts[deed] ?? 0;
    const done = Math.min(more[deed] ?? 0, target - before);
    if (done === 0) continue;
    counts[deed] = before + done;
    strengthen(legion, done * experience);
  }
}
