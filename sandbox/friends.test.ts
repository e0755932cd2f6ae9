import { beforeEach, expect, test } from 'vitest';
import type { FriendHomeReply, GoodsEntry } from '../src/core/records';
import { Building } from '../src/home/town/records';
import type { WishesReply } from '../src/social/older/wishes/records';
import { subdue } from './features/conqueror';
import { befriend, part } from './features/friendships';
import { give } from './features/goods';
import { imprison } from './features/prison';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

/* What two players can do to each other: A and B, who is mostly the one it is done to. */

const hour = 3600;
const day = 24 * hour;

let world: TestWorld;
let a: Player;
let b: Player;
let lineA: Line;
let lineB: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1) / 1000);
  [a, lineA] = await world.enter('stone1', '阿石');
  [b, lineB] = await world.enter('river1', '小河');
  for (const { town, messages } of [a, b]) {
    for (const building of town.buildings) building.Level = 1;
    messages.isGreeted = true;
  }
});

/** By asking and accepting, as players do. */
async function becomeFriends(): Promise<void> {
  await lineB.ask(2038, { Ids: JSON.stringify([a.id]) });
  await lineA.ask(1012, { Ids: JSON.stringify([b.id]), Type: 1 });
}

const catchPlayer = (captor: Player, id: number) =>
  imprison({ state: world.state, player: captor, time: world.now }, id);
const mailed = ({ messages }: Player) => messages.mails.flatMap(({ Tools }): GoodsEntry[] => Tools);
const titles = ({ messages }: Player) => messages.mails.map(({ title }) => title[0]);

test.each([
  ['the one who accepts', () => [b, a] as const],
  ['the one who has asked', () => [a, b] as const],
])('a captive who becomes a friend goes free, and his work is paid until then: %s', async (_, roles) => {
  const [captor, captive] = roles();
  const line = captor === a ? lineA : lineB;
  catchPlayer(captor, captive.id);
  captor.captives[0]!.building = Building.sunflower;
  await line.ask(2223, { Id: Building.sunflower });
  world.now += hour / 2;
  await becomeFriends();
  expect(captive.captivity).toBeNull();
  world.now += hour / 2;
  const { Coin } = await line.ask<{ Coin: number }>(2121);
  expect(Coin).toBeCloseTo(1.15 * 1400 + 1400, -1);
  expect([captor.captives, titles(captor)[0]]).toEqual([[], '地牢空出来了']);
});

test('neighbours who become friends go free, and let the player go', async () => {
  catchPlayer(a, 5);
  a.captives[0]!.ransom = { item: 10014, count: 500 };
  a.captives[0]!.paysAt = world.now + hour;
  subdue(world.state, a, 2, world.now);
  a.friends.requests = [5, 2];
  await lineA.ask(1012, { Ids: '[5,2]', Type: 1 });
  await lineA.ask(2029);
  expect([a.captives, a.captivity, mailed(a)]).toEqual([[], null, []]);
});

test('a ransom that was paid before they became friends still arrives', async () => {
  catchPlayer(a, b.id);
  await lineA.ask(2221, { UserId: b.id, RansomList: '[{"TypeId":1,"Index":0,"Num":1}]' });
  await lineB.ask(2031, { Id: a.id });
  befriend(world.state, b, a.id);
  await lineB.ask(2001);
  await lineA.ask(2001);
  expect(mailed(a)).toEqual([{ Id: 10014, Count: 500 }]);
});

const team = ({ monsters }: Player) => JSON.stringify([monsters.items[0]!.Id]);

test('whoever becomes a friend during a fight is not caught, and a revenge ends well', async () => {
  await lineA.ask(2025, { Id: b.id, Mids: team(a) });
  await becomeFriends();
  expect(await lineA.ask(2026, { Id: b.id, Result: 1 })).toMatchObject({ SlaveId: 0, LeftCount: 4 });
  expect([a.captives, b.captivity]).toEqual([[], null]);

  part(world.state, a, b.id);
  catchPlayer(a, b.id);
  await lineB.ask(2025, { Id: a.id, Type: 4, Mids: team(b) });
  await becomeFriends();
  expect(await lineB.refusal(2028, { Id: a.id, Result: 1 })).toEqual([0, '']);
});

test('a friend who has parted during the fight for him is freed, but only from whom the player has beaten', async () => {
  const captor = world.settle('fox1', 'secret1', '狐狸');
  const rescue = async () => {
    await lineA.ask(2025, { Id: b.id, Type: 3, Mids: team(a) });
    part(world.state, a, b.id);
    return lineA;
  };
  befriend(world.state, a, b.id);
  catchPlayer(captor, b.id);
  const won = { Id: b.id, Result: 1 };
  expect(await (await rescue()).ask(2048, won)).toMatchObject({ Close: 0 });
  expect(b.captivity).toBeNull();
  expect(await lineA.refusal(2048, won)).toEqual([1, '战斗已经结束']);

  befriend(world.state, a, b.id);
  catchPlayer(captor, b.id);
  await rescue();
  subdue(world.state, b, 5, world.now);
  await lineA.ask(2048, won);
  expect(b.captivity).toMatchObject({ conqueror: 5 });
});

test.each([
  ['a revenge', 4, 2028],
  ['a fight for a friend', 3, 2048],
])('who wins %s is free, and so are the friends whom the same one holds', async (_, Type, end) => {
  const captor = world.settle('fox1', 'secret1', '狐狸');
  befriend(world.state, a, b.id);
  for (const { id } of [a, b]) catchPlayer(captor, id);
  const { id: Id } = Type === 4 ? captor : b;
  await lineA.ask(2025, { Id, Type, Mids: team(a) });
  await lineA.ask(end, { Id, Result: 1 });
  expect([a.captivity, b.captivity]).toEqual([null, null]);
});

test('of those who ask, all become friends who can; only where nobody can the server says so', async () => {
  b.friends.all = Array.from({ length: 50 }, (_, index) => ({
    id: index + 1,
    close: 0,
    dates: 0,
    flowers: 0,
  }));
  a.friends.requests = [b.id, 5, 7];
  const accept = (...ids: number[]) => lineA.refusal(1012, { Ids: JSON.stringify(ids), Type: 1 });
  expect(await accept(b.id, 5, 7)).toEqual([0, '']);
  expect([a.friends.all.map(({ id }) => id), a.friends.requests]).toEqual([[5, 7], [b.id]]);
  expect(await accept(b.id)).toEqual([1, '对方好友数量已达上限']);
  b.friends.all.pop();
  expect(await accept(b.id)).toEqual([0, '']);
});

test('in time all players are recommended', async () => {
  const others = ['fox1', 'owl1', 'elk1'].map((name) => world.settle(name, 'secret1', name).id);
  const seen = new Set<number>();
  for (let turn = 0; turn < 20; turn += 1) {
    const { Items } = await lineA.ask<{ Items: { UserId: number }[] }>(2037);
    expect(Items).toHaveLength(8);
    for (const { UserId } of Items) seen.add(UserId);
  }
  expect([...seen]).toEqual(expect.arrayContaining([b.id, ...others]));
});

test('stamina that was given once is taken once, also on another day', async () => {
  befriend(world.state, a, b.id);
  const exchange = (line: Line, friend: Player, Type: number) =>
    line.refusal(2147, { FriendId: friend.id, Type });
  const take = () => exchange(lineB, a, 2);
  expect((await take())[0]).toBe(1);
  expect((await exchange(lineA, b, 1))[0]).toBe(0);
  world.now += day;
  const { Sp } = b.person;
  expect([(await take())[0], (await take())[0]]).toEqual([0, 1]);
  expect(b.person.Sp - Sp).toBeGreaterThanOrEqual(5);
  world.now += day;
  expect((await take())[0]).toBe(1);
  expect(a.friends.all[0]!.close).toBe(b.friends.all[0]!.close);
});

test('a friend wishes for what he has chosen, gets it, and is asked for no more than that', async () => {
  const wished = 800000 + 10001;
  befriend(world.state, a, b.id);
  const wishes = async () => (await lineA.ask<WishesReply>(2088)).FriendWishItem;
  expect(await wishes()).toEqual([]);
  await lineB.ask(2087, { DebrisId: wished });
  const [{ WishItem: [wish] = [] } = {}] = await wishes();
  expect(wish).toMatchObject({ DebrisId: wished, CurNum: 0 });
  const needed = wish!.NeedNum;
  give(world.state, a, [{ Id: wished, Count: 9 }]);
  await lineA.ask(2089, { FriendId: b.id, Id: wished });
  expect(b.bag.items.find(({ Id }) => Id === wished)?.Count).toBe(1);
  expect([a, b].map(({ friends }) => friends.all[0]!.close)).toEqual([5, 5]);
  expect((await lineB.ask<WishesReply>(2088)).FriendWishItem[0]!.WishItem[0]).toMatchObject({ CurNum: 1 });

  // Others have given the rest.
  a.wishes.helped = [];
  b.wishes.received = needed;
  expect(await wishes()).toEqual([]);
  expect((await lineA.refusal(2089, { FriendId: b.id, Id: wished }))[0]).toBe(1);
  world.now += day;
  b.wishes.received = 0;
  expect(await wishes()).toEqual([]);
});

test('the town of a friend who is away has grown as he has left it', async () => {
  befriend(world.state, a, b.id);
  b.town.construction = { building: Building.quarry, seconds: 60, end: world.now + 60, help: null };
  const quarry = async () => {
    const home = await lineA.ask<FriendHomeReply>(2045, { Id: b.id });
    return [home.Items.find(({ Id }) => Id === Building.quarry)?.Level, home.LeftTime, home.UpSpeedCity];
  };
  expect(await quarry()).toEqual([1, 60, 1]);
  world.now += hour;
  expect(await quarry()).toEqual([2, 0, 0]);
});
