import type { GoodsEntry, RedItems } from '../../src/core/records';
import {
  CHAPTER,
  ChapterStage,
  type ChapterState,
  type ChestReply,
  type ChestRow,
  type StoryTaskRow,
  TaskClass,
  type TaskEntry,
  type TaskRewardReply,
  type TaskRow,
} from '../../src/tasks/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, numberedRows, table } from '../rows';
import type { Player } from '../state';
import { give, together } from './goods';
import { playerRecord } from './person';
import { progressIn } from './progress';

declare module '../state' {
  interface Player {
    tasks: Tasks;
  }
}

interface Tasks {
  /** The achievements, story tasks and chapters whose rewards were taken. */
  claimed: number[];
  /** The missions and chests of `day`. */
  claimedToday: number[];
  day: number;
  /** What the player was told last about the story. */
  told: string;
}

export const newPlayer = (): { tasks: Tasks } => ({
  tasks: { claimed: [], claimedToday: [], day: 0, told: '' },
});

/** A task with its row. */
interface Task extends TaskEntry {
  row: TaskRow;
}

export const game: GameHandlers = {
  /** The tasks, with those of the chapter `TaskId` of the story or else of the current one. */
  2050: ({ fields, player, time }) => {
    const asked = fields.number('TaskId', 0);
    const isChapter = table('JuqingMissionData')[asked]?.typeid === CHAPTER;
    return taskList(player, time, isChapter ? asked : currentChapter(player));
  },

  /** Takes the reward of the task `Id`. That of a chapter comes with all that its tasks still have to give. */
  2051: (call) => {
    const { player, fields, time } = call;
    const chapter = currentChapter(player);
    const tasks = allTasks(player, chapter);
    const task = tasks.find(({ TaskId }) => TaskId === fields.number('Id'));
    if (!task) throw new Refusal('没有这个任务');
    if (task.IsReward) throw new Refusal('奖励已经领取过了');
    if (!isDone(task)) throw new Refusal('任务还没有完成');
    const paid = task.TaskId === chapter ? storyTasks(player, chapter).filter(isClaimable) : [task];
    const list = task.TaskClass === TaskClass.daily ? player.tasks.claimedToday : player.tasks.claimed;
    list.push(...paid.map(({ TaskId }) => TaskId));
    const gains = hand(
      call,
      paid.map(({ row }) => row.jl),
    );
    return { ...taskList(player, time, chapter), ...gains };
  },

  2096: ({ player }) => {
    const state = chapterState(player);
    player.tasks.told = JSON.stringify(state);
    return state;
  },

  /** Opens the chest `Id` of the day. */
  2248: (call) => {
    const { fields, player } = call;
    const chest = table('taskHybxData')[fields.number('Id')];
    if (!chest) throw new Refusal('没有这个宝箱');
    const { claimedToday } = player.tasks;
    if (claimedToday.includes(chest.rowid)) throw new Refusal('奖励已经领取过了');
    if (activityOf(player) < chest.hyd) throw new Refusal('活跃度还不够');
    claimedToday.push(chest.rowid);
    return hand(call, [chest.items]);
  },
};

/** Missions and chests come back with the day. */
export function letTimePass({ tasks, person }: Player): void {
  if (tasks.day !== person.day) Object.assign(tasks, { day: person.day, claimedToday: [] });
}

/** Whether the player knows how the story stands. */
export function hasStoryNews(player: Player): boolean {
  return JSON.stringify(chapterState(player)) !== player.tasks.told;
}

/** The rewards that wait behind the buttons of the menu. */
export function redDots({ player }: PlayerCall): Pick<RedItems, 'IsHasNewMainTask' | 'IsHasNewDailyTask'> {
  const isWaiting = ({ rowid, hyd }: ChestRow) =>
    activityOf(player) >= hyd && !player.tasks.claimedToday.includes(rowid);
  return {
    IsHasNewMainTask: achievements(player).some(isClaimable),
    IsHasNewDailyTask: missions(player).some(isClaimable) || allRows('taskHybxData').some(isWaiting),
  };
}

function taskList(player: Player, time: number, chapter: number): TaskRewardReply {
  const chests = table('taskHybxData');
  return {
    Items: allTasks(player, chapter).map(({ row, ...entry }) => entry),
    Player: playerRecord(player, time),
    getGoods: [],
    IsLvUp: false,
    Active: activityOf(player),
    ActiveItems: player.tasks.claimedToday.filter((id) => chests[id]),
  };
}

function allTasks(player: Player, chapter: number): Task[] {
  return [...achievements(player), ...missions(player), ...storyTasks(player, chapter)];
}

/** Of each chain the first stage whose reward was not taken, or else the last one. */
function achievements(player: Player): Task[] {
  const { claimed } = player.tasks;
  const rows = numberedRows('ChengjiuMissionData');
  const current = rows.filter(([id, { nextid }], at) => {
    const [before, last] = rows[at - 1] ?? [];
    const isReached = !before || last?.nextid === 0 || claimed.includes(before);
    return isReached && (nextid === 0 || !claimed.includes(id));
  });
  return current.map(([id, row]) => {
    const Progress = progressIn(player, row.typeid, player.deeds.ever);
    return { TaskId: id, TaskClass: TaskClass.achievement, Progress, IsReward: claimed.includes(id), row };
  });
}

function missions(player: Player): Task[] {
  const open = numberedRows('MeiRiMissionData').filter(([, { openlev }]) => openlev <= player.person.Level);
  return open.map(([id, row]) => {
    const Progress = progressIn(player, row.typeid, player.deeds.today);
    const IsReward = player.tasks.claimedToday.includes(id);
    return { TaskId: id, TaskClass: TaskClass.daily, Progress, IsReward, row };
  });
}

function activityOf(player: Player): number {
  const claimed = numberedRows('MeiRiMissionData').filter(([id]) => player.tasks.claimedToday.includes(id));
  return claimed.reduce((sum, [, { active }]) => sum + active, 0);
}

// The story

/** The first chapter whose reward was not taken, or else the last one. */
function currentChapter({ tasks }: Player): number {
  const entries = numberedRows('JuqingMissionData').filter(([, { typeid }]) => typeid === CHAPTER);
  const ids = entries.map(([id]) => id);
  return ids.find((id) => !tasks.claimed.includes(id)) ?? ids.at(-1)!;
}

/** Whether a task of the present chapter still has something to give. */
export function hasStoryReward(player: Player): boolean {
  const [, ...tasks] = storyTasks(player, currentChapter(player));
  return tasks.some(isClaimable);
}

function chapterState(player: Player): ChapterState {
  const Section = currentChapter(player);
  const [chapter, ...tasks] = storyTasks(player, Section);
  const Process = tasks.filter(isDone).length;
  const isLocked = player.person.Level < table('JuqingMissionData')[Section]!.openlv;
  const isWhole = Process === tasks.length;
  return {
    Section,
    State: isLocked ? ChapterStage.locked : isWhole ? ChapterStage.done : ChapterStage.running,
    Process,
    ProcessValue: tasks.length,
    RewardRed: [chapter!, ...tasks].some(isClaimable),
  };
}

/** The chapter itself, which is done when its tasks are, and then these: rewards first, and last what was claimed. */
function storyTasks(player: Player, chapter: number): Task[] {
  const { claimed } = player.tasks;
  const entry = table('JuqingMissionData')[chapter]!;
  const isOpen = player.person.Level >= entry.openlv;
  const task = (TaskId: number, row: StoryTaskRow, Progress: number): Task => {
    return { TaskId, TaskClass: TaskClass.story, Progress, IsReward: claimed.includes(TaskId), row };
  };
  const rows = numberedRows('JuqingMissionData').filter(
    ([id, row]) => row.capid === entry.capid && id !== chapter,
  );
  const tasks = rows.map(([id, row]) =>
    task(id, row, isOpen ? progressIn(player, row.typeid, player.deeds.ever) : 0),
  );
  const isWhole = tasks.every(isDone) && !claimed.includes(chapter);
  const rank = (one: Task) => (one.IsReward ? 2 : isDone(one) ? 0 : 1);
  return [task(chapter, entry, Number(isWhole)), ...tasks.sort((one, other) => rank(one) - rank(other))];
}

function isDone({ Progress, row }: Task): boolean {
  return Progress >= row.tot;
}

function isClaimable(task: Task): boolean {
  return isDone(task) && !task.IsReward;
}

/** Gives all that the rewards hold, equal goods in one. */
export function hand({ state, player, time }: PlayerCall, rewards: readonly string[]): ChestReply {
  const level = player.person.Level;
  const getGoods = together(rewards.flatMap((goods): GoodsEntry[] => JSON.parse(goods)));
  give(state, player, getGoods);
  return { getGoods, IsLvUp: player.person.Level > level, Player: playerRecord(player, time) };
}
