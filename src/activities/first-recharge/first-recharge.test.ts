import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import { FakeShell } from '../../../test/fake-shell';

const MENU = 'Canvas/loadNodeB/UI_scene/rightLayout';
const BOX = 'Canvas/loadNode/theFirstPunch/box';

test('the first recharge brings a gift, once, and its button goes', async () => {
  const shell = new FakeShell();
  const player = await arriveHome({ shell });
  shell.files.add('3.txt');
  const [tribe] = player.world.state.players;
  const button = () => player.node(MENU).children[0]!;
  const open = async () => {
    await player.until('the menu', () => player.isShown(MENU));
    await player.tap(button());
    await player.until('the gift', () => player.isShown(BOX));
    await player.wait(0.5);
  };
  const shown = () => ['recharge', 'claim', 'claimed'].filter((name) => player.isShown(`${BOX}/${name}`));

  player.world.refuse(2065, '服务器繁忙');
  await open();
  await player.sees('服务器繁忙');
  await player.until('the gift', () => shown().length > 0);
  await player.tap(`${BOX}/close`);
  await open();
  expect(shown()).toEqual(['recharge']);
  await player.tap(`${BOX}/recharge`);
  await player.arrivesIn('NewShopScene');
  await player.sees('60点券');
  await player.wait(1);

  // The store answers when the player has left the shop.
  await player.tap('60点券');
  await player.until('the store', () => shell.payments.length > 0);
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('BagScene');
  await player.arrivesIn('BagScene');
  await player.wait(2);
  shell.endPayment();
  const reward = 'Canvas/loadNodeT/rewardedBox';
  await player.until('the coupons', () => player.isShown(reward));
  expect([tribe!.person.Ticket, tribe!.person.VipLv]).toEqual([60, 1]);
  player.node(reward).active = false;
  const level = 'Canvas/loadNode/vipLevelUpItem';
  await player.until('the VIP level', () => player.isShown(level));
  await player.wait(1);
  player.node(level).active = false;

  await player.opens('Home_tribal_scene');
  await player.wait(2);
  await open();
  expect(shown()).toEqual(['claim']);
  player.world.delay = 0.5;
  await player.tap(`${BOX}/claim`);
  await player.tap(`${BOX}/claim`);
  await player.until('the reward', () => player.isShown(reward));
  await player.wait(3);
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2101)).toHaveLength(1);
  expect([shown(), button().active, tribe!.person.HightBattery]).toEqual([['claimed'], false, 1]);
});
