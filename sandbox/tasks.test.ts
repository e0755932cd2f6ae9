import { beforeEach, expect, test } from 'vitest';
import type { BuildingInfo, RedItems } from '../src/core/records';
import {
  ChapterStage,
  type ChapterState,
  type ChestReply,
  type TaskListReply,
  type TaskRewardReply,
} from '../src/tasks/records';
import type { Line } from './line';
import { table } from './rows';
import type { Player } from './state';
import { firstDraw, firstReward } from './tables/NewUserGuidData';
import { TestWorld } from './test-world';

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2024, 4, 1, 2) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
});

const chapter = () => game.ask<ChapterState>(2096);
const storyIn = async (TaskId: number) =>
  (await game.ask<TaskListReply>(2050, { TaskId })).Items.filter(({ TaskClass }) => TaskClass === 3);

test('the tutorial sends nobody for a reward of the story that he has taken already', async () => {
  Object.assign(player.tutorial, { done: false, ...firstReward });
  player.stages.stars[1011] = 3;
  await chapter();
  expect(player.tutorial).toMatchObject(firstReward);
  // The chapter itself comes first.
  const [, task] = await storyIn(100);
  await game.ask(2051, { Id: task!.TaskId });
  await chapter();
  expect(player.tutorial).toMatchObject(firstDraw);
});

test('the story leads from one chapter to the next, and pays for each task once', async () => {
  expect(await chapter()).toEqual({ Section: 100, State: 1, Process: 0, ProcessValue: 6, RewardRed: false });
  expect((await game.ask<BuildingInfo>(2001)).MainTaskFlash).toBe(false);
  expect(await game.refusal(2051, { Id: 101 })).toEqual([1, '任务还没有完成']);
  expect(await game.refusal(2051, { Id: 201 })).toEqual([1, '没有这个任务']);

  for (const Id of [12, 13, 14]) await game.ask(2223, { Id });
  await game.ask(2012);
  await game.ask(2005, { Id: 1 });
  world.now += 60;
  expect((await game.ask<BuildingInfo>(2001)).MainTaskFlash).toBe(true);
  expect(await chapter()).toMatchObject({ State: 1, Process: 2, RewardRed: true });
  // What can be claimed comes first, and what was claimed last.
  expect((await storyIn(100)).map(({ TaskId }) => TaskId)).toEqual([100, 101, 105, 102, 103, 104, 106]);
  const { Wood } = player.person;
  const paid = await game.ask<TaskRewardReply>(2051, { Id: 101 });
  expect(paid.getGoods).toEqual(JSON.parse(table('JuqingMissionData')[101]!.jl));
  expect(player.person.Wood).toBeGreaterThan(Wood);
  expect(await game.refusal(2051, { Id: 101 })).toEqual([1, '奖励已经领取过了']);
  expect((await storyIn(100)).at(-1)).toMatchObject({ TaskId: 101, IsReward: true });

  expect(await game.refusal(2051, { Id: 100 })).toEqual([1, '任务还没有完成']);
  await game.ask(2012);
  Object.assign(player.stages.stars, { 1011: 3, 1013: 1 });
  player.monsters.items[0]!.Level = 2;
  expect(await chapter()).toMatchObject({ State: ChapterStage.done, Process: 6 });
  // The chapter's reward brings along what was not claimed yet, each kind of goods once.
  const { getGoods, Items, IsLvUp } = await game.ask<TaskRewardReply>(2051, { Id: 100 });
  expect(new Set(getGoods.map(({ Id }) => Id)).size).toBe(getGoods.length);
  expect(getGoods.find(({ Id }) => Id === 10001)).toEqual({ Id: 10001, Count: 100 });
  expect(IsLvUp).toBe(true);
  expect(Items.filter(({ TaskId }) => TaskId < 200).every(({ IsReward }) => IsReward)).toBe(true);

  player.person.Level = 2;
  expect(await chapter()).toMatchObject({ Section: 200, State: ChapterStage.locked, Process: 0 });
  player.person.Level = 3;
  expect(await chapter()).toMatchObject({ Section: 200, State: ChapterStage.running });
});

test('missions count the deeds of a day, and their activity opens chests', async () => {
  const news = () => game.ask<RedItems>(2121);
  const missions = async () => {
    const { Items, ...reply } = await game.ask<TaskListReply>(2050);
    return { ...reply, Items: Items.filter(({ TaskClass }) => TaskClass === 2) };
  };
  const progress = async (id: number) =>
    (await missions()).Items.find(({ TaskId }) => TaskId === id)?.Progress;
  expect((await news()).IsHasNewDailyTask).toBe(true);
  for (const Id of [12, 13, 14]) await game.ask(2223, { Id });
  expect(await progress(2003)).toBe(3);
  expect(await game.refusal(2248, { Id: 1001 })).toEqual([1, '活跃度还不够']);
  await game.ask(2051, { Id: 2001 });
  await game.ask(2051, { Id: 2003 });
  expect(await missions()).toMatchObject({ Active: 25, ActiveItems: [] });
  expect((await news()).IsHasNewDailyTask).toBe(true);
  const { getGoods } = await game.ask<ChestReply>(2248, { Id: 1001 });
  expect(getGoods).toEqual(JSON.parse(table('taskHybxData')[1001]!.items));
  expect(await game.refusal(2248, { Id: 1001 })).toEqual([1, '奖励已经领取过了']);
  expect(await missions()).toMatchObject({ Active: 25, ActiveItems: [1001] });
  expect((await news()).IsHasNewDailyTask).toBe(false);

  world.now += 86_400;
  await news();
  expect(await missions()).toMatchObject({ Active: 0, ActiveItems: [] });
  expect([await progress(2001), await progress(2003)]).toEqual([1, 0]);
});

test('each chain of achievements shows the stage that comes next', async () => {
  const chain = async () => {
    const { Items } = await game.ask<TaskListReply>(2050);
    return Items.filter(({ TaskClass, TaskId }) => TaskClass === 1 && Math.floor(TaskId / 100) === 3005);
  };
  const [pet] = player.monsters.items;
  pet!.Star = 3;
  expect(await chain()).toEqual([{ TaskId: 300501, TaskClass: 1, Progress: 3, IsReward: false }]);
  expect((await game.ask<RedItems>(2121)).IsHasNewMainTask).toBe(true);
  await game.ask(2051, { Id: 300501 });
  await game.ask(2051, { Id: 300502 });
  expect(await chain()).toMatchObject([{ TaskId: 300503, IsReward: false }]);
  pet!.Star = 6;
  for (const Id of [300503, 300504, 300505]) await game.ask(2051, { Id });
  expect(await chain()).toMatchObject([{ TaskId: 300505, IsReward: true }]);
});
