import { beforeEach, expect, test } from 'vitest';
import type { CandidatesReply, FriendsReply, GameReplies } from '../src/core/records';
import { befriend } from './features/friendships';
import { give } from './features/goods';
import { gainMonsterExperience } from './features/monsters';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const hour = 3600;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
});

/** Looks in every hour. */
async function live(hours: number, look = async (): Promise<void> => {}): Promise<void> {
  for (let passed = 0; passed < hours; passed += 1) {
    world.now += hour;
    await game.ask(2121);
    await look();
  }
}

const friends = () => game.ask<FriendsReply>(2039);

test('some wait to be friends when the player is ready for them, and those whom he asks answer', async () => {
  await live(1);
  expect(player.friends.requests).toEqual([]);
  player.person.Level = 6;
  await live(1);
  expect(player.friends.requests).toHaveLength(3);
  const { Items } = await game.ask<CandidatesReply>(2037);
  const [first, second] = Items.map(({ UserId }) => UserId);
  await game.ask(2038, { Ids: JSON.stringify([first]) });
  await game.ask(2038, { Id: second });
  await live(1);
  expect((await friends()).Items.map(({ Id }) => Id)).toEqual([first, second]);
});

test('friends bring flowers and are taken captive, others attack and take little', async () => {
  Object.assign(player.person, { Level: 12, Coin: 100_000 });
  for (const monster of player.monsters.items) gainMonsterExperience(monster, 1e9, 14);
  for (const id of [2, 6, 15, 17, 18, 30, 33, 44]) befriend(world.state, player, id);
  const captives = new Set<number>();
  await live(240, async () => {
    for (const friend of (await friends()).Items) if (friend.IsSlaveOwner) captives.add(friend.LeftTimeStamp);
  });
  expect(captives.size).toBeGreaterThan(0);
  expect(player.visitors.roses.length).toBeGreaterThan(2);
  expect(new Set(player.visitors.roses.map(({ Name }) => Name)).size).toBe(player.visitors.roses.length);
  const { players: reports } = player.messages;
  expect(reports.length).toBeGreaterThan(3);
  expect(reports.length).toBeLessThan(10);
  expect(player.person.Coin).toBe(100_000 + reports.reduce((sum, { Lose }) => sum + Lose, 0));
  expect(player.person.Coin).toBeGreaterThan(85_000);
});

test('a friend who was freed is not taken again at once', async () => {
  for (const monster of player.monsters.items) gainMonsterExperience(monster, 1e9, 14);
  for (let id = 1; id <= 30; id += 1) befriend(world.state, player, id);
  world.now += 24 * hour;
  while (!player.rescues.captive) await live(1);
  const { friend } = player.rescues.captive;
  await game.ask(2025, { Id: friend, Type: 3, Mids: JSON.stringify([player.monsters.items[0]!.Id]) });
  expect(await game.ask(2048, { Id: friend, Result: 1 })).toMatchObject({ Close: 20 });
  expect((await friends()).Items.filter(({ IsSlaveOwner }) => IsSlaveOwner)).toEqual([]);
});

test('two players are friends of each other and know of their flowers, or neither is', async () => {
  const [other, second] = await world.enter('stone2', '阿木');
  await game.ask(2038, { Ids: JSON.stringify([other.id]) });
  await second.ask(1012, { Ids: JSON.stringify([player.id]), Type: 1 });
  for (const ToolId of [20301, 20302, 20301]) {
    give(world.state, other, [{ Id: ToolId, Count: 1 }]);
    await second.ask(2224, { FriendId: player.id, ToolId });
  }
  expect((await friends()).Items).toMatchObject([{ Id: other.id, Name: '阿木', Close: 9 + 99 + 9 }]);
  const { Items: flowers } = await game.ask<GameReplies[2146]>(2146);
  expect(flowers.map(({ Content }) => Content)).toEqual(
    [9, 99, 9].map((count) => `<color=#ffc13d>阿木</c>送给您${count}朵玫瑰`),
  );
  expect(player.visitors.roses.map(({ GoodsId, Num }) => [GoodsId, Num])).toEqual([
    [4002, 1],
    [4001, 2],
  ]);
  await second.ask(2042, { Ids: JSON.stringify([player.id]) });
  expect((await friends()).Items).toEqual([]);
});
