import { beforeEach, expect, test } from 'vitest';
import type { LaborReply } from '../src/capture/prison/records';
import type { RedItems } from '../src/core/records';
import { Building } from '../src/home/town/records';
import { enterGame, type Line, testKey } from './line';
import type { Player } from './state';
import { World } from './world';

const hour = 3600;

let now: number;
let world: World;
let player: Player;
let game: Line;

beforeEach(async () => {
  now = Date.UTC(2027, 0, 1) / 1000;
  const options = { signKey: testKey, developer: true, random: () => 0, wait: async () => {} };
  world = new World({ ...options, now: () => 1000 * now });
  player = world.settle('stone1', 'secret1', '阿石');
  for (const building of player.town.buildings) building.Level = 1;
  game = await enterGame(world, 'stone1', 'secret1');
});

const capture = (...ids: number[]) => Promise.all(ids.map((id) => game.ask(1000, { Cmd: `catch ${id}` })));
const employ = (CityId: number, ...ids: number[]) =>
  game.ask<LaborReply>(2024, { CityId, UserIds: JSON.stringify(ids) });

test('a building with a captive gives more until his time is up', async () => {
  await capture(1);
  now += hour;
  const sun = async () => (await game.ask<RedItems>(2121)).Coin;
  await game.ask(2223, { Id: Building.sunflower });
  await employ(Building.sunflower, 1);
  now += hour;
  expect(await sun()).toBeCloseTo(2800 * 1.15, -1);

  await game.ask(2223, { Id: Building.sunflower });
  // He leaves in between.
  now = player.captives[0]!.end - hour / 2;
  await game.ask(2223, { Id: Building.sunflower });
  now += hour;
  expect(await sun()).toBeCloseTo(1400 * 1.15 + 1400, -1);
  expect(player.captives).toEqual([]);
});
