import { expect, test } from 'vitest';
import { arriveAtLogin, arriveHome, comeBackAfter, logIn } from '../../../test/arrive-home';

const NOTICE = 'Canvas/loadNodeT/VIPExpLayer/box';
const ROSES = 'Canvas/loadNode/flowerBox';
const PANEL = 'Canvas/loadNode/VIPLayer/box';

test('whoever comes back the next day hears what it brings, and what VIP levels are worth', async () => {
  const player = await arriveHome();
  await player.wait(1);
  expect(player.isShown(NOTICE)).toBe(false);

  // One thing after the other: first come the roses.
  const tribe = player.world.state.players[0]!;
  tribe.visitors.roses = [{ Id: 7, GoodsId: 4001, Name: '小花', Num: 1, HeadId: 1, HeadPic: '' }];
  await comeBackAfter(player, 24);
  await player.until('the roses', () => player.isShown(ROSES));
  await player.wait(2);
  expect(player.isShown(NOTICE)).toBe(false);
  await player.tap(`${ROSES}/bg/ok`);
  await player.until('the notice', () => player.isShown(NOTICE));
  expect(player.texts(player.node(NOTICE))).toEqual(
    expect.arrayContaining(['连续登入第2日', '20点会员经验', '明日登入可获得30点经验']),
  );
  await player.tap(`${NOTICE}/ok`);
  await player.until('the panel', () => player.isShown(PANEL));
  await player.wait(0.5);
  const texts = (part: string) => player.texts(player.node(`${PANEL}/${part}`));
  expect(texts('state')).toEqual(expect.arrayContaining(['Lv.0', '30/300']));

  // Before the first level there is none, nor after the last.
  expect(player.isShown(`${PANEL}/less`)).toBe(false);
  expect(texts('privileges')).toEqual(expect.arrayContaining(['1级会员特权', '每日购买体力', '+1次']));
  for (let page = 2; page <= 10; page += 1) await player.tap(`${PANEL}/more`);
  expect(player.isShown(`${PANEL}/more`)).toBe(false);
  expect(texts('privileges')).toEqual(expect.arrayContaining(['10级会员特权', '+15分钟', '+20%']));
  expect(texts('gift')).toContain('4K');

  await player.tap(`${PANEL}/state/recharge`);
  await player.arrivesIn('NewShopScene');
  await player.sees('60点券');
});

test('no notice stands in the way of the tutorial', async () => {
  const player = await arriveAtLogin();
  const tribe = player.world.settle('chief01', 'secret1', '小石头');
  Object.assign(tribe.tutorial, { done: false, big: 1, small: 1, hasEgg: false });
  tribe.vip.toldOn = 0;
  await logIn(player, 'chief01', 'secret1');
  await player.tap('Canvas/thirdBG/start');
  await player.arrivesIn('Home_tribal_scene');
  await player.wait(3);
  expect(player.isShown(NOTICE)).toBe(false);
  expect(tribe.vip.toldOn).toBe(0);
});
