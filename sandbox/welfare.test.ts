import { beforeEach, expect, test } from 'vitest';
import type { RedItems } from '../src/core/records';
import type { ContestReply, FundReply, TabList, WelfareClaim } from '../src/welfare/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const day = 86_400;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1, 2) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
  await game.ask(2001);
});

const contest = () => game.ask<ContestReply>(2080);

test('whoever does more than his neighbours comes first, and gets the prize of the day by mail', async () => {
  expect(await contest()).toMatchObject({ Id: 1, Rank: 21, State: 0 });
  expect(await game.refusal(2082, { Type: 1, Id: 1 })).toEqual([1, '还不能领取']);

  for (let stage = 1; stage <= 200; stage++) player.stages.stars[stage] = 3;
  expect(await contest()).toMatchObject({ Rank: 1, Rank1: { NickName: '阿石' }, State: 1 });
  const { GetGoods } = await game.ask<WelfareClaim>(2082, { Type: 1, Id: 1 });
  expect(GetGoods[0]).toEqual({ Id: 10001, Count: 30 });
  expect(await game.refusal(2082, { Type: 1, Id: 1 })).toEqual([1, '奖励已经领取过了']);

  world.now += day;
  expect((await contest()).Id).toBe(2);
  expect(player.messages.mails[0]?.Tools).toContainEqual({ Id: 10001, Count: 300 });
  expect((await game.ask<TabList>(2081)).Items).toEqual([1, 2, 3]);

  // Two more days are over when he comes back: he was first on both, as the strongest and with the greatest town.
  player.person.Level = 1;
  for (const building of player.town.buildings) building.Level = 20;
  world.now += 2 * day;
  expect((await contest()).Id).toBe(4);
  const prizes = player.messages.mails.filter(({ Tools }) => Tools.some(({ Count }) => Count === 300));
  expect(prizes.map(({ text }) => text[2])).toEqual(
    [3, 2, 1].map((past) => `You were number 1 on day ${past} of the contest!`),
  );

  world.now += 2 * day;
  expect((await game.ask<TabList>(2081)).Items).toEqual([2, 3]);
});

test('the button of the funds shows while there is one, with a dot while one has something to pay', async () => {
  const fund = async () => (await game.ask<RedItems>(2121)).Fund;
  expect(await fund()).toBe(1);
  const { OrderId } = await game.ask<{ OrderId: string }>(1040, { ProductId: 50002 });
  expect(await fund()).toBe(1);
  await game.ask(1041, { OrderNo: OrderId });
  expect(await game.refusal(1040, { ProductId: 50002 })).toEqual([1, '商品已经无法购买']);
  expect(await fund()).toBe(2);
  for (let today = 1; today <= 14; today++) {
    const { Items } = await game.ask<FundReply>(2086, { Id: 5 });
    for (const { Id, State } of Items) if (State === 1) await game.ask(2082, { Type: 5, Id });
    world.now += day;
    await game.ask(2001);
  }
  expect((await game.ask<TabList>(2085)).Items).toEqual([4]);
  expect(await fund()).toBe(1);
});
