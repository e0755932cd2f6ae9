import { beforeEach, expect, test } from 'vitest';
import { Activity, type ActListReply } from '../src/activities/records';
import type { ChannelOrder, RedItems } from '../src/core/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2024, 4, 1, 2) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
});

const day = 86_400;
const open = (Id?: number) => game.ask<ActListReply>(2065, Id ? { Id } : {});
const entries = ({ Item }: ActListReply, id: number) => Item.find(({ Id }) => Id === id)!.CurActItem;
const hasDot = async () => (await game.ask<RedItems>(2121)).IsNewActTask;

test('a new tribe gets something for each of its first seven days, and then the activity ends', async () => {
  // The menu has a button for activities by then.
  player.person.Level = 3;
  for (let today = 1; today <= 7; today++) {
    await game.ask(2001);
    const { Id, Item } = await open();
    expect([Id, Item[0]!.IsRead, await hasDot()]).toEqual([Activity.sevenDays, 1, true]);
    const states = entries(await open(Activity.sevenDays), Activity.sevenDays).map(({ State }) => State);
    expect(states).toEqual([1, 1, 1, 1, 1, 1, 2, 0, 0, 0, 0, 0, 0].slice(7 - today, 14 - today));

    const claim = { Id: 1000 + today, ActId: Activity.sevenDays };
    const { Money } = player.person;
    const { getGoods, Player } = await game.ask<ActListReply>(2101, claim);
    const diamonds = getGoods.find((goods) => goods.Id === 10001)?.Count ?? 0;
    expect(Player?.Money).toBe(Money + diamonds);
    expect(await game.refusal(2101, claim)).toEqual([1, '奖励已经领取过了']);
    expect(await game.refusal(2101, { ...claim, Id: claim.Id + 1 })).toEqual([1, '还不能领取']);
    expect((await open()).Item[0]!.IsRead).toBe(0);
    world.now += day;
  }
  await game.ask(2001);
  expect(player.monsters.items.some(({ MonsterId }) => MonsterId === 10009)).toBe(true);
  expect((await open(Activity.sevenDays)).Item.map(({ Id }) => Id)).not.toContain(Activity.sevenDays);
  expect(await game.refusal(2101, { Id: 1007, ActId: Activity.sevenDays })).toEqual([1, '活动已经结束']);
});

async function buy(ProductId: number): Promise<void> {
  const { OrderId } = await game.ask<ChannelOrder>(1040, { ProductId });
  await game.ask(1041, { OrderNo: OrderId });
  await game.ask(2258);
}

test('each day of a week thanks for what was paid on it, and the next week begins anew, with what was left by mail', async () => {
  const daily = async () => entries(await open(Activity.dailyRecharge), Activity.dailyRecharge);
  const states = async () => (await daily()).map(({ State }) => State);
  // Wednesday and Thursday.
  await game.ask(2001);
  expect((await open(Activity.dailyRecharge)).Item.find(({ Id }) => Id === 6)!.Act6Index).toBe(2);
  await buy(1001);
  expect(await states()).toEqual([0, 0, 2, 0, 0, 0, 0]);
  world.now += day;
  await game.ask(2001);
  expect(await states()).toEqual([0, 0, 2, 0, 0, 0, 0]);
  const gift = { Id: 6003, ActId: Activity.dailyRecharge };
  expect((await game.ask<ActListReply>(2101, gift)).getGoods).toEqual([{ Id: 20504, Count: 1 }]);
  expect(await states()).toEqual([0, 0, 1, 0, 0, 0, 0]);
  await buy(1001);
  expect(await states()).toEqual([0, 0, 1, 2, 0, 0, 0]);
  world.now += 4 * day;
  await game.ask(2001);
  expect(await states()).toEqual([0, 0, 0, 0, 0, 0, 0]);
  // The gift of Thursday was left.
  const letters = player.messages.mails.filter(({ title }) => title[0] === '每日充值的礼包');
  expect(letters.map(({ Tools }) => Tools)).toEqual([[{ Id: 20502, Count: 1 }]]);
});

test('packs are sold as often as they say, and bargains only in their days', async () => {
  await game.ask(2001);
  await buy(7001);
  const [snacks] = entries(await open(Activity.smallPacks), Activity.smallPacks);
  expect(snacks).toMatchObject({ Id: 7001, State: 1, IsBuy: 1 });
  expect(await game.refusal(1040, { ProductId: 7001 })).toEqual([1, '商品已经无法购买']);

  player.person.Money = 1000;
  const bargain = (Id: number) => ({ Id, ActId: Activity.limitedPacks });
  for (const wrong of [9004, 9005, 1]) {
    expect(await game.refusal(2101, bargain(wrong))).toEqual([1, '商品已经无法购买']);
  }
  await game.ask(2101, bargain(9003));
  expect([player.person.Money, player.person.Libattery]).toEqual([600, 7]);
  expect(await game.refusal(2101, bargain(9003))).toEqual([1, '商品已经无法购买']);
});
