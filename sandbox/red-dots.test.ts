import { expect, test } from 'vitest';
import { type ActListReply, EntryState, type FeatureList } from '../src/activities/records';
import type { GameReplies, RedItems } from '../src/core/records';
import { enterGame, type Line } from './line';
import { allRows } from './rows';
import { TestWorld } from './test-world';

const day = 86_400;

/** What can be taken; letters, new things in the bag and requests of friends are to be looked at. */
const gifts = [
  'IsHasNewMainTask',
  'IsHasNewDailyTask',
  'IsWeekDate',
  'IsNewActTask',
  'WellAct',
  'MainOpen',
  'ServerAct',
] as const;

async function takeAll(game: Line): Promise<void> {
  for (const Id of [1, 2, 3, 4, 6, 12, 13]) {
    await game.refusal(2269);
    const { Item } = await game.ask<ActListReply>(2065, { Id });
    for (const { Id: entry, State } of Item.find((one) => one.Id === Id)?.CurActItem ?? []) {
      if (State === EntryState.claimable) await game.ask(2101, { Id: entry, ActId: Id });
    }
  }
  for (const Id of [1, 2]) while ((await game.refusal(2268, { Id }))[0] === 0);
  for (const { rowid: Id } of allRows('rankActData')) await game.refusal(2082, { Type: 1, Id });
  for (const { rowid: Id } of allRows('onlineTimeData')) await game.refusal(2082, { Type: 2, Id });
  for (const { Id } of (await game.ask<FeatureList>(2077)).Items) await game.refusal(2078, { Id });
  const { Items } = await game.ask<GameReplies[2050]>(2050);
  for (const { TaskId } of Items) await game.refusal(2051, { Id: TaskId });
  for (const { rowid } of allRows('taskHybxData')) await game.refusal(2248, { Id: rowid });
}

test('on any day no dot is left when all is taken', async () => {
  const world = new TestWorld(Date.UTC(2027, 0, 1, 2) / 1000);
  const [{ person }, line] = await world.enter('stone1', '阿石');
  let game = line;
  const lit = async () => {
    const news = await game.ask<RedItems>(2121);
    return gifts.filter((name) => news[name] === true || news[name] === 1);
  };
  expect(await lit()).toEqual(['IsHasNewDailyTask', 'IsWeekDate', 'IsNewActTask', 'ServerAct']);

  for (const [days, level] of [
    [0, 3],
    [1, 12],
    [3, 30],
    [30, 40],
  ] as const) {
    world.now += days * day;
    person.Level = level;
    game = await enterGame(world, 'stone1', 'secret1');
    await game.ask(2001);
    expect(await lit()).toEqual(expect.arrayContaining(['IsWeekDate', 'IsNewActTask']));
    // What is taken can bring another level, or end a mission.
    for (let times = 0; times < 9; times += 1) await takeAll(game);
    expect([days, ...(await lit())]).toEqual([days]);
  }
});
