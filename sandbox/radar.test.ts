/*
 * Hunts through the radar: a scan finds targets, an attack opens a fight with one of them, and the
 * reported result settles whether he is caught. Those steps must come in this order, and a fight
 * can be ended only once. The tests set up captors, friends and research directly in the world's
 * state, then check who may be found, attacked, caught or set free.
 */
import { beforeEach, expect, test } from 'vitest';
import type { CaptureReply, RadarReply } from '../src/capture/prison/records';
import type { BattleData, PetRecord } from '../src/core/records';
import { Branch } from '../src/home/research/records';
import { Building, topBuildingLevel } from '../src/home/town/records';
import { findBuilding } from './features/buildings';
import { subdue } from './features/conqueror';
import { befriend } from './features/friendships';
import type { Line } from './line';
import type { Player } from './state';
import { techRowId } from './tables/NeiChengTecData';
import { TestWorld } from './test-world';

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1) / 1000, { developer: true });
  [player, game] = await world.enter('stone1', '阿石');
  for (const building of player.town.buildings) building.Level = 1;
});

const scan = () => game.ask<RadarReply>(2024);
/**
 * Sends a single monster, the first of those offered for this target. The fight stays open until
 * `end` reports how it went.
 */
const attack = async (Id: number) => {
  const { pets } = await game.ask<{ pets: PetRecord[] }>(2021, { Id });
  return game.ask<BattleData>(2025, { Id, Mids: JSON.stringify([pets[0]!.Id]) });
};
const end = (Id: number, Result: 0 | 1) => game.ask<CaptureReply>(2026, { Id, Result });

test('the radar finds tribes of all strengths, and others each time', async () => {
  player.person.Level = 20;
  const [first, second] = [await scan(), await scan()];
  const levels = first.Items.map(({ Level }) => Level);
  expect(Math.min(...levels)).toBeLessThan(15);
  expect(Math.max(...levels)).toBeGreaterThan(20);
  expect(first.Items.map(({ UserId }) => UserId)).not.toEqual(second.Items.map(({ UserId }) => UserId));
  // Scanning costs none of the five hunts; a fight that has ended does.
  expect([second.LeftCount, second.MaxCount]).toEqual([5, 5]);
});

test('the first victory catches, and a full prison refuses before anything is lost', async () => {
  const [weak, other] = (await scan()).Items.map(({ UserId }) => UserId);
  await attack(weak!);
  // A defeat uses up a hunt as well: 5 become 4, and the victory below leaves 3.
  expect(await end(weak!, 0)).toMatchObject({ SlaveId: 0, LeftCount: 4 });
  await expect(end(weak!, 1)).rejects.toThrow('战斗已经结束');

  await attack(weak!);
  const wood = player.person.Wood;
  expect(await end(weak!, 1)).toMatchObject({ SlaveId: weak, CurPrison: 1, LeftCount: 3 });
  expect(player.person.Wood).toBeGreaterThan(wood);
  expect(player.messages.mails[0]!.title[2]).toMatch(/^You caught /);

  // The prison is full by now, yet the captive himself gets the more fitting answer, so that check
  // comes first. Neither refusal takes a hunt: 3 are still left afterwards.
  await expect(attack(weak!)).rejects.toThrow('他已经是俘虏了');
  await expect(attack(other!)).rejects.toThrow('地牢已经满了，请先安排俘虏劳作或释放他们');
  expect((await scan()).LeftCount).toBe(3);
});

test('a found player’s card shows who defends him, and beginners are left in peace', async () => {
  const other = world.settle('river1', 'secret1', '小河');
  // Each scan finds others, so he is looked for up to twenty times; null means that he never
  // turned up.
  const guards = async () => {
    for (let turn = 0; turn < 20; turn += 1) {
      const card = (await scan()).Items.find(({ UserId }) => UserId === other.id);
      if (card) return card.pets?.map(({ MonsterId }) => MonsterId);
    }
    return null;
  };
  const [strongest, second] = (await guards())!;
  const [guard] = other.monsters.items.filter(({ MonsterId }) => MonsterId === second);
  // A chosen team replaces the strongest monsters, both on the card and in the battle itself.
  other.teams[0] = [guard!.Id];
  expect(await guards()).toEqual([second]);
  expect((await attack(other.id)).RoundItems[0]!.Items).toMatchObject([{ MonsterId: second }]);
  // The team still names the monster that is gone. Such a team must not leave him without
  // defenders, so the strongest step in again.
  other.monsters.items = other.monsters.items.filter((pet) => pet !== guard);
  expect((await guards())?.[0]).toBe(strongest);

  other.tutorial.done = false;
  // Hiding him from the radar is not enough: an attack can name his id directly and has to be
  // refused, too.
  expect(await guards()).toBeNull();
  await expect(attack(other.id)).rejects.toThrow('他才刚来到山谷');
});

test('whoever takes friends after the radar has found him can still be caught, which sets them free', async () => {
  const { state, now } = world;
  // The rival has to be found before he holds any friends, because later scans leave him out. The
  // earlier find stays open to attack.
  const [rival, friend] = (await scan()).Items.map(({ UserId }) => UserId);
  const [other, stranger] = ['river1', 'river2'].map((name) => world.settle(name, 'secret1', name));
  for (const id of [friend!, other!.id]) befriend(state, player, id);
  // A friend from the tribes is recorded as held in `rescues`, whereas a real player carries his
  // own `captivity`. The end lies far beyond the world's clock of about 1.8e9 seconds, so time
  // cannot free him.
  player.rescues.captive = { friend: friend!, captor: rival!, end: 4e9 };
  for (const captive of [other!, stranger!]) subdue(state, captive, rival!, now);
  expect((await scan()).Items.map(({ UserId }) => UserId)).not.toContain(rival);
  await attack(rival!);
  await end(rival!, 0);
  // Losing changes nothing: both friends are still held.
  expect([player.rescues.captive, other!.captivity]).not.toContain(null);
  await attack(rival!);
  expect(await end(rival!, 1)).toMatchObject({ SlaveId: rival });
  expect([player.rescues.captive, other!.captivity]).toEqual([null, null]);
  // The stranger was caught by the same rival but is no friend of the player, so the victory
  // leaves him where he is.
  expect(stranger!.captivity).toMatchObject({ conqueror: rival });
});

test('whoever has caught the player after the radar has found him can be hunted, too: who wins is free', async () => {
  const [rival] = (await scan()).Items.map(({ UserId }) => UserId);
  subdue(world.state, player, rival!, Date.UTC(2027, 0, 1) / 1000);
  await attack(rival!);
  expect(await end(rival!, 1)).toMatchObject({ SlaveId: rival });
  expect(player.captivity).toBeNull();
});

test('later victories always pay, and fewer escape from a high prison and from tribes that know how to hunt', async () => {
  // Otherwise the first victory would be a certain catch and spoil the count.
  player.hunts.hasCaught = true;
  const rivals = (await Promise.all([scan(), scan(), scan()])).flatMap(({ Items }) => Items);
  const prison = findBuilding(player, Building.prison);
  const hunt = async (level: number) => {
    prison.Level = level;
    let caught = 0;
    for (const { UserId } of rivals) {
      // Every fight starts with an empty prison and all hunts unused; otherwise a full prison or
      // the limit of five would stop the loop.
      Object.assign(player, { captives: [] });
      player.hunts.fights = 0;
      await attack(UserId);
      const { SlaveId, getGoods } = await end(UserId, 1);
      // The goods come whether or not he escapes.
      expect(getGoods).toHaveLength(2);
      caught += Number(SlaveId === UserId);
    }
    return caught;
  };
  // The same rivals are hunted each time, so only the prison's level differs between the two
  // counts.
  const [low, high] = [await hunt(1), await hunt(topBuildingLevel)];
  for (const tech of [5, 14, 18]) player.research.levels[techRowId(Branch.conquest, tech, 0)] = 10;
  // Back at level 1, so that a gain over `low` comes from the research alone.
  const learned = await hunt(1);
  expect(low).toBeGreaterThan(0);
  expect(high).toBeGreaterThan(low);
  expect(learned).toBeGreaterThan(low);
});
