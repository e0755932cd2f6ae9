/*
 * Follows a purchase from its order through payment to the goods, and checks what payments and
 * daily visits do for the VIP level. An order must come first, since a payment names only the
 * order's number; the goods then wait to be collected or arrive by mail. One test adds a product
 * to the shared `features` list and has to take it out again.
 */
import { beforeEach, expect, test } from 'vitest';
import type { BuildingInfo, ChannelOrder } from '../src/core/records';
import type { MailRecord } from '../src/social/mail/records';
import { features } from './features';
import { allProducts, type Product } from './features/purchases';
import type { PlayerCall } from './handlers';
import type { Line } from './line';
import { newState, type Player } from './state';
import { TestWorld } from './test-world';

const day = 86400;
let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1, 2) / 1000, { developer: true });
  [player, game] = await world.enter('stone1', '阿石');
});

const pass = (seconds: number) => {
  world.now += seconds;
};
const home = () => game.ask<BuildingInfo>(2001);
const order = (ProductId: number) => game.ask<ChannelOrder>(1040, { ProductId });
/**
 * Each call places an order of its own, so paying twice for a product means two order numbers.
 */
const pay = async (ProductId: number) => game.ask(1041, { OrderNo: (await order(ProductId)).OrderId });
/**
 * Flattens a mail to its title followed by pairs of item and count, as in ['您购买的商品', 10024, 60].
 */
const mails = async () => {
  const { Items } = await game.ask<{ Items: MailRecord[] }>(1010, { Type: 1 });
  return Items.map(({ Title, Tools }) => [Title, ...Tools.flatMap(({ Id, Count }) => [Id, Count])]);
};

test('what is paid waits to be collected, and comes by mail when nobody does', async () => {
  expect(await order(1000)).toMatchObject({ Value: '6' });
  expect(await game.ask(2258)).toEqual([]);
  await pay(1000);
  expect(await game.ask(2258)).toEqual([{ Id: 10024, Count: 60 }]);
  expect(await game.ask(2258)).toEqual([]);
  expect(player.person.Ticket).toBe(60);

  // Left alone for 61 seconds, the goods go out by mail and can no longer be collected: they are
  // handed over by one way or the other, not both.
  await pay(1000);
  pass(61);
  expect(await mails()).toContainEqual(['您购买的商品', 10024, 60]);
  expect(await game.ask(2258)).toEqual([]);
});

test('what is sold once cannot be ordered again, and whoever pays twice gets the worth of it', async () => {
  let isOwned = false;
  let isOver = false;
  // Built anew whenever the products are asked for, so that `isOnSale` follows the two flags as
  // they change.
  const fund = (): Product => ({
    id: 77,
    price: 30,
    isOnSale: !isOwned && !isOver,
    goods: [{ Id: 10001, Count: 5 }],
    onPaid: () => {
      isOwned = true;
    },
  });
  const products = { products: () => [fund()] };
  // The list is a module's own and outlives this test. Without the `finally` below, product 77
  // would still be on sale in the tests that follow.
  (features as unknown[]).push(products);
  try {
    // Both orders must be placed before either is paid, as the first payment ends the sale.
    const [first, second] = [await order(77), await order(77)];
    // The time of the offer may end while the player pays.
    isOver = true;
    expect(await game.ask(1041, { OrderNo: first.OrderId })).toBe('1');
    expect(await game.ask(2258)).toEqual([{ Id: 10001, Count: 5 }]);
    expect(await game.refusal(1040, { ProductId: 77 })).toEqual([1, '商品已经无法购买']);
    expect(await game.ask(1041, { OrderNo: second.OrderId })).toBe('1');
    // The goods cannot be given again, so the price comes back as item 10024 at ten for one: 30
    // gives 300, just as product 1000 gives 60 for 6.
    expect(await game.ask(2258)).toEqual([{ Id: 10024, Count: 300 }]);
  } finally {
    (features as unknown[]).pop();
  }
});

test('no two products share a number', () => {
  // Only these three parts of a call exist here; a feature whose products need another would find
  // it undefined.
  const call = { player, state: newState(), time: world.now } as PlayerCall;
  const ids = allProducts(call).map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
});

test('payments and days in a row raise the VIP level, and each level brings its gift', async () => {
  expect(await home()).toMatchObject({ IsVipSignIn: 1, VipSignIn: 1 });
  // The first visit of a day still reports 0, the next one 1. The totals fit 10 points for the
  // first day and ten more for each day in a row: 10 + 20 = 30, then 60, then 100.
  for (const experience of [30, 60, 100]) {
    pass(day);
    expect(await home()).toMatchObject({ IsVipSignIn: 0 });
    expect(await home()).toMatchObject({ IsVipSignIn: 1 });
    expect(await game.ask(2244)).toEqual({ VipLv: 0, VipExp: experience, Exp: experience });
  }
  // A day without a visit breaks the row, which starts again at 1.
  pass(2 * day);
  expect(await home()).toMatchObject({ VipSignIn: 1 });

  await game.ask(1000, { Cmd: 'pay%201001' });
  expect(await game.ask(2244)).toEqual({ VipLv: 2, VipExp: 2110, Exp: 3110 });
  const got = await mails();
  // One payment passes two levels at once, and the gift of the lower one must not be skipped.
  expect(got).toContainEqual(['1级会员礼包', 10001, 50, 10004, 5000]);
  expect(got.map(([title]) => title)).toEqual(expect.arrayContaining(['您购买的商品', '2级会员礼包']));
});

test('days that the console lets pass count as days', async () => {
  const { person } = player;
  person.BuySpCount = 2;
  // The console counts in minutes: two days are 2880.
  await game.ask(1000, { Cmd: `wait%20${(2 * day) / 60}` });
  expect(await home()).toMatchObject({ Player: { BuySpCount: 0 }, IsVipSignIn: 0 });
});
