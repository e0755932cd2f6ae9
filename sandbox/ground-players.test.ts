import { beforeEach, expect, test } from 'vitest';
import type { GameReplies } from '../src/core/records';
import { neighboursOf } from '../src/legion/ground/map/neighbours';
import {
  type GarrisonReply,
  Side,
  Thing,
  type WarMapItem,
  type WarMapState,
} from '../src/legion/ground/records';
import { befriend } from './features/friendships';
import { groundOf } from './features/ground-land';
import { isSolid, nameOf, sitesOf, startTile, staysOpen, type Tile } from './features/ground-sites';
import { join, leave } from './features/memberships';
import { teamAt } from './features/neighbours';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

let world: TestWorld;
/** Two of the first legion, and one of the second who is on their ground. */
let [host, hostLine]: [Player, Line] = [] as never;
let [guest, guestLine]: [Player, Line] = [] as never;
let [enemy, enemyLine]: [Player, Line] = [] as never;

async function enter(account: string, name: string, legion: number): Promise<[Player, Line]> {
  const [player, line] = await world.enter(account, name);
  join(world.state, world.state.legions[legion]!, player.id);
  muster(player, 20);
  return [player, line];
}

/** Gives a player what players of such a level usually have. */
function muster(player: Player, level: number): void {
  player.person.Level = level;
  player.monsters.items = teamAt({ id: 1, favourite: 10036 }, level).map((pet, at) => ({
    ...pet,
    Id: 900 + at,
  }));
  player.campaign.wounds = {};
}

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1, 2) / 1000);
  [host, hostLine] = await enter('stone1', '阿石', 0);
  [guest, guestLine] = await enter('stone2', '小河', 0);
  [enemy, enemyLine] = await enter('stone3', '灰熊', 1);
  enemy.journey.ground = groundOf(host);
});

const look = (line: Line) => line.ask<WarMapState>(2179);
const at = ({ x: X, y: Y }: Tile) => ({ X, Y });
const thingOn = async (line: Line, { x, y }: Tile): Promise<WarMapItem | undefined> =>
  (await look(line)).Items.find(({ X, Y }) => X === x && Y === y);
const fights = async (line: Line) => (await line.ask<GameReplies[2205]>(2205)).Items;

/** A tile with free ones around it, on which nobody closes a way. */
async function openTile(): Promise<Tile> {
  const { Items } = await look(enemyLine);
  const taken = new Set([...sitesOf(1).map(nameOf), ...Items.map(({ X: x, Y: y }) => nameOf({ x, y }))]);
  const isFree = (tile: Tile) =>
    !isSolid(tile) && staysOpen(new Set([...taken, nameOf(tile)])) && !taken.has(nameOf(tile));
  for (let x = 4; x < 14; x += 1)
    for (let y = 4; y < 14; y += 1) {
      const tile = { x, y };
      if (isFree(tile) && neighboursOf(tile).every(isFree)) return tile;
    }
  throw new Error('there is no such tile');
}

/** The guest joins the host, and the enemy stands beside them. */
async function shareCamp(): Promise<Tile> {
  const tile = await openTile();
  const [left, right] = neighboursOf(tile);
  Object.assign(host.journey, tile);
  Object.assign(guest.journey, left);
  Object.assign(enemy.journey, right);
  await guestLine.ask(2192, at(tile));
  return tile;
}

test('who stands together defends together, and goes home together', async () => {
  const tile = await shareCamp();
  for (const line of [hostLine, guestLine]) {
    expect(await thingOn(line, tile)).toMatchObject({ Type: Thing.camp, NickName: '阿石', State: Side.own });
  }
  expect(await thingOn(enemyLine, tile)).toMatchObject({
    Type: Thing.camp,
    NickName: '阿石',
    State: Side.enemy,
  });
  const { Num, CE, Items } = await enemyLine.ask<GarrisonReply>(2191, at(tile));
  expect([Num, Items.map(({ Name }) => Name).toSorted()]).toEqual([2, ['小河', '阿石']]);

  expect(await enemyLine.ask(2213, at(tile))).toMatchObject({ Result: 0 });
  expect(await fights(enemyLine)).toMatchObject([{ NameD: '阿石', CED: CE, MCountC: 0 }]);
  // Together they were twice as strong.
  expect((await look(hostLine)).UserHp).toBe(75);
  expect((await look(guestLine)).UserHp).toBe(75);

  muster(enemy, 50);
  expect(await enemyLine.ask(2213, at(tile))).toEqual({ Result: 1, ...at(tile) });
  for (const line of [hostLine, guestLine]) {
    expect(await look(line)).toMatchObject({ ...at(startTile), UserHp: 0 });
    expect(await fights(line)).toMatchObject([
      { NameC: '灰熊', Winner: enemy.id, Result: 0 },
      { NameC: '灰熊', Winner: host.id, Result: 1 },
    ]);
  }
});

test('a camp lasts while its host is there, and its guests stay where they are', async () => {
  const tile = await shareCamp();
  const [, , ...free] = neighboursOf(tile);
  const [next] = free;
  await hostLine.ask(2180, at(next!));
  expect(await thingOn(enemyLine, tile)).toMatchObject({ Type: Thing.player, NickName: '小河' });
  expect(await thingOn(enemyLine, next!)).toMatchObject({ Type: Thing.player, NickName: '阿石' });
  expect(await thingOn(guestLine, tile)).toBeUndefined();
  // Now he is the guest.
  await hostLine.ask(2192, at(tile));
  expect(await thingOn(enemyLine, tile)).toMatchObject({ Type: Thing.camp, NickName: '小河' });
});

test('others see the wounds of players, who also get well while they are away', async () => {
  const tile = await openTile();
  Object.assign(host.journey, tile);
  Object.assign(enemy.journey, neighboursOf(tile)[0]);
  for (const { Id } of host.monsters.items) host.campaign.wounds[Id] = 0.9;
  expect(await thingOn(enemyLine, tile)).toMatchObject({ Type: Thing.player, HpPercent: 10 });
  const { Items } = await enemyLine.ask<GarrisonReply>(2191, at(tile));
  expect(Items[0]!.CurHp / Items[0]!.Hp).toBeCloseTo(0.1);
  world.now += 900;
  expect(await thingOn(enemyLine, tile)).toMatchObject({ HpPercent: 60 });
  for (const { Id } of host.monsters.items) host.campaign.wounds[Id] = 0.9;
  // They are as strong, but he is hurt, and has little to lose.
  expect(await enemyLine.ask(2213, at(tile))).toMatchObject({ Result: 1 });
  expect(await fights(enemyLine)).toMatchObject([{ Lose: 80 }]);
});

test('a team that is driven out of a mine brings home what it has', async () => {
  const site = sitesOf(1).find(({ type, kind }) => type === Thing.mine && kind === 1)!;
  const state = async (line: Line) => (await thingOn(line, site))?.State;
  while ((await state(enemyLine)) !== Side.neutral) world.now += 2400;
  await hostLine.ask(2182, { TeamId: 1, Type: 1 });
  await hostLine.ask(2184, { Id: 1, ...at(site) });
  expect([await state(hostLine), await state(guestLine), await state(enemyLine)]).toEqual([
    Side.own,
    Side.allied,
    Side.enemy,
  ]);
  world.now += 120;
  const { CurProduct } = (await hostLine.ask<GameReplies[2181]>(2181)).Items[0]!;
  const { Wood } = host.person;
  muster(enemy, 50);
  Object.assign(
    enemy.journey,
    neighboursOf(site).find((tile) => !isSolid(tile)),
  );
  expect(await enemyLine.ask(2213, at(site))).toMatchObject({ Result: 1 });
  expect([CurProduct > 0, host.person.Wood - Wood, host.gatherTeams[0]!.trip]).toEqual([
    true,
    CurProduct,
    null,
  ]);
  expect(await fights(hostLine)).toMatchObject([{ NewsType: 3, MinesUserId: host.id, Winner: enemy.id }]);
  // Those who walk about are as well as before.
  expect((await look(hostLine)).UserHp).toBe(100);
});

test('no enemies gather in one mine, however long they stay there', async () => {
  const site = sitesOf(1).find(({ type, distance }) => type === Thing.mine && distance > 0.5)!;
  const states = async () => [
    (await thingOn(enemyLine, site))?.State,
    (await thingOn(hostLine, site))?.State,
  ];
  while ((await states())[0] !== Side.neutral) world.now += 2400;
  for (const line of [enemyLine, hostLine]) await line.ask(2182, { TeamId: 1, Type: 1 });
  await enemyLine.ask(2184, { Id: 1, ...at(site) });
  expect(await hostLine.refusal(2184, { Id: 1, ...at(site) })).toEqual([
    1,
    '这里有敌人在采集，先把他们赶走吧',
  ]);
  enemy.gatherTeams[0]!.trip!.end = 4e9;
  for (let turn = 0; turn < 20; turn += 1) {
    world.now += 2400;
    expect(await states()).toEqual([Side.own, Side.enemy]);
    const { Items } = await enemyLine.ask<GameReplies[2193]>(2193, at(site));
    expect(new Set(Items.map(({ AbbName }) => AbbName)).size).toBe(1);
  }
});

test('who drives an enemy out of a mine does not find the next one there, who has kept away from the first', async () => {
  const site = sitesOf(1).find(({ type, distance }) => type === Thing.mine && distance > 0.5)!;
  const state = async (line: Line) => (await thingOn(line, site))?.State;
  while ((await state(enemyLine)) !== Side.neutral) world.now += 2400;
  await enemyLine.ask(2182, { TeamId: 1, Type: 1 });
  await enemyLine.ask(2184, { Id: 1, ...at(site) });
  const [team] = enemy.gatherTeams;
  const trip = { ...team!.trip!, end: 4e9 };
  do {
    world.now += 2400;
    team!.trip = null;
  } while ((await state(enemyLine)) !== Side.enemy || (await state(hostLine)) !== Side.enemy);
  team!.trip = trip;
  muster(host, 50);
  Object.assign(
    host.journey,
    neighboursOf(site).find((tile) => !isSolid(tile)),
  );
  expect(await hostLine.ask(2213, at(site))).toMatchObject({ Result: 1 });
  expect(await state(hostLine)).toBe(Side.neutral);
});

test('who changes his legion begins at its city, where no other legion has a camp', async () => {
  Object.assign(guest.journey, { ground: 2, x: 9, y: 9 });
  await guestLine.ask(2108, { Id: guest.id });
  expect((await look(enemyLine)).Items.map(({ NickName }) => NickName)).not.toContain('小河');
  guest.person.Money = 5000;
  await guestLine.ask(2102, { GroupName: '新河谷', AbbrName: '新河', ImgId: 1, GroupDec: '欢迎' });
  const { X, Y, Items } = await look(guestLine);
  expect({ X, Y }).toEqual(at(startTile));
  const camp = sitesOf(groundOf(guest)).find(({ type }) => type === Thing.camp)!;
  expect(Items).toContainEqual(expect.objectContaining({ ...at(camp), Type: Thing.camp, State: Side.own }));
  expect(await guestLine.ask(2191, at(camp))).toMatchObject({ Num: 0, GroupName: '新河谷' });

  // Nobody defends it.
  Object.assign(
    enemy.journey,
    neighboursOf(camp).find((tile) => !isSolid(tile)),
    { ground: groundOf(guest) },
  );
  expect(await enemyLine.ask(2213, at(camp))).toMatchObject({ Result: 1 });
  expect([(await look(enemyLine)).UserHp, await fights(enemyLine)]).toEqual([100, []]);
});

test('where an enemy has taken the place before the city, who comes home stands beside him', async () => {
  Object.assign(
    enemy.journey,
    neighboursOf(startTile).find((tile) => !isSolid(tile)),
  );
  muster(enemy, 50);
  expect(await enemyLine.ask(2213, at(startTile))).toMatchObject({ Result: 1, ...at(startTile) });
  const { X: x, Y: y } = await look(hostLine);
  expect(neighboursOf(startTile).map(nameOf)).toContain(nameOf({ x, y }));
  expect(await thingOn(hostLine, startTile)).toMatchObject({ NickName: '灰熊', State: Side.enemy });
  expect(await thingOn(enemyLine, { x, y })).toMatchObject({ Type: Thing.player, HpPercent: 0 });
});

test.each([
  ['an enemy', false],
  ['a friend of his', true],
])('a newcomer does not protect %s who holds the gate of his legion', async (_, isFriend) => {
  const [newcomer, line] = await world.enter('stone4', '新人');
  if (isFriend) befriend(world.state, newcomer, enemy.id);
  Object.assign(
    host.journey,
    neighboursOf(startTile).find((tile) => !isSolid(tile)),
  );
  Object.assign(guest.journey, host.journey);
  world.state.legions[0]!.terms = { level: 1, power: 0, isChecked: false };
  await line.ask(2105, { GroupId: 1 });
  expect(newcomer.person.GroupId).toBe(1);
  for (const action of [2179, 2208]) {
    const { X: x, Y: y } = await line.ask<WarMapState>(action);
    expect(neighboursOf(startTile).map(nameOf)).toContain(nameOf({ x, y }));
    expect(await thingOn(hostLine, startTile)).toMatchObject({ NickName: '灰熊', State: Side.enemy });
  }
});

test('when a legion is disbanded, its visitors are back at their own cities', async () => {
  const { state } = world;
  leave(state, state.legions[0]!, guest.id);
  guest.person.Money = 5000;
  await guestLine.ask(2102, { GroupName: '新河谷', AbbrName: '新河', ImgId: 1, GroupDec: '欢迎' });
  Object.assign(enemy.journey, { ground: guest.person.GroupId, x: 9, y: 9 });
  await guestLine.ask(2108);
  expect(groundOf(enemy)).toBe(2);
  expect(await look(enemyLine)).toMatchObject(at(startTile));
});
