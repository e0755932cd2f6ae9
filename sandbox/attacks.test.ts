import { beforeEach, expect, test } from 'vitest';
import type { BuildingInfo } from '../src/core/records';
import type { ConquerorRecord } from '../src/home/town/records';
import { gainMonsterExperience } from './features/monsters';
import type { Line } from './line';
import { neighbours } from './neighbours';
import type { Player } from './state';
import { TestWorld } from './test-world';

const hour = 3600;
const day = 24 * hour;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  // Midnight in China.
  world = new TestWorld(Date.UTC(2027, 0, 1, 16) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
});

interface Attack {
  /** The days on which he came, and on which the player was free again. */
  day: number;
  freeOn: number;
}

/** Looks in every hour, and tells who has come. */
async function live(days: number): Promise<Attack[]> {
  const attacks: Attack[] = [];
  const dayOf = (time: number) => Math.floor((time + 8 * hour) / day);
  for (let hours = 0; hours < 24 * days; hours += 1) {
    const { length } = player.messages.players;
    world.now += hour;
    await game.ask(2121);
    const came = player.messages.players.length - length;
    const end = player.captivity?.end ?? 0;
    const today = dayOf(world.now - 1);
    for (let one = 0; one < came; one += 1)
      attacks.push({ day: today, freeOn: end > world.now ? dayOf(end) : 0 });
  }
  return attacks;
}

test('neighbours spare the small, come once a day at most, and leave a captive in peace on the day after', async () => {
  expect(await live(14)).toEqual([]);
  player.person.Level = 12;
  for (const monster of player.monsters.items) gainMonsterExperience(monster, 1e9, 8);
  const attacks = await live(45);
  const captivities = attacks.filter(({ freeOn }) => freeOn > 0).length;
  expect(captivities).toBeGreaterThan(3);
  expect(captivities).toBeLessThan(attacks.length);
  for (const [at, { day, freeOn }] of attacks.slice(0, -1).entries())
    expect(attacks[at + 1]!.day).toBeGreaterThan(freeOn ? freeOn + 1 : day);

  // Those who sit in the player's own prison cannot come.
  const captive = {
    start: world.now,
    end: world.now + 20 * day,
    building: 0,
    ransom: { item: 0, count: 0 },
    paysAt: 0,
  };
  player.captives = neighbours.map(({ id }) => ({ id, ...captive }));
  expect(await live(14)).toEqual([]);
});

test('a captive goes on as before, can pay what is asked, and has his revenge once a day', async () => {
  player.person.Level = 12;
  const isHeld = async () => (await game.ask<BuildingInfo>(2001)).SlaveOwner !== undefined;
  const sleepBadly = async () => {
    // He was away, and what happened is known at once when he comes back.
    while (!(await isHeld())) world.now += 6 * hour;
  };
  Object.assign(player.person, { Coin: 10, Wood: 3000, Stone: 200 });
  await sleepBadly();
  const { UserId: Id, RansomToolId, Ransom } = await game.ask<ConquerorRecord>(2034);
  expect([RansomToolId, Ransom]).toEqual([10014, 150]);
  await game.ask(2223, { Id: 12 });
  const { Wood } = player.person;
  await game.ask(2031, { Id });
  expect(player.person.Wood).toBe(Wood - Ransom);
  expect(await isHeld()).toBe(false);

  await sleepBadly();
  const conqueror = await game.ask<ConquerorRecord>(2034);
  const Mids = JSON.stringify([player.monsters.items[0]!.Id]);
  const fight = { Id: conqueror.UserId, Type: 4, Mids };
  await game.ask(2025, fight);
  await game.ask(2028, { Id: conqueror.UserId, Result: 0 });
  expect(await game.refusal(2028, { Id: conqueror.UserId, Result: 1 })).toEqual([1, '战斗已经结束']);
  expect(await game.refusal(2025, fight)).toEqual([1, '您今天已复仇过了']);
  world.now = player.captivity!.end;
  expect(await isHeld()).toBe(false);

  // The time may run out while he fights.
  await sleepBadly();
  const { UserId, LeftTime = 0 } = await game.ask<ConquerorRecord>(2034);
  world.now = LeftTime - 10;
  await game.ask(2025, { Id: UserId, Type: 4, Mids });
  world.now += 60;
  await game.ask(2028, { Id: UserId, Result: 1 });
  expect(await isHeld()).toBe(false);
});
