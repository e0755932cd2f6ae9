import { beforeEach, expect, test } from 'vitest';
import type { ArenaDefences, ArenaInfo } from '../src/arena/tier/records';
import type { BattleData, FormationData } from '../src/core/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const hour = 3600;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  // Eight in the evening in China.
  world = new TestWorld(Date.UTC(2027, 0, 1, 12) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
});

const look = () => game.ask<ArenaInfo>(2117);

async function fight(line: Line, Id: number, Result: 0 | 1): Promise<void> {
  const { pets } = await line.ask<FormationData>(2118, { Id });
  const { PVPId } = await line.ask<BattleData & { PVPId: number }>(2119, {
    Id,
    MIds: JSON.stringify([pets[0]!.Id]),
  });
  await line.ask(2200, { Id, PVPId, Result });
  expect(await line.refusal(2200, { Id, PVPId, Result })).toEqual([1, '战斗已经结束']);
}

test('the arena pays at nine in the evening, also those who are away, and others attack meanwhile', async () => {
  world.now += 24 * hour;
  await game.ask(2001);
  const paid = () => player.messages.mails.filter(({ title }) => title[2] === 'Your reward from the arena');
  expect([player.tierArena.attacks, paid()]).toEqual([[], []]);

  await look();
  world.now += 0.5 * hour;
  await look();
  expect(paid()).toHaveLength(0);
  world.now += 48 * hour;
  await look();
  expect(paid().map(({ Tools }) => Tools[0])).toEqual([{ Id: 10019, Count: 40 }]);
  await look();
  expect(paid()).toHaveLength(1);
  const { Items, TimeStamp } = await game.ask<ArenaDefences>(2201);
  expect(Items.length).toBeGreaterThan(5);
  expect(Items.every(({ DefenTimeStamp }) => TimeStamp - DefenTimeStamp <= 86400)).toBe(true);
});

test('two players fight each other: both win or lose points, and both hear of it', async () => {
  const [other, line] = await world.enter('stone2', '阿木');
  player.tierArena.points = 195;
  Object.assign(other.tierArena, { points: 165, tier: 2 });
  await fight(game, other.id, 1);
  expect(await look()).toMatchObject({ Point: 220, PVPLev: 2, UpLev: 1, DownLev: 0, LeftCount: 4 });
  expect(await line.ask<ArenaInfo>(2117)).toMatchObject({ Point: 157, PVPLev: 1, UpLev: 0, DownLev: 1 });
  const { Items } = await line.ask<ArenaDefences>(2201);
  expect(Items).toMatchObject([{ Name: '阿石', Point: -8 }]);
  await game.ask(2126, { UpLev: 0 });
  expect(await look()).toMatchObject({ UpLev: 0 });
});
