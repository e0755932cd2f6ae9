import { beforeEach, expect, test } from 'vitest';
import { type GameReplies, type PetRecord, PetState } from '../src/core/records';
import { Thing } from '../src/legion/ground/records';
import { type Mine, mineOf } from './features/ground-mines';
import { sitesOf } from './features/ground-sites';
import { join, legionsAround } from './features/memberships';
import { addMonster, gainMonsterExperience } from './features/monsters';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const minute = 60;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 4, 2) / 1000);
  [player, game] = await world.enter('stone1', '小石头');
  player.person.Level = 7;
  for (const pet of player.monsters.items) gainMonsterExperience(pet, 2000, 7);
  join(world.state, legionsAround({ state: world.state, player })[0]!, player.id);
});

const teams = (fields = {}) => game.ask<GameReplies[2181]>(2181, fields);
const team = async (place = 0) => (await teams()).Items[place]!;
const fill = (TeamId = 1) => game.ask<GameReplies[2182]>(2182, { TeamId, Type: 1 });
const compose = (Id: number, ids: number[]) =>
  game.ask<GameReplies[2183]>(2183, { Id, Mids: JSON.stringify(ids) });
const send = (Id: number, { x: X, y: Y }: Mine) => game.ask<GameReplies[2184]>(2184, { Id, X, Y });
const callBack = (TeamId = 1) => game.ask<GameReplies[2209]>(2209, { TeamId });
const reports = async () => (await game.ask<GameReplies[2199]>(2199)).Items;
const ids = (pets: readonly PetRecord[]) => pets.map(({ Id }) => Id);

/** The nearest mine of a kind. */
function mineWith(kind: number): Mine {
  const site = sitesOf(player.person.GroupId).find((one) => one.type === Thing.mine && one.kind === kind);
  return mineOf(site!);
}

test.each([
  ['wood', 1, 'Wood'],
  ['stone', 2, 'Stone'],
  ['sun', 3, 'Coin'],
  ['spores', 4, 'Gene'],
] as const)(
  'a first team brings %s home after about ten minutes, and a report of it',
  async (_, kind, field) => {
    await fill();
    const mine = mineWith(kind);
    const before = player.person[field];
    await send(1, mine);
    const { State, ProductLimit, MinesItems } = await team();
    const { LeftTimeStamp } = MinesItems as { LeftTimeStamp: number };
    expect([State, ProductLimit > 0]).toEqual([1, true]);
    expect((LeftTimeStamp - world.now) / minute).toBeGreaterThan(6);
    expect((LeftTimeStamp - world.now) / minute).toBeLessThan(13);

    world.now = LeftTimeStamp + 1;
    expect((await team()).State).toBe(0);
    expect(player.person[field] - before).toBe(ProductLimit);
    expect(await reports()).toMatchObject([{ Type: kind, Lv: mine.level, FinalGet: ProductLimit, Lose: 0 }]);
    expect((await team()).MonsterItems).toHaveLength(5);
  },
);

test('a team that is called back brings what it has so far, once', async () => {
  await fill();
  const { Wood } = player.person;
  await send(1, mineWith(1));
  world.now += 3 * minute;
  const { CurProduct, ProductLimit } = await team();
  expect(CurProduct).toBeGreaterThan(100);
  expect(CurProduct).toBeLessThan(ProductLimit);
  await callBack();
  await callBack();
  expect(player.person.Wood - Wood).toBe(CurProduct);
  expect(await reports()).toHaveLength(1);
  world.now += 60 * minute;
  await team();
  expect(player.person.Wood - Wood).toBe(CurProduct);
});

test('a team goes out once, whoever asks again', async () => {
  await fill();
  const mine = mineWith(1);
  const fields = { Id: 1, X: mine.x, Y: mine.y };
  const request = game.encode(2184, fields);
  const first = await game.post(request);
  world.now += minute;
  // The same request after a lost reply, and another one after the app was closed.
  expect(await game.post(request)).toEqual(first);
  expect(await game.refusal(2184, fields)).toEqual([1, '队伍还在外面']);
  expect(player.gatherTeams[0]!.trip!.start).toBe(world.now - minute);
  expect(player.deeds.today.gatherings).toBe(1);
  for (const [action, change] of [
    [2182, { TeamId: 1 }],
    [2183, { Id: 1, Mids: '[]' }],
  ] as const) {
    expect(await game.refusal(action, change)).toEqual([1, '队伍还在外面']);
  }
});

test('monsters that gather defend the home, but cannot be sold or eaten', async () => {
  const guards = player.monsters.items.slice(0, 2);
  await game.ask(2023, { Mids: JSON.stringify(ids(guards)) });
  await fill();
  await send(1, mineWith(1));
  const [pet] = guards;
  const food = JSON.stringify([pet!.Id]);
  const eater = addMonster(world.state, player, pet!.MonsterId, 1);
  expect(pet!.ST).toBe(PetState.gathering);
  expect((await game.refusal(2166, { MIds: food }))[0]).toBe(1);
  expect((await game.refusal(2087, { Id: eater.Id, MIds: food }))[0]).toBe(1);
  expect((await game.refusal(2008, { Id: 1004, Type: 1, MId: pet!.Id }))[0]).toBe(1);
  expect(player.monsters.items).toContain(pet);
  // It can still be put on guard.
  await game.ask(2023, { Mids: JSON.stringify(ids(guards)) });
  expect(pet!.ST).toBe(PetState.gathering);
  await callBack();
  expect(guards.map(({ ST }) => ST)).toEqual([PetState.defending, PetState.defending]);
});

test('level, research and VIP open a team each, in any order', async () => {
  const count = async () => (await game.ask<GameReplies[2197]>(2197)).TeamItems.length;
  expect(await count()).toBe(1);
  expect(await game.refusal(2184, { Id: 2, X: 1, Y: 1 })).toEqual([1, '队伍还没有开启']);
  player.person.VipLv = 4;
  expect(await count()).toBe(2);
  player.person.Level = 25;
  expect(await count()).toBe(3);
  player.research.levels[900100] = 1;
  expect(await count()).toBe(4);
});

test('a monster is in one team only, and no two of a kind go together', async () => {
  player.person.VipLv = 4;
  const [one, two] = player.monsters.items;
  const twin = addMonster(world.state, player, one!.MonsterId, 1);
  await compose(1, [one!.Id, two!.Id]);
  expect(await game.refusal(2183, { Id: 2, Mids: `[${one!.Id},${twin.Id}]` })).toEqual([
    1,
    '无法添加相同类型的怪兽',
  ]);
  await compose(2, [two!.Id]);
  expect((await teams()).Items.map(({ MonsterItems }) => MonsterItems.map(({ Id }) => Id))).toEqual([
    [one!.Id],
    [two!.Id],
  ]);
  // The best of the others join the first one.
  await fill(1);
  expect(player.gatherTeams[0]!.pets).not.toContain(two!.Id);
  expect(player.gatherTeams[0]!.pets).toHaveLength(4);

  await send(1, mineWith(1));
  expect(await game.refusal(2183, { Id: 2, Mids: `[${one!.Id}]` })).toEqual([1, '这只怪兽正忙着']);
  const { Items } = await game.ask<GameReplies[2182]>(2182, { Type: 1 });
  expect(Items.map(({ Id }) => Id).toSorted()).toEqual([two!.Id, twin.Id].toSorted());
  await send(2, mineWith(1));
  for (const pet of player.monsters.items) pet.ST ||= PetState.working;
  player.person.Level = 25;
  for (const fields of [{}, { TeamId: 3 }]) {
    expect(await game.refusal(2182, fields)).toEqual([1, '怪兽们都在忙']);
  }
});

test('a mine promises nothing twice, and tells who works there', async () => {
  player.person.VipLv = 4;
  const mine = mineWith(1);
  const ground = player.person.GroupId;
  const spot = { x: mine.x, y: mine.y };
  world.state.grounds[ground] = {
    back: {},
    dug: { [`${mine.x},${mine.y}`]: { amount: mine.capacity - 600, time: world.now } },
    talks: {},
  };
  const [one, two, three, ...others] = player.monsters.items;
  await compose(1, ids([one!, two!, three!]));
  await compose(2, ids(others));
  await send(1, mine);
  await send(2, mine);
  const { Items, MinesItems } = await teams(spot);
  expect(Items.reduce((sum, { ProductLimit }) => sum + ProductLimit, 0)).toBe(600);
  expect(MinesItems).toMatchObject({ TypeId: 1, Product: 600 });
  expect((MinesItems as { Items: unknown[] }).Items).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ Name: '小石头', ProductLimit: Items[0]!.ProductLimit }),
    ]),
  );
  const { Wood } = player.person;
  world.now += 30 * minute;
  await teams();
  expect(player.person.Wood - Wood).toBe(600);
});

test('teams have names, of any characters that fit', async () => {
  const name = (Name: string) => ({ NameList: JSON.stringify([{ Id: 1, Name: encodeURIComponent(Name) }]) });
  for (const text of ['采集"1"', '100%', '']) {
    await game.ask(2185, name(text));
    expect((await team()).TeamName).toBe(text);
  }
  expect(await game.refusal(2185, name('五个汉字啊'))).toEqual([1, '名字太长']);
  expect((await team()).TeamName).toBe('');
});

test('the state of the teams comes with the news for the menu', async () => {
  await fill();
  await send(1, mineWith(4));
  const { TeamItems, Player, RedItems } = await game.ask<GameReplies[2197]>(2197);
  expect(TeamItems).toMatchObject([{ TeamId: 1, TypeId: 4, StartTimeStamp: world.now }]);
  expect(Player.NickName).toBe('小石头');
  expect(RedItems).toEqual(await game.ask(2121));
});

test('a mine tells the same whether the player looks at it or chooses it', async () => {
  const { x: X, y: Y, kind, level } = mineWith(2);
  for (const Type of [0, 1]) {
    const mine = await game.ask<GameReplies[2193]>(2193, { X, Y, Type });
    expect(mine).toMatchObject({ Type, TypeId: kind, Level: level, LeftTimeStamp: 0 });
  }
  expect(await game.refusal(2193, { X: 0, Y: 0 })).toEqual([1, '这里什么也没有']);
});
