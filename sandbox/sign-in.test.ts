/*
 * Plays through a month of sign-ins by moving the test world's clock a day after each claim. It
 * follows the ordinary rewards and the VIP doubles of the third and sixth day, then crosses into
 * the next month. `person` is the world's own record, so setting `VipLv` on it changes the next
 * replies.
 */
import { expect, test } from 'vitest';
import { Activity, type ActListReply } from '../src/activities/records';
import { TestWorld } from './test-world';

const day = 86_400;

test('the days of a month are paid for in turn, and twice to those who become VIPs in time', async () => {
  // Months count from 0, so this is 20 February 2027.
  const world = new TestWorld(Date.UTC(2027, 1, 20, 2) / 1000);
  const [{ person }, line] = await world.enter('stone1', '阿石');
  const open = () => line.ask<ActListReply>(2065, { Id: Activity.signIn });
  const days = async () => (await open()).Item[0]!.CurActItem;
  const signIn = async () => {
    // State 2 marks the day that can be claimed now, 1 a claimed one and 0 one still to come.
    const { Id = 0 } = (await days()).find(({ State }) => State === 2) ?? {};
    await line.ask(2101, { Id });
    world.now += day;
    return Id;
  };
  await signIn();
  await signIn();
  const third = await signIn();
  expect((await days()).map(({ State }) => State).slice(0, 5)).toEqual([1, 1, 1, 2, 0]);
  expect(await open()).toMatchObject({ VIPRewardTaskId: third, VIPRewardState: 0 });
  expect(await line.refusal(2101, { Id: third })).toEqual([1, '奖励已经领取过了']);
  expect(await line.refusal(2101, { Id: third + 500 })).toEqual([1, '还不能领取']);

  person.VipLv = 1;
  expect(await open()).toMatchObject({ VIPRewardTaskId: third, VIPRewardState: 1 });
  const { Coin } = person;
  await line.ask(2101, { Id: third });
  expect(person.Coin).toBe(Coin + 3000);
  expect(await line.refusal(2101, { Id: third })).toEqual([1, '奖励已经领取过了']);

  // The next double waits for a higher level, and comes along with the day after it.
  await signIn();
  await signIn();
  const sixth = await signIn();
  person.VipLv = 2;
  expect(await open()).toMatchObject({ VIPRewardTaskId: sixth, VIPRewardState: 1 });
  const { HightBattery, Libattery } = person;
  // One claim pays for two things: the seventh day and the waiting double of the sixth.
  await signIn();
  expect([person.HightBattery, person.Libattery]).toEqual([HightBattery + 1, Libattery + 2]);
  expect(await open()).toMatchObject({ VIPRewardTaskId: 0, VIPRewardState: 0 });

  // March begins anew, with all its days.
  world.now += 3 * day;
  const march = await days();
  expect([march.length, march[0]!.State, march[1]!.State]).toEqual([31, 2, 0]);
});
