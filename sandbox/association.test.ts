import { beforeEach, expect, test } from 'vitest';
import type {
  BountyMissions,
  MercenaryCamp,
  MercenaryChoice,
  MercenaryEarnings,
} from '../src/legion/older/records';
import { addMonster } from './features/monsters';
import type { Line } from './line';
import type { Player } from './state';
import { bountyTasks } from './tables/MissionData';
import { TestWorld } from './test-world';

const hour = 3600;

let world: TestWorld;
let player: Player;
let line: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1) / 1000);
  [player, line] = await world.enter('stone0');
  player.person.GroupId = 1;
  player.whereabouts = 'association';
});

test('a mercenary earns for eight hours, comes home, and leaves its place when all is collected', async () => {
  const pet = addMonster(world.state, player, 10001, 2);
  const choice = await line.ask<MercenaryChoice>(2140);
  expect(choice.Item).toContainEqual({ Id: pet.Id, MonsterId: 10001, Star: 2, Level: 1, pro: 1 });
  await line.ask(2139, { Id: pet.Id });
  expect((await line.refusal(2139, { Id: pet.Id }))[1]).toBe('这只怪兽正忙着');

  world.now += 2 * hour;
  const [placed] = (await line.ask<MercenaryCamp>(2138)).UserPutItem;
  expect(placed).toMatchObject({ MonsterId: 10001, Total: 2 * placed!.Price });
  const sun = player.person.Coin;
  const earned = await line.ask<MercenaryEarnings>(2141, { Id: placed!.Id });
  expect(earned.UserPutItem).toMatchObject([{ Total: 0 }]);
  expect(player.person.Coin).toBe(sun + placed!.Price * 2);
  expect((await line.refusal(2141, { Id: placed!.Id }))[1]).toBe('没有可以领取的奖励');

  world.now += 48 * hour;
  await line.ask(2138);
  expect(pet.ST).toBe(0);
  expect((await line.ask<MercenaryEarnings>(2141, { Id: placed!.Id })).UserPutItem).toEqual([]);
  expect(player.person.Coin).toBe(sun + placed!.Price * 8);
});

test('a bounty waits for both of its tasks, and can be given up until then', async () => {
  const { Items, Cost } = await line.ask<BountyMissions>(2157);
  const { Id, GroupTaskItems } = Items[0]!;
  const TaskId = GroupTaskItems[0]!.TaskId;
  const mission = async () => (await line.ask<BountyMissions>(2157)).Items.find((one) => one.Id === Id);
  const [deed, other] = GroupTaskItems.map((task) => bountyTasks.get(task.TaskId)!);

  // What was done before counts for nothing.
  player.deeds.ever[deed!.deed] = 100;
  const taken = await line.ask<BountyMissions>(2159, { Id, TaskId });
  expect(taken.Items[0]).toMatchObject({
    IsDelete: true,
    GroupTaskItems: [{ UserId: player.id, Process: 0 }, {}],
  });
  expect(await line.refusal(2159, { Id, TaskId })).toEqual([expect.any(Number), '这个任务已经有人接了']);
  const dropped = await line.ask<BountyMissions>(2161, { Id });
  expect(dropped.Items[0]).toMatchObject({ IsDelete: false, GroupTaskItems: [{ UserId: 0 }, {}] });

  await line.ask(2159, { Id, TaskId });
  player.deeds.ever[deed!.deed] = 100 + deed!.target;
  expect((await line.refusal(2160, { Id }))[1]).toBe('任务还没有完成');
  world.now += 3 * hour;
  expect(await mission()).toMatchObject({ State: 4, IsDelete: false });

  // Others come for diamonds, a little dearer each time; what waits for the player stays.
  const { Money } = player.person;
  player.person.Money = Money + 100;
  const fresh = await line.ask<BountyMissions>(2158);
  expect(fresh.Items.map((one) => Items.some((before) => before.Id === one.Id))).toEqual([
    true,
    false,
    false,
  ]);
  expect([player.person.Money, fresh.Cost]).toEqual([Money + 100 - Cost, 2 * Cost]);

  const counts = new Map<number, number>();
  for (const { pays } of [deed!, other!])
    for (const [id, count] of Object.entries(pays))
      counts.set(Number(id), (counts.get(Number(id)) ?? 0) + count);
  const { getGoods } = await line.ask<{ getGoods: unknown }>(2160, { Id });
  expect(getGoods).toEqual([...counts].map(([Id, Count]) => ({ Id, Count })));
  expect(await mission()).toBeUndefined();
  expect((await line.refusal(2160, { Id }))[1]).toBe('没有这个任务');
});
