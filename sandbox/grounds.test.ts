import { beforeEach, expect, test } from 'vitest';
import { isSameTile, neighboursOf } from '../src/legion/ground/map/neighbours';
import { Thing, type WarMapState } from '../src/legion/ground/records';
import { nameOf, sitesOf, staysOpen } from './features/ground-sites';
import { join } from './features/memberships';
import { enterGame, type Line, testKey } from './line';
import type { Player } from './state';
import { World } from './world';

const morning = Date.UTC(2027, 0, 1, 2) / 1000;

let now: number;
let world: World;
let player: Player;
let game: Line;

beforeEach(async () => {
  now = morning;
  const options = { signKey: testKey, random: () => 0, wait: async () => {} };
  world = new World({ ...options, now: () => 1000 * now });
  player = world.settle('stone1', 'secret1', '阿石');
  join(world.state, world.state.legions[0]!, player.id);
  game = await enterGame(world, 'stone1', 'secret1');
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
      now += 5003;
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
    now += 3;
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
