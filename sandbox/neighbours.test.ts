/*
 * Checks that the tribes nobody plays look alive and stay consistent: their levels and power
 * around the player's, their visits, their chat and their records. Most tests call the feature
 * functions directly with a viewer made from the world, the player, the time and a language; the
 * last two also ask through a game line and compare. Each test starts with a new world in which
 * stone1 has settled.
 */
import { beforeEach, expect, test } from 'vitest';
import type { RivalRecord } from '../src/core/records';
import { lastSeen, momentsOf, neighbourPower, neighbourRecord, passersBy } from './features/neighbours';
import { defensivePower, type PersonRecord } from './features/people';
import { ranking } from './features/rankings';
import { strongestTeam } from './features/teams';
import { enterGame } from './line';
import { neighbours } from './neighbours';
import type { Player } from './state';
import { TestWorld } from './test-world';

const start = Date.UTC(2027, 0, 1) / 1000;
const day = 86400;

let world: TestWorld;
let player: Player;

beforeEach(() => {
  world = new TestWorld(start);
  player = world.settle('stone1', 'secret1', '阿石');
});

/**
 * Built anew at each call, so it picks up a changed `world.now` or player; a viewer that was kept
 * would hold the old time.
 */
const viewer = (language = 'zh') => ({ state: world.state, player, time: world.now, language });
const all = () => neighbours.map(({ id }) => neighbourRecord(viewer(), id)!);

test('at every level there are neighbours to beat, and some who are stronger', () => {
  const own = strongestTeam(player).reduce((sum, { CE }) => sum + CE, 0);
  const powers = neighbours.map(({ id }) => neighbourPower(viewer(), id).monsters);
  expect(powers.filter((power) => power < own).length).toBeGreaterThan(5);
  for (const level of [1, 10, 40, 70]) {
    player.person.Level = level;
    const levels = all().map((neighbour) => neighbour.Level);
    // Of the 60 neighbours at least 21 must be level or below and at least 11 above, which leaves
    // 28 free to fall on either side.
    expect(levels.filter((one) => one <= level).length, `level ${level}`).toBeGreaterThan(20);
    expect(levels.filter((one) => one > level).length, `level ${level}`).toBeGreaterThan(10);
  }
});

test('everybody comes by again and again, and nobody twice at once', () => {
  const met = new Map<number, number>();
  for (let turn = 0; turn < 200; turn++, world.now += 3600) {
    const some = passersBy(viewer(), 10, 3600);
    expect(new Set(some.map(({ UserId }) => UserId)).size).toBe(10);
    // Asking twice at the same moment must give the same visitors in the same order.
    expect(passersBy(viewer(), 10, 3600)).toEqual(some);
    for (const { UserId } of some) met.set(UserId, (met.get(UserId) ?? 0) + 1);
  }
  const present = neighbours.filter(({ isGone }) => !isGone);
  // 200 turns of ten make 2000 visits, about 34 for each of the 59 who are present. Somebody never
  // met counts as 0 and fails the test.
  expect(Math.min(...present.map(({ id }) => met.get(id) ?? 0))).toBeGreaterThan(10);
});

test('what a neighbour does is the same however often the player looks, and a day at most is caught up on', () => {
  const [one] = neighbours;
  const whole = momentsOf(one!, 'chat', start, start + day, 7200);
  const looks = Array.from({ length: 96 }, (_, look) => start + 900 * look);
  // 96 windows of 900 seconds make up the day. A moment on a border must fall into exactly one of
  // them, or the joined list would differ.
  expect(looks.flatMap((from) => momentsOf(one!, 'chat', from, from + 900, 7200))).toEqual(whole);
  // Two empty lists would be equal as well, so there has to be something to compare.
  expect(whole.length).toBeGreaterThan(10);
  expect(momentsOf(one!, 'chat', start - 30 * day, start + day, 7200)).toEqual(whole);
});

test('others learn when somebody was here last, and his name in their language', async () => {
  const [, other] = await world.enter('stone2', '阿木');
  world.now += 600;
  const game = await enterGame(world, 'stone1', 'secret1');
  // stone1 settled first, so index 1 is stone2. Nobody has the id 999, and the reply leaves it
  // out.
  const ids = [world.state.players[1]!.id, 1, 999];
  const met = await game.ask<PersonRecord[]>(2250, { UIds: JSON.stringify(ids) });
  expect(met.map(({ Name }) => Name)).toEqual(['阿木', '石拳酋长']);
  expect(met.map(({ EndAccessTime }) => EndAccessTime)).toEqual([start, lastSeen(neighbours[0]!, world.now)]);
  expect(neighbourRecord(viewer('en'), 1)).toMatchObject({ Name: 'Chief Stone', AbbName: 'Vale' });
  // A request by the other player moves his last access from `start` to the present.
  await other.ask(2001);
  const { Items } = await game.ask<{ Items: RivalRecord[] }>(2076, { Id: ids[0] });
  expect(Items).toMatchObject([{ Name: '阿木', EndAccessTime: world.now }]);
});

test('a neighbour has one power on his card and in the ranking, and his monsters alone decide a duel', async () => {
  const game = await enterGame(world, 'stone1', 'secret1');
  const [first] = ranking(viewer(), 'power').filter(({ id }) => id !== player.id);
  const card = await game.ask<{ Items: RivalRecord[] }>(2076, { Id: first!.id });
  expect(card.Items[0]?.RivalCE).toBe(first!.score);
  // The ranking's score counts more than the monsters, so the power that defends is smaller.
  expect(defensivePower(viewer(), first!.id)).toBeLessThan(first!.score);
});
