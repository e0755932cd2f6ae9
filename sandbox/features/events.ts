import { Activity, type ActListReply } from '../../src/activities/records';
import type { GoodsEntry, RedItems } from '../../src/core/records';
import { dateText } from '../dates';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { neighbours } from '../neighbours';
import { Refusal } from '../protocol';
import { numberedRows, table } from '../rows';
import type { Player, State } from '../state';

import { activityOf } from '../tables/activities';
import { wheels } from '../tables/activities/wheels';
import { type ActivityOffer, type Entry, goodsOf, markClaimed, milestones, stateOf } from './activities';
import { give } from './goods';
import { progressIn } from './progress';

/* The events of the map. They last six days, and begin again after a day of rest. */

declare module '../state' {
  interface Player {
    events: {
      round: number;
      /** The stamina that each wheel has used up in it. */
      used: number[];
      /** The day on which the fate cards were turned over. */
      revealDay: number;
    };
  }
}

export const newPlayer = () => ({ events: { round: 0, used: [0, 0], revealDay: 0 } });

const day = 86400;
const week = 7 * day;
/** The first round has begun on a Friday, at midnight in China. */
const firstRound = 16 * 3600;

function roundAt(time: number): { round: number; start: number; end: number } {
  const round = Math.floor((time - firstRound) / week);
  const start = firstRound + round * week;
  return { round, start, end: start + week - day };
}

function isOn({ time }: { time: number }): boolean {
  return time < roundAt(time).end;
}

/** The first and the last day of a round, in the way of servers with the first second of each. */
function eventDays(time: number): string {
  const { start, end } = roundAt(time);
  return [start, end - day].map((moment) => `${dateText(moment).slice(0, 10)} 0:00:00`).join('- ');
}

/** A new round begins with nothing, and a new day with new cards. */
export function letTimePass(player: Player, time: number): void {
  const { activities, events, stamina, person } = player;
  const { round } = roundAt(time);
  if (events.revealDay !== person.day) forget(player, Activity.fateCards);
  if (events.round === round) return;
  Object.assign(events, { round, used: [0, 0] });
  stamina.spent = 0;
  forget(player, Activity.stamina);
  activities.claimed = activities.claimed.filter((id) => !table('chiJiActData')[id]);
}

function forget({ activities }: Player, activity: number): void {
  activities.claimed = activities.claimed.filter((id) => activityOf(id) !== activity);
}

/** The developers have been busy. */
export function equip(_state: State, { stamina }: Player): void {
  stamina.spent = 700;
}

export const activities: readonly ActivityOffer[] = [
  {
    id: Activity.wheels,
    list: 'events',
    isOpen: isOn,
    entries: () => [],
    more: ({ player: { stamina, events }, time }) => ({
      OpenDay: eventDays(time),
      DishItem: [stamina.spent, ...events.used],
    }),
    waits: ({ player }) => wheels.some((_, index) => spinsLeft(player, index + 1) > 0),
  },
  {
    id: Activity.stamina,
    list: 'events',
    isOpen: isOn,
    entries: (call) => [
      ...ownRewards(call.player),
      ...milestones(call.player, Activity.stamina, staminaOfAll(call)),
    ],
    more: (call) => ({ ChickTotalSp: staminaOfAll(call) }),
    reply: ({ player }) => ({ ChickActSp: player.stamina.spent }),
    claim(call, entry) {
      markClaimed(call, this.entries(call), entry);
      const own = table('chiJiActData')[entry];
      return own ? JSON.parse(own.getGoods) : goodsOf(entry);
    },
  },
  {
    id: Activity.fateCards,
    list: 'events',
    isOpen: isOn,
    entries: ({ player }) => fateTasks(player),
    reply: ({ player }): Partial<ActListReply> => ({ TowerCardState: Number(isRevealed(player)) }),
    waits: ({ player }) => !isRevealed(player) || fateTasks(player).some(({ State }) => State === 2),
    claim(call, entry) {
      if (!isRevealed(call.player)) throw new Refusal('还不能领取');
      markClaimed(call, this.entries(call), entry);
      return JSON.parse(table('mingYunData')[entry]!.getgoods);
    },
  },
];

export const game: GameHandlers = {
  /** Spins the wheel `Id`. */
  2268: (call) => {
    const { fields, state, player, random } = call;
    const ActId = fields.number('Id');
    const wheel = wheels[ActId - 1];
    if (!isOn(call)) throw new Refusal('活动已经结束');
    if (!wheel || spinsLeft(player, ActId) < 1) throw new Refusal('抽奖次数不足，多消耗体力可以获得');
    player.events.used[ActId - 1]! += wheel.stamina;
    let luck = 100 * random();
    const place = wheel.prizes.findIndex(([, , chance]) => {
      luck -= chance;
      return luck < 0;
    });
    const [Id, Count] = wheel.prizes[place]!;
    const GetGoods: GoodsEntry[] = [{ Id, Count }];
    give(state, player, GetGoods);
    return { ActId, Id: place + 1, GetGoods };
  },

  /** Turns the fate cards of the day over. */
  2269: (call) => {
    if (!isOn(call)) throw new Refusal('活动已经结束');
    call.player.events.revealDay = call.player.person.day;
    return null;
  },
};

/** While the events rest, their button does too. */
export function redDots(call: PlayerCall): Partial<RedItems> {
  return { ServerActTime: eventDays(call.time), ...(!isOn(call) && { ServerAct: 2 }) };
}

function spinsLeft({ stamina, events }: Player, wheel: number): number {
  return Math.floor((stamina.spent - events.used[wheel - 1]!) / wheels[wheel - 1]!.stamina);
}

function ownRewards(player: Player): Entry[] {
  return numberedRows('chiJiActData').map(([Id, { needSp }]) => ({
    Id,
    State: stateOf(player, Id, player.stamina.spent >= needSp),
  }));
}

/** What everybody has spent in this round. Each neighbour has a pace of his own. */
function staminaOfAll({ state, time }: PlayerCall): number {
  const { round, start } = roundAt(time);
  const days = (time - start) / day;
  const byPlayers = state.players
    .filter(({ events }) => events.round === round)
    .reduce((sum, { stamina }) => sum + stamina.spent, 0);
  const byNeighbours = neighbours
    .filter(({ isGone }) => !isGone)
    .reduce((sum, { id }) => sum + Math.floor(days * (60 + 200 * fate('stamina', id, round))), 0);
  return byPlayers + byNeighbours;
}

function isRevealed({ events, person }: Player): boolean {
  return events.revealDay === person.day;
}

/** The two of the day. */
function fateTasks(player: Player): Entry[] {
  const rows = numberedRows('mingYunData');
  const half = rows.length / 2;
  return [0, 1].map((card) => {
    const drawn = Math.floor(half * fate('card', player.id, player.person.day, card));
    const [Id, { Count, TaskId }] = rows[card * half + drawn]!;
    const Process = Math.min(Count, progressIn(player, TaskId, player.deeds.today));
    return { Id, Process, State: stateOf(player, Id, Process >= Count) };
  });
}
