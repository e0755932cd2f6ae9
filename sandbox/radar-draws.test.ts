/*
 * Draws monsters with a random source that the tests hold in `roll`, and checks prices, guaranteed
 * finds and refusals. The world reads `roll` anew through a closure, so a test can change its luck
 * halfway. At 0 a draw gives the worst rarity of its radar, which means that anything better comes
 * from a guarantee.
 */
import { beforeEach, expect, test } from 'vitest';
import { Rarity } from '../src/core/tables/rows';
import type { RadarDrawReply } from '../src/draws/radar/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

let player: Player;
let game: Line;
let roll: number;

beforeEach(async () => {
  roll = 0;
  const world = new TestWorld(Date.UTC(2027, 0, 1) / 1000, { random: () => roll });
  [player, game] = await world.enter('stone1', '阿石');
  Object.assign(player.person, { Libattery: 10, Hebattery: 10, Money: 1000, Luck: 0 });
});

const scan = (Type: number, Count: number) => game.ask<RadarDrawReply>(2020, { Type, Count });

test.each([
  [1, { Libattery: 0, Hebattery: 10, Money: 1000 }, Rarity.n],
  [2, { Libattery: 10, Hebattery: 0, Money: 1000 }, Rarity.r],
  [3, { Libattery: 10, Hebattery: 10, Money: 100 }, Rarity.n],
])('radar %i takes its price, and ten of its finds are never all common', async (kind, left, worst) => {
  const { Items, Player } = await scan(kind, 10);
  expect(Player).toMatchObject(left);
  // The tenth find is lifted to R at least. Radar 2 gives nothing below R, so its ten are all
  // alike.
  expect(Items.map(({ Pro }) => Pro)).toEqual([...Array(9).fill(worst), Rarity.r]);
  const owned = player.monsters.items.map(({ Id }) => Id);
  expect(Items.every(({ Id }) => owned.includes(Id))).toBe(true);
  // The first scan used up the batteries or left 100 of 1000 diamonds, too few for another ten.
  expect((await game.refusal(2020, { Type: kind, Count: 10 }))[0]).toBe(1);
});

test('diamonds find an SSR among fifty monsters at the latest', async () => {
  // Five scans of ten cost 4500, which leaves 500 for the single one at the end.
  player.person.Money = 5000;
  const finds: number[] = [];
  while (finds.length < 50) finds.push(...(await scan(3, 10)).Items.map(({ Pro }) => Pro));
  // Index 49 is the fiftieth monster: no SSR comes earlier, and finding it sets `Luck` back to 0.
  expect([finds.indexOf(Rarity.ssr), player.person.Luck]).toEqual([49, 0]);
  // An SSR found by chance also clears `Luck`, here from 7.
  roll = 0.99;
  player.person.Luck = 7;
  expect([(await scan(3, 1)).Items[0]?.Pro, player.person.Luck]).toEqual([Rarity.ssr, 0]);
});

test('nobody pays for scans that no radar makes', async () => {
  for (const [Type, Count] of [
    [1, 2],
    [1, 0],
    [4, 1],
  ]) {
    expect(await game.refusal(2020, { Type: Type!, Count: Count! })).toEqual([1, '没有这种雷达']);
  }
  expect(player.person).toMatchObject({ Libattery: 10, Money: 1000 });
});
