import { beforeEach, expect, test } from 'vitest';
import { readMonsterItem } from '../src/core/tables/ids';
import { batteries, type EggKind, type EggReply, type HatcheryReply } from '../src/draws/eggs/records';
import { Currency } from '../src/shops/records';
import type { Line } from './line';
import { table } from './rows';
import type { Player } from './state';
import { firstDraw } from './tables/NewUserGuidData';
import { TestWorld } from './test-world';

let player: Player;
let game: Line;
let random: () => number;

beforeEach(async () => {
  random = dice(7);
  const world = new TestWorld(Date.UTC(2024, 4, 1, 2) / 1000, { random: () => random() });
  [player, game] = await world.enter('stone1', '阿石');
});

/** Falls the same way in every run. */
function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48271) % 0x7fffffff;
    return state / 0x7fffffff;
  };
}

async function hatch(Type: EggKind, count: number): Promise<number[]> {
  const ids: number[] = [];
  while (ids.length < count) {
    player.person[batteries[Type].field] = 10;
    const { getGoods } = await game.ask<EggReply>(2020, { Currency: 0, Type, Count: 10 });
    ids.push(...getGoods.map(({ Id }) => Id));
    // Nobody has room for thousands.
    player.monsters.items = [];
  }
  return ids;
}

const rarityOf = (id: number): number => table('PropsItemsData')[id]!.value5;

test.each<[EggKind, stars: number, percents: number[]]>([
  [1, 1, [40, 42, 15, 3]],
  [2, 2, [0, 40, 45, 15]],
  [3, 3, [0, 0, 30, 70]],
])('eggs of kind %i keep their odds', async (kind, stars, percents) => {
  const ids = await hatch(kind, 6000);
  const counts = percents.map((_, rarity) => ids.filter((id) => rarityOf(id) === rarity).length);
  for (const [rarity, percent] of percents.entries()) {
    const share = (100 * counts[rarity]!) / ids.length;
    expect(Math.abs(share - percent), `rarity ${rarity}: ${share} %`).toBeLessThan(percent ? 2 : 0.001);
  }
  const monsters = ids.map(readMonsterItem).filter(({ MonsterId }) => MonsterId);
  expect(new Set(monsters.map(({ Star }) => Star))).toEqual(new Set([stars]));
});

// The best monsters stand first in the pool, so one player finds nothing else, and the other one none of them.
test.each([
  [0, 'SRLeftCount', 20, 2],
  [0.999, 'SSRLeftCount', 10, 3],
] as const)(
  'with dice at %d the best eggs keep what they promise: %s',
  async (roll, counter, most, promised) => {
    random = () => roll;
    for (let left: number = most; left > 0; left -= 1) {
      expect((await game.ask<HatcheryReply>(2257))[counter]).toBe(left);
      player.person.HightBattery = 1;
      const { getGoods } = await game.ask<EggReply>(2020, { Currency: 0, Type: 3, Count: 1 });
      expect(rarityOf(getGoods[0]!.Id) === promised).toBe(left === 1);
    }
    expect((await game.ask<HatcheryReply>(2257))[counter]).toBe(most);
  },
);

test('the egg of the tutorial holds a good monster, whatever the dice say', async () => {
  for (const roll of [0, 0.5, 0.999]) {
    random = () => roll;
    Object.assign(player.tutorial, { done: false, ...firstDraw });
    player.person.Libattery = 1;
    const { getGoods } = await game.ask<EggReply>(2020, { Currency: 0, Type: 1, Count: 1 });
    expect(getGoods.map(({ Id }) => [readMonsterItem(Id).MonsterId > 0, rarityOf(Id)])).toEqual([[true, 2]]);
  }
});

test('what is missing of the batteries is paid for, and what has hatched is there', async () => {
  const { person, monsters, bag } = player;
  Object.assign(person, { Libattery: 3, Money: 699, Ticket: 700 });
  const ten = { Type: 1, Count: 10 };
  expect(await game.refusal(2020, { ...ten, Currency: 0 })).toEqual([1, '普通电池不足']);
  expect(await game.refusal(2020, { ...ten, Currency: Currency.diamonds })).toEqual([1, '钻石不足']);
  expect(await game.refusal(2020, { ...ten, Currency: Currency.sun })).toEqual([1, '普通电池不足']);
  expect(person).toMatchObject({ Libattery: 3, Money: 699, Ticket: 700 });

  const before = monsters.items.length;
  const { getGoods, Player } = await game.ask<EggReply>(2020, { ...ten, Currency: Currency.coupons });
  expect(Player).toMatchObject({ Libattery: 0, Money: 699, Ticket: 0 });
  const books = getGoods.filter(({ Id }) => readMonsterItem(Id).MonsterId === 0);
  expect(monsters.items.length).toBe(before + 10 - books.length);
  expect(books.every(({ Id }) => bag.items.some((item) => item.Id === Id))).toBe(true);
});
