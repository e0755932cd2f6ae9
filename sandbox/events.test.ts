import { beforeEach, expect, test } from 'vitest';
import type { SpinReply } from '../src/activities/events/records';
import { Activity, type ActListReply } from '../src/activities/records';
import type { RedItems } from '../src/core/records';
import type { Line } from './line';
import type { Player } from './state';
import { wheels } from './tables/activities/wheels';
import { TestWorld } from './test-world';

const day = 86400;

let luck: number;
let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  // The last day of a round.
  luck = 0;
  world = new TestWorld(Date.UTC(2024, 4, 1, 2) / 1000, { random: () => luck });
  [player, game] = await world.enter('stone1', '阿石');
});

const events = async (Id: number) => {
  const reply = await game.ask<ActListReply>(2065, { Id });
  const entry = (id: number) => reply.Item.find((one) => one.Id === id)!;
  return { ...reply, wheels: entry(Activity.wheels), stamina: entry(12), cards: entry(13) };
};

test('all stamina that is spent turns the wheels, but not what comes back of it', async () => {
  const spent = async () => (await events(Activity.wheels)).wheels.DishItem[0];
  await game.ask(2012);
  expect(await spent()).toBe(1);
  player.board.cleared.push(1, 2);
  const { Sp } = player.person;
  // He gives one adventure up, and sets out for another.
  await game.ask(2011, { Id: 2 });
  expect(player.person.Sp).toBeLessThan(Sp);
  expect(await spent()).toBe(1 + Sp - player.person.Sp);
});

test('each wheel takes the stamina for itself, and its prizes follow their odds', async () => {
  player.stamina.spent = 155;
  expect((await events(Activity.wheels)).wheels.DishItem).toEqual([155, 0, 0]);
  const spin = (Id: number) => game.ask<SpinReply>(2268, { Id });
  expect(await spin(1)).toEqual({ ActId: 1, Id: 1, GetGoods: [{ Id: 10004, Count: 1000 }] });
  luck = 0.9999;
  const { Money } = player.person;
  expect(await spin(2)).toEqual({ ActId: 2, Id: 12, GetGoods: [{ Id: 10001, Count: 100 }] });
  expect(player.person.Money).toBe(Money + 100);
  expect((await events(Activity.wheels)).wheels.DishItem).toEqual([155, 60, 150]);
  expect(await game.refusal(2268, { Id: 2 })).toEqual([1, '抽奖次数不足，多消耗体力可以获得']);
  expect(await game.refusal(2268, { Id: 3 })).toEqual([1, '抽奖次数不足，多消耗体力可以获得']);
  for (const { prizes } of wheels) {
    expect(prizes.reduce((sum, [, , chance]) => sum + chance, 0)).toBe(100);
  }
});

test('the neighbours help to open the chests, and a new round begins after a day of rest', async () => {
  player.stamina.spent = 320;
  const { stamina, ChickActSp } = await events(Activity.stamina);
  expect(ChickActSp).toBe(320);
  const chests = stamina.CurActItem.filter(({ Id }) => Id > 100);
  // In five and a half days there is time for all but the last.
  expect(chests.map(({ State }) => State)).toEqual([2, 2, 2, 2, 0]);
  const rows = stamina.CurActItem.filter(({ Id }) => Id <= 10);
  expect(rows.map(({ State }) => State)).toEqual([2, 2, 0, 0, 0, 0, 0, 0]);
  for (const { Id } of [chests[0]!, rows[0]!]) {
    expect((await game.ask<ActListReply>(2101, { Id, ActId: 12 })).getGoods.length).toBeGreaterThan(0);
    expect(await game.refusal(2101, { Id, ActId: 12 })).toEqual([1, '奖励已经领取过了']);
  }

  const { ServerAct, ServerActTime } = await game.ask<RedItems>(2121);
  expect([ServerAct, ServerActTime]).toEqual([1, '2024-04-26 0:00:00- 2024-05-01 0:00:00']);
  world.now += day;
  expect((await game.ask<RedItems>(2121)).ServerAct).toBe(2);
  expect((await events(Activity.stamina)).Item).toEqual([]);
  expect(await game.refusal(2268, { Id: 1 })).toEqual([1, '活动已经结束']);
  world.now += day;
  const next = await events(Activity.stamina);
  expect(next.wheels.DishItem).toEqual([0, 0, 0]);
  expect(next.stamina.CurActItem.every(({ State }) => State === 0)).toBe(true);
});

test('the cards of the day count what was done on it', async () => {
  const { cards, TowerCardState } = await events(Activity.wheels);
  expect([TowerCardState, cards.CurActItem.length, cards.IsRead]).toEqual([0, 2, 1]);
  Object.assign(player.deeds.today, { victories: 9, rolls: 20, constructions: 5, sweeps: 5 });
  const { Id } = cards.CurActItem[0]!;
  expect(await game.refusal(2101, { Id, ActId: 13 })).toEqual([1, '还不能领取']);
  await game.ask(2269);
  expect((await game.ask<ActListReply>(2101, { Id, ActId: 13 })).getGoods.length).toBeGreaterThan(0);
  const after = await events(Activity.fateCards);
  expect([after.TowerCardState, after.cards.IsRead]).toEqual([1, 0]);
  world.now += 2 * day;
  expect((await events(Activity.fateCards)).TowerCardState).toBe(0);
});
