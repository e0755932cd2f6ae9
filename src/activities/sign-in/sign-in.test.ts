import { expect, test } from 'vitest';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';

const PANEL = 'Canvas/loadNode/SignInforTheMonth';
const SIGN = `${PANEL}/bg/sign`;
const GIFT = 'Canvas/loadNodeT/rewardedBox';

test('a player signs in once a day, and again when midnight passes while the days show', async () => {
  const player = await arriveHome();
  // It is two minutes to midnight.
  await comeBackAfter(player, 3.97);
  const { Scut } = await import('../../core/net/Scut');
  const { person, signIn } = player.world.state.players[0]!;
  const { Money, Libattery, HightBattery } = person;
  const open = async () => {
    const { KovData } = await import('../../core/KovData');
    KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/mainUI_Scene', 'open_qiandao_Scene');
    await player.until('the panel', () => player.isShown(PANEL));
    await player.wait(0.5);
  };
  const days = () => player.node(`${PANEL}/bg/days`).children;
  const signed = () => days().filter((day) => day.at('signed').active).length;

  player.world.refuse(2065, '服务器繁忙');
  await open();
  await player.sees('服务器繁忙');
  expect(days()).toHaveLength(0);
  await player.until('the days', () => days().length > 0);
  await player.tap(`${PANEL}/bg/close`);
  await player.wait(0.2);
  expect(player.world.requests.slice(-3).map(({ ActionId }) => ActionId)).toEqual([2121, 2001, 2121]);

  // Another panel of the town waits for replies of the same kind.
  let others = 0;
  for (const action of [2065, 2101] as const) Scut.events.add(action, () => (others += 1));
  await open();
  expect([days().length, signed(), player.isShown(SIGN)]).toEqual([31, 0, true]);
  player.world.delay = 1;
  await player.tap(SIGN);
  await player.tap(SIGN);
  await player.tap(days()[0]!);
  await player.until('the gift', () => player.isShown(GIFT));
  await player.wait(2.5);
  player.world.delay = 0;
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2101)).toHaveLength(1);
  expect([person.Money, person.Libattery]).toEqual([Money + 30, Libattery + 1]);
  expect([signed(), player.isShown(SIGN), others]).toEqual([1, false, 0]);
  player.node(GIFT).active = false;

  // The phone is a little ahead of the server.
  player.leaves(0, 30);
  await player.until('the new day', () => player.isShown(SIGN), 200);
  await player.tap(days()[1]!);
  await player.until('the gift', () => player.isShown(GIFT));
  await player.wait(0.5);
  expect([person.HightBattery, signed(), player.isShown(SIGN)]).toEqual([HightBattery + 1, 2, false]);
  player.node(GIFT).active = false;

  // A new VIP finds the double of the third day.
  Object.assign(signIn, { days: 3, due: 2003 });
  person.VipLv = 1;
  const { Coin } = person;
  await player.tap(`${PANEL}/bg/close`);
  await open();
  const glows = () => days().map((day) => day.at('glow').active);
  expect(glows().slice(0, 4)).toEqual([false, false, true, false]);
  await player.tap(days()[2]!);
  await player.until('the gift', () => player.isShown(GIFT));
  await player.wait(0.5);
  expect([person.Coin, glows()]).toEqual([Coin + 3000, days().map(() => false)]);
});
