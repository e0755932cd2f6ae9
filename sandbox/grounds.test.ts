import { beforeEach, expect, test } from 'vitest';
import type { FormationData, GameReplies } from '../src/core/records';
import { isSameTile } from '../src/engine/tiles/hexes';
import { neighboursOf } from '../src/legion/ground/map/neighbours';
import {
  type CrystalBuffOffer,
  type GarrisonReply,
  Side,
  type SkirmishReply,
  Thing,
  type WarMapItem,
  type WarMapState,
} from '../src/legion/ground/records';
import { crystalPowers, patients, takePower } from './features/ground-health';
import { groundOf, hastenGrounds } from './features/ground-land';
import { isSolid, nameOf, sitesOf, staysOpen } from './features/ground-sites';
import { join } from './features/memberships';
import { teamAt } from './features/neighbours';
import type { Line } from './line';
import type { Player } from './state';
import { techRowId } from './tables/NeiChengTecData';
import { TestWorld } from './test-world';

const morning = Date.UTC(2027, 0, 1, 2) / 1000;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(morning);
  [player, game] = await world.enter('stone1', '阿石');
  join(world.state, world.state.legions[0]!, player.id);
});

const look = () => game.ask<WarMapState>(2179);

test('the player goes step by step, and not through what stands there', async () => {
  const { X, Y, Items } = await look();
  const thing = Items.find(({ Type }) => Type === Thing.monster)!;
  expect(await game.refusal(2180, { X: X + 4, Y })).toEqual([1, '那里太远了']);
  const around = neighboursOf({ x: X, y: Y }).filter(
    (tile) => !Items.some((one) => one.X === tile.x && one.Y === tile.y),
  );
  const next = around.find((tile) => !isSameTile(tile, { x: 2, y: 16 }))!;
  expect(await game.ask(2180, { X: next.x, Y: next.y })).toEqual({ X: next.x, Y: next.y });
  expect(await look()).toMatchObject({ X: next.x, Y: next.y });

  const beside = neighboursOf({ x: thing.X, y: thing.Y })[0]!;
  Object.assign(player.journey, beside);
  expect(await game.refusal(2180, { X: thing.X, Y: thing.Y })).toEqual([1, '那里过不去']);
});

test('nothing closes a way, on no ground and at no time', async () => {
  for (const { id } of world.state.legions) {
    player.journey.ground = id;
    const sites = sitesOf(id).map(nameOf);
    expect(sites.length).toBeGreaterThan(35);
    for (let turn = 0; turn < 4; turn += 1) {
      world.now += 5003;
      const { Items } = await look();
      const taken = Items.map(({ X, Y }) => nameOf({ x: X, y: Y }));
      expect(new Set(taken).size).toBe(taken.length);
      expect(staysOpen(new Set([...sites, ...taken]))).toBe(true);
    }
  }
});

test('other players walk about, a step at a time', async () => {
  const places = new Map<string, number[][]>();
  for (let second = 0; second < 120; second += 3) {
    const { Items } = await look();
    for (const { Type, NickName, X, Y } of Items) {
      if (Type === Thing.player) places.set(NickName, [...(places.get(NickName) ?? []), [X, Y]]);
    }
    world.now += 3;
  }
  expect(places.size).toBeGreaterThan(3);
  let jumps = 0;
  for (const way of places.values()) {
    expect(new Set(way.map(String)).size).toBeGreaterThan(3);
    jumps += way.filter(([x = 0, y = 0], at) => {
      const [nextX = x, nextY = y] = way[at + 1] ?? [];
      return Math.abs(nextX - x) + Math.abs(nextY - y) > 2;
    }).length;
  }
  // Where two would close a way together, one of them is out of sight.
  expect(jumps).toBeLessThan(places.size);
});

/** Puts the player beside the first thing of a type, from the city outwards, and tells where it is. */
async function approach(
  type: number,
  isMeant: (item: WarMapItem) => boolean = () => true,
): Promise<WarMapItem> {
  const { Items } = await look();
  const item = Items.filter(isMeant).find(({ Type }) => Type === type)!;
  const isFree = (tile: { x: number; y: number }) =>
    !isSolid(tile) && !Items.some(({ X, Y }) => X === tile.x && Y === tile.y);
  Object.assign(player.journey, neighboursOf({ x: item.X, y: item.Y }).find(isFree), { camp: null });
  return item;
}

const at = ({ X, Y }: WarMapItem) => ({ X, Y });

/** Gives the player what players of such a level usually have. */
function muster(level: number): void {
  player.person.Level = level;
  player.monsters.items = teamAt({ id: 1, favourite: 10036 }, level).map((pet, at) => ({
    ...pet,
    Id: 900 + at,
  }));
  player.campaign.wounds = {};
}

const power = () => player.monsters.items.reduce((sum, { CE }) => sum + CE, 0);

/** Lets the player know all that there is of a tech of conquest. */
function learn(tech: number): void {
  player.research.levels[techRowId(3, tech, 0)] = 10;
}

test('a team of level 7 beats the monsters near the city; those far out wait for one of the tenth day', async () => {
  const { Items } = await look();
  const groups = Items.filter(({ Type }) => Type === Thing.monster).toSorted(
    (one, other) => one.Level - other.Level,
  );
  const victories: number[] = [];
  for (const level of [7, 30, 48, 56]) {
    let won = 0;
    for (const group of groups) {
      muster(level);
      await approach(Thing.monster, ({ X, Y }) => X === group.X && Y === group.Y);
      won += (await game.ask<SkirmishReply>(2187, at(group))).Result;
      // Others have come meanwhile.
      world.now += 1600;
    }
    victories.push(won);
  }
  expect(victories).toEqual([3, 9, 13, groups.length]);
});

test('a fight moves the winner, costs health that comes back, and leaves a report', async () => {
  muster(9);
  const group = await approach(Thing.monster, ({ Level }) => Level < 8);
  const { CE, ToolItems } = await game.ask<GameReplies[2186]>(2186, at(group));
  expect(await game.ask(2187, at(group))).toEqual({ Result: 1, ...at(group) });
  const { UserHp, Items } = await look();
  expect(UserHp).toBeLessThan(90);
  expect(Items).not.toContainEqual(expect.objectContaining(at(group)));
  const [report] = (await game.ask<GameReplies[2198]>(2198)).Items;
  expect(report).toMatchObject({ Result: 1, TypeId: group.TypeId, Level: group.Level, CE });
  expect(report?.GetGoods.map(({ Id }) => Id)).toEqual(ToolItems);

  world.now += 300;
  expect((await look()).UserHp).toBeGreaterThan(UserHp);
  const strong = await approach(Thing.monster, ({ Level }) => Level > 30);
  const { x: X, y: Y } = player.journey;
  expect(await game.ask(2187, at(strong))).toEqual({ Result: 0, X, Y });
  expect((await look()).UserHp).toBe(0);
  expect(await game.refusal(2187, at(strong))).toEqual([1, '怪兽们需要休息，回城可以立即恢复']);
  expect(await game.ask(2208)).toMatchObject({ X: 2, Y: 17, UserHp: 100 });
});

test('a crystal offers the same powers until one is taken, and revives who has fallen', async () => {
  muster(9);
  const crystal = await approach(Thing.box, ({ TypeId }) => TypeId === 1);
  const offer = await game.ask<CrystalBuffOffer>(2189, at(crystal));
  world.now += 60;
  expect(await game.ask(2189, at(crystal))).toEqual(offer);
  expect(await game.refusal(2190, { ...at(crystal), TypeId: 9999 })).toEqual([1, '这里什么也没有']);
  const [power = 0] = offer.Items;
  await game.ask(2190, { ...at(crystal), TypeId: power });
  expect((await game.ask<GameReplies[2210]>(2210)).Items).toMatchObject([{ TypeId: power }]);
  expect(await game.refusal(2189, at(crystal))).toEqual([1, '这里什么也没有']);
  world.now += 3600;
  expect((await look()).Items).toContainEqual(expect.objectContaining(at(crystal)));

  player.campaign.wounds = { 900: 1, 901: 0.5 };
  // Those who have fallen do not stand up by themselves on the way to the crystal.
  world.now += 60;
  await look();
  expect(patients(player)).toMatchObject({ fallen: [{ Id: 900, CurHp: 0 }], hurt: [{ Id: 901 }] });
  takePower(player, crystalPowers().find(({ typeid }) => typeid === 1)!.rowid, 900);
  expect(patients(player)).toMatchObject({ fallen: [], hurt: [{ Id: 901 }] });
});

test('a chest opens once, and is full again later', async () => {
  const chest = await approach(Thing.box, ({ TypeId }) => TypeId === 2);
  const { GetGoods } = await game.ask<GameReplies[2188]>(2188, at(chest));
  expect(GetGoods).toHaveLength(2);
  expect(await game.refusal(2188, at(chest))).toEqual([1, '这里什么也没有']);
  hastenGrounds(world.state, 7200);
  expect((await look()).Items).toContainEqual(expect.objectContaining(at(chest)));
});

test('who joins a camp rests there, and an enemy one falls to the strongest', async () => {
  const own = await approach(Thing.camp, ({ State }) => State === Side.own);
  expect(await game.refusal(2213, at(own))).toEqual([1, '不能攻击盟友']);
  await game.ask(2192, at(own));
  expect(await look()).toMatchObject(at(own));
  expect(await game.refusal(2192, at(own))).toEqual([1, '您已经在营地里了']);
  const { Num, Items } = await game.ask<GarrisonReply>(2191, at(own));
  expect(Num).toBe(2);
  expect(Items[0]?.Name).toBe('阿石');

  muster(9);
  const camp = await approach(Thing.camp, ({ State }) => State === Side.enemy);
  expect(await game.refusal(2192, at(camp))).toEqual([1, '那里是敌人的地盘']);
  for (const pet of player.monsters.items) Object.assign(pet, { CE: 1e6 });
  expect(await game.ask(2213, at(camp))).toEqual({ Result: 1, ...at(camp) });
  expect((await look()).Items).not.toContainEqual(expect.objectContaining({ ...at(camp), Type: Thing.camp }));
  expect((await game.ask<GameReplies[2205]>(2205)).Items).toMatchObject([{ Result: 1, Winner: player.id }]);
});

test('research helps who attacks, who is in a camp and who works in a mine', async () => {
  const [fences, rams] = [4, 10];
  muster(7);
  learn(rams);
  const camp = await approach(Thing.camp, ({ State }) => State === Side.enemy);
  await game.ask(2213, at(camp));
  expect(player.messages.players).toMatchObject([{ CEC: Math.round(1.1 * power()) }]);

  learn(fences);
  const own = await approach(Thing.camp, ({ State }) => State === Side.own);
  await game.ask(2192, at(own));
  const { Items } = await game.ask<GarrisonReply>(2191, at(own));
  expect(Items[0]).toMatchObject({ Name: '阿石', CE: Math.round(1.1 * power()) });

  const mine = (await look()).Items.find(({ Type }) => Type === Thing.mine)!;
  await game.ask(2182, { TeamId: 1, Type: 1 });
  await game.ask(2184, { Id: 1, ...at(mine) });
  expect(player.gatherTeams[0]!.trip!.power).toBe(Math.round(1.1 * power()));
});

test('neighbours wait for who speaks to them, camp with friends and flee from who beats them', async () => {
  muster(9);
  const friend = await approach(Thing.player, ({ State }) => State === Side.own);
  await game.ask(2191, at(friend));
  world.now += 40;
  expect((await look()).Items).toContainEqual(
    expect.objectContaining({ ...at(friend), TypeId: friend.TypeId }),
  );
  await game.ask(2192, at(friend));
  const { Items } = await look();
  expect(Items.filter(({ TypeId, Type }) => TypeId === friend.TypeId && Type >= Thing.camp)).toMatchObject([
    { ...at(friend), Type: Thing.camp, NickName: friend.NickName },
  ]);

  const enemy = await approach(Thing.player, ({ State }) => State === Side.enemy);
  for (const pet of player.monsters.items) Object.assign(pet, { CE: 1e6 });
  expect(await game.ask(2213, at(enemy))).toEqual({ Result: 1, ...at(enemy) });
  const { Items: later } = await look();
  expect(later.filter(({ Type, TypeId }) => Type === Thing.player && TypeId === enemy.TypeId)).toEqual([]);
});

test.each([
  { name: 'at home', ground: 0 },
  { name: 'abroad', ground: 2 },
])('strangers can be driven away from a mine $name', async ({ ground }) => {
  muster(9);
  player.journey.ground = ground;
  const isHeld = ({ State }: WarMapItem) => State === Side.enemy;
  while (!(await look()).Items.some((item) => item.Type === Thing.mine && isHeld(item))) world.now += 2400;
  const mine = await approach(Thing.mine, isHeld);
  for (const pet of player.monsters.items) Object.assign(pet, { CE: 1e6 });
  expect(await game.ask(2213, at(mine))).toEqual({ Result: 1, ...at(mine) });
  expect((await look()).Items.filter(({ X, Y }) => X === mine.X && Y === mine.Y)).toMatchObject([
    { Type: Thing.mine, State: Side.neutral },
  ]);
  const [report] = (await game.ask<GameReplies[2205]>(2205)).Items;
  expect(report).toMatchObject({ Result: 1, NewsType: 3, TypeId: mine.TypeId, MinesLv: mine.Level });
});

test('fierce neighbours attack who stands beside them, and then leave him in peace', async () => {
  muster(40);
  learn(4);
  for (let minute = 0; minute < 600 && player.messages.players.length === 0; minute += 1) {
    world.now += 60;
    player.campaign.wounds = {};
    await approach(Thing.player, ({ State }) => State === Side.enemy);
    await look();
  }
  const attacks = player.messages.players.length;
  for (let minute = 0; minute < 14; minute += 1) {
    world.now += 60;
    await approach(Thing.player, ({ State }) => State === Side.enemy);
  }
  expect([attacks, player.messages.players]).toMatchObject([
    1,
    [{ UserIdD: player.id, CED: Math.round(1.1 * power()) }],
  ]);
});

test('the portal leads to the ground of another legion, and the city button home', async () => {
  expect(await game.refusal(2207, { GroupId: 2 })).toEqual([1, '那里太远了']);
  Object.assign(player.journey, { x: 15, y: 7 });
  const all = await game.ask<GameReplies[2206]>(2206, { Type: 0 });
  expect(all.Items.map(({ GroupId }) => GroupId)).not.toContain(1);
  const GroupIdName = encodeURIComponent('风暴');
  const { Items } = await game.ask<GameReplies[2211]>(2211, { GroupIdName });
  expect(Items).toMatchObject([{ GroupName: '风暴骑士团' }]);
  await game.ask(2207, { GroupId: Items[0]!.GroupId });
  const there = await look();
  expect(there.Items).not.toContainEqual(expect.objectContaining({ X: there.X, Y: there.Y }));
  expect(groundOf(player)).toBe(Items[0]!.GroupId);
  await game.ask(2208);
  expect(groundOf(player)).toBe(1);
});

test.each([
  ['war map', 1],
  ['adventures', 3],
])('who has saved no team for the %s sees the one that fights for him', async (_place, Type) => {
  const { pets, saveList } = await game.ask<FormationData>(2022, { Type });
  expect(saveList?.length).toBeGreaterThan(0);
  expect(pets?.map(({ Id }) => Id)).toEqual(expect.arrayContaining(saveList ?? []));
  await game.ask(2023, { Type, Mids: JSON.stringify(saveList?.slice(0, 1)) });
  expect((await game.ask<FormationData>(2022, { Type })).saveList).toHaveLength(1);
});
