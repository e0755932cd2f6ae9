import type { GoodsEntry } from '../../src/core/records';
import type { BountyMission, BountyMissions, BountyTask } from '../../src/legion/older/records';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { bountyTasks } from '../tables/MissionData';
import { give, pay, together } from './goods';
import { legionOf } from './memberships';
import { findNeighbour } from './neighbours';
import { findPerson } from './people';
import { playerRecord } from './person';

/*
 * The bounty missions of the older association. Two tasks each: one waits for the player, for the other one a member of
 * his legion comes after a while. A reward waits when both are done.
 */

declare module '../state' {
  interface Player {
    bounties: {
      missions: Mission[];
      /** How often the player has asked for others, on `day`. */
      refreshed: number;
      day: number;
    };
  }
}

interface Mission {
  id: number;
  tasks: Task[];
}

interface Task {
  /** Row of `MissionData`. */
  row: number;
  /** The deeds of its kind that the player had done when he took it on; null as long as he has not. */
  before: number | null;
  /** The neighbour who takes it on unless the player does, and when; 0 for nobody. */
  helper: number;
  comes: number;
}

export const newPlayer = (): Pick<Player, 'bounties'> => ({
  bounties: { missions: [], refreshed: 0, day: 0 },
});

const offered = 3;
const price = 10;
const rewardWaits = 4;
const hour = 3600;
const minute = 60;

export const game: GameHandlers = {
  /** Others in place of those that the player has not begun. Each time costs more on the same day. */
  2158: (call) => {
    const { player } = call;
    const { bounties } = player;
    const kept = missionsOf(call).filter((mission) => isBegun(mission) || isDone(call, mission));
    if (kept.length === offered) throw new Refusal('先完成手上的任务');
    pay(player, { Money: costOf(player) });
    bounties.refreshed += 1;
    bounties.missions = bounties.missions.map((mission) =>
      kept.includes(mission) ? mission : newMission(call),
    );
    return missionList(call);
  },

  /** Claims the reward of the mission `Id`. */
  2160: (call) => {
    const { state, player, time } = call;
    const mission = demandMission(call);
    if (!isDone(call, mission)) throw new Refusal('任务还没有完成');
    const getGoods = rewardOf(mission);
    replace(call, mission);
    give(state, player, getGoods);
    return { getGoods, player: playerRecord(player, time) };
  },

  /** The player gives up what he has taken on of the mission `Id`. */
  2161: (call) => {
    const mission = demandMission(call);
    if (!canDrop(call, mission)) throw new Refusal('没有这个任务');
    for (const task of mission.tasks) {
      if (task.before !== null) Object.assign(task, { before: null, comes: call.time + 10 * minute });
    }
    return missionList(call);
  },
};

/** A new day makes others cheap again. */
export function letTimePass({ bounties, person }: Player): void {
  if (bounties.day !== person.day) Object.assign(bounties, { day: person.day, refreshed: 0 });
}

export function missionList(call: PlayerCall): BountyMissions {
  const Items = missionsOf(call).map(
    (mission): BountyMission => ({
      Id: mission.id,
      IsDelete: canDrop(call, mission),
      State: isDone(call, mission) ? rewardWaits : 1,
      GroupTaskItems: mission.tasks.map((task) => taskRecord(call, task)),
    }),
  );
  return { Items, Cost: costOf(call.player) };
}

/** The player takes on the task `TaskId` of the mission `Id`. */
export function takeTask(call: PlayerCall): BountyMissions {
  const { fields, player } = call;
  const task = demandMission(call).tasks.find(({ row }) => row === fields.number('TaskId'));
  if (!task) throw new Refusal('没有这个任务');
  if (takerOf(call, task)) throw new Refusal('这个任务已经有人接了');
  task.before = deedsOf(player, task);
  return missionList(call);
}

function demandMission(call: PlayerCall): Mission {
  const mission = missionsOf(call).find(({ id }) => id === call.fields.number('Id'));
  if (!mission) throw new Refusal('没有这个任务');
  return mission;
}

/** Only members have any. */
function missionsOf(call: PlayerCall): Mission[] {
  legionOf(call);
  const { bounties } = call.player;
  while (bounties.missions.length < offered) bounties.missions.push(newMission(call));
  return bounties.missions;
}

function replace(call: PlayerCall, done: Mission): void {
  const { bounties } = call.player;
  bounties.missions = bounties.missions.map((mission) => (mission === done ? newMission(call) : mission));
}

function newMission(call: PlayerCall): Mission {
  const { state, player, time } = call;
  const id = ++state.lastId;
  const open = [...bountyTasks].filter(([, { level }]) => level <= player.person.Level);
  const [mine, other] = open.map(([row]) => row).toSorted((one, two) => fate(id, one) - fate(id, two));
  const helper = helperFor(call, id);
  return {
    id,
    tasks: [
      { row: mine!, before: null, helper: 0, comes: 0 },
      { row: other!, before: null, helper, comes: Math.floor(time + (60 * fate(id, 'comes') - 45) * minute) },
    ],
  };
}

/** One of the neighbours in the player's legion, if there are any. */
function helperFor(call: PlayerCall, mission: number): number {
  const ids = legionOf(call).members.map(({ id }) => id);
  const helpers = ids.filter((id) => findNeighbour(id)?.isGone === false);
  return helpers[Math.floor(fate(mission, 'helper') * helpers.length)] ?? 0;
}

// How far they are

function isBegun({ tasks }: Mission): boolean {
  return tasks.some(({ before }) => before !== null);
}

function isDone(call: PlayerCall, { tasks }: Mission): boolean {
  return tasks.every((task) => progressOf(call, task) === targetOf(task));
}

function canDrop(call: PlayerCall, mission: Mission): boolean {
  return isBegun(mission) && !isDone(call, mission);
}

function takerOf({ player, time }: PlayerCall, { before, helper, comes }: Task): number {
  if (before !== null) return player.id;
  return time >= comes ? helper : 0;
}

function progressOf(call: PlayerCall, task: Task): number {
  const target = targetOf(task);
  if (task.before !== null) return Math.min(target, deedsOf(call.player, task) - task.before);
  if (!takerOf(call, task)) return 0;
  // Helpers take an hour.
  return Math.min(target, Math.floor((target * (call.time - task.comes)) / hour));
}

function targetOf({ row }: Task): number {
  return bountyTasks.get(row)!.target;
}

function deedsOf({ deeds }: Player, { row }: Task): number {
  return deeds.ever[bountyTasks.get(row)!.deed] ?? 0;
}

function taskRecord(call: PlayerCall, task: Task): BountyTask {
  const UserId = takerOf(call, task);
  const { Name = '', Level = 0, HeadId = 0, HeadPic = '' } = findPerson(call, UserId) ?? {};
  return { TaskId: task.row, Process: progressOf(call, task), UserId, Name, Level, HeadId, HeadPic };
}

// What they cost and bring

function costOf({ bounties }: Player): number {
  return price * (bounties.refreshed + 1);
}

function rewardOf({ tasks }: Mission): GoodsEntry[] {
  return together(tasks.flatMap(({ row }): GoodsEntry[] => JSON.parse(table('MissionData')[row]!.jl)));
}
