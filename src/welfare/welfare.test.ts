import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../sandbox/state';
import { arriveHome, comeBackAfter } from '../../test/arrive-home';
import { FakeShell } from '../../test/fake-shell';
import type { Player } from '../../test/play';

const REWARD = 'Canvas/loadNodeT/rewardedBox';
const PANEL = 'Canvas/loadNode/welfareLayer';
const FUNDS = 'Canvas/loadNode/fundLayer';

let player: Player;
let tribe: Tribe;
let shell: FakeShell;

beforeEach(async () => {
  shell = new FakeShell();
  player = await arriveHome({ shell });
  // The store is there for those who are home already.
  shell.files.add('3.txt');
  tribe = player.world.state.players[0]!;
  tribe.person.Level = 5;
  // No building opens, and is presented, while he is at this.
  for (const building of tribe.town.buildings) building.Level ||= 1;
  await player.opens('Home_tribal_scene');
});

async function open(button: string): Promise<void> {
  await player.sees(button);
  await player.wait(0.5);
  await player.tap(button);
  await player.wait(0.5);
}

/** On another day. Stores log their players in themselves; this one does not. */
async function comeBack(days: number): Promise<void> {
  shell.files.clear();
  await comeBackAfter(player, 24 * days);
  shell.files.add('3.txt');
  const notice = 'Canvas/loadNodeT/VIPExpLayer';
  await player.until('the notice of the day', () => player.isShown(notice));
  await player.wait(0.5);
  await player.tap(`${notice}/box/close`);
  await player.wait(0.5);
}

/** Whoever has paid rises in VIP level. */
async function closeVipLevel(): Promise<void> {
  const box = 'Canvas/loadNode/vipLevelUpItem';
  await player.until('the VIP level', () => player.isShown(box));
  await player.wait(1);
  await player.tap(box);
  await player.until('its end', () => !player.isShown(box));
}

async function closeReward(): Promise<void> {
  await player.until('the reward', () => player.isShown(REWARD));
  await player.until('its end', () => !player.isShown(REWARD), 20);
}

const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const dots = (panel = PANEL) =>
  player
    .node(`${panel}/box/tabs`)
    .children.filter(({ active }) => active)
    .map((tab) => tab.at('dot').active);
const rows = (page: string, panel = PANEL) =>
  player
    .node(`${panel}/box/pages/${page}/scrollView/view/content`)
    .children.filter(({ active }) => active)
    .sort((one, other) => other.y - one.y);
const gifts = (page: string, panel = PANEL) =>
  rows(page, panel).map((row) =>
    player
      .texts(row)
      .filter((text) => !/^\d/.test(text))
      .sort()
      .join(' ')
      .replace(/\n/g, ''),
  );

test('an afternoon in the game brings its gifts, and the next day brings them again', async () => {
  await open('福利');
  await player.tap('在线奖励');
  await player.sees('下一份奖励');
  expect(gifts('onlineLayer')[0]).toBe('在线5分钟 未领取');

  // The page counts on by itself, and asks when a gift is due.
  const before = asked(2083).length;
  await player.wait(290);
  expect(asked(2083)).toHaveLength(before);
  await player.until('a gift', () => gifts('onlineLayer')[0] === '在线5分钟 领取');
  await player.wait(3);
  expect(asked(2083)).toHaveLength(before + 1);
  expect(dots()).toEqual([false, true, false]);

  // Twice on a slow line is once.
  player.world.delay = 0.3;
  const { Coin } = tribe.person;
  await player.tap('领取');
  await player.tap('领取');
  player.world.delay = 0;
  await closeReward();
  expect(asked(2082)).toHaveLength(1);
  expect(tribe.person.Coin).toBe(Coin + 2000);
  expect(gifts('onlineLayer').at(-1)).toBe('在线5分钟 已领取');
  expect(dots()).toEqual([false, false, false]);

  await player.tap(`${PANEL}/box/close`);
  await player.wait(0.5);
  expect(asked(2121).length).toBeGreaterThan(0);
  await comeBack(1);
  await open('福利');
  await player.tap('在线奖励');
  await player.wait(0.5);
  expect(gifts('onlineLayer')[0]).toBe('在线5分钟 未领取');
});

test('when today has no more gifts, nobody asks for them every second, not even a phone that is a day slow', async () => {
  const { state } = await import('../core/CommonData/state');
  state._server_difference_Time = 86_400;
  tribe.online.seconds = 7200;
  await open('福利');
  await player.tap('在线奖励');
  await player.sees('明天再来吧');
  const before = asked(2083).length;
  await player.wait(10);
  expect(asked(2083)).toHaveLength(before);
});

test('a slow or refusing server leaves no page under the wrong tab', async () => {
  player.world.refuse(2080, '服务器繁忙');
  await open('福利');
  await player.sees('服务器繁忙');
  // In the last seconds of a day, while nobody is ranked yet.
  const { CommonData } = await import('../core/CommonData');
  const Data = { Id: 5, Rank: 21, EndTimeStamp: CommonData.get_server_CurTime() + 5 };
  player.world.damage(2080, JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2080, Data }));
  await player.tap('开服排名');
  await player.sees('今日榜单:鲜花榜\r\n明日榜单:无');
  await player.sees('未上榜');
  await player.sees('今日榜单:冒险榜\r\n明日榜单:总战力榜');

  player.world.delay = 2;
  await player.tap('在线奖励');
  player.world.delay = 0.5;
  await player.tap('财源广进');
  player.world.delay = 0;
  await player.sees('购买月卡');
  await player.wait(3);
  expect(player.isShown(`${PANEL}/box/pages/onlineLayer`)).toBe(false);
  expect(player.isShown(`${PANEL}/box/pages/yuekaLayer`)).toBe(true);

  // Whoever closes the panel has closed it, whatever still comes.
  player.world.delay = 1;
  await player.tap('开服排名');
  await player.tap(`${PANEL}/box/close`);
  await player.wait(3);
  expect(player.isShown(PANEL)).toBe(false);
});

test('a gift that was taken on another phone is not offered for good', async () => {
  tribe.online.seconds = 300;
  await open('福利');
  await player.tap('在线奖励');
  await player.sees('领取');
  tribe.online.claimed = [1];
  await player.tap('领取');
  await player.wait(0.5);
  expect([asked(2082).length, gifts('onlineLayer').at(-1)]).toEqual([1, '在线5分钟 已领取']);
});

test('a card is paid once, and brings its goods every day until it ends', async () => {
  await open('福利');
  await player.tap('财源广进');
  await player.sees('购买月卡');
  const { Money } = tribe.person;

  // Whoever is in a hurry, and then gives up.
  await player.tap('购买月卡');
  await player.until('the store', () => shell.payments.length === 1);
  await player.tap('购买月卡');
  await player.sees('上一笔支付尚未完成');
  shell.endPayment('1');
  await player.sees('支付失败');
  expect(tribe.visitors.cardEnd).toBe(0);

  // The page hears of it late: until then nothing can be paid again.
  await player.tap('购买月卡');
  await player.until('the store', () => shell.payments.length === 2);
  player.world.refuse(2084, '服务器繁忙');
  shell.endPayment();
  await player.sees('服务器繁忙');
  await player.tap('购买月卡');
  await player.sees('上一笔支付尚未完成');
  await player.sees('领取月卡');
  expect(shell.payments).toHaveLength(2);
  await player.sees('剩余:30天');
  await player.wait(1);
  const { CommonData } = await import('../core/CommonData');
  expect(CommonData.getPlayerInfo()?.Money).toBe(Money + 300);

  await closeVipLevel();

  await player.tap('领取月卡');
  await closeReward();
  expect(tribe.person.Money).toBe(Money + 400);
  await player.sees('今日已领取');

  await comeBack(27);
  await open('福利');
  await player.tap('财源广进');
  await player.sees('领取月卡');
  await player.tap('领取月卡');
  await closeReward();
  await player.sees('只需￥24!');
  await player.tap('续费月卡');
  await player.until('the store', () => shell.payments.length === 3);
  shell.endPayment();
  // The days that were left are not lost.
  await player.sees('剩余:33天');
});

test('a fund pays what it has promised, also to whom the store has answered late', async () => {
  await open('基金');
  await player.sees('￥98购买一次');
  expect(gifts('growthFundLayer', FUNDS)[0]).toBe('冒险者达到5级 未达成');
  await player.tap('购买');
  await player.until('the store', () => shell.payments.length === 1);
  await player.tap(`${FUNDS}/box/close`);
  await player.wait(60);
  shell.endPayment();
  await player.sees('支付成功');
  await player.wait(1);
  expect(player.isShown(FUNDS)).toBe(false);
  await closeVipLevel();

  await open('基金');
  await player.sees('0/5100');
  const inOrder = ['冒险者达到5级 领取', '冒险者达到10级 未达成'];
  expect(gifts('growthFundLayer', FUNDS).slice(0, 2)).toEqual(inOrder);
  const { Money, Libattery } = tribe.person;
  await player.tap('领取');
  await closeReward();
  expect([tribe.person.Money, tribe.person.Libattery]).toEqual([Money + 150, Libattery + 1]);
  await player.sees('150/5100');
  expect(gifts('growthFundLayer', FUNDS)[0]).toBe(inOrder[1]);
});

test('a fund that the store is still checking is not paid twice, and shows once it is paid', async () => {
  await open('基金');
  await player.sees('￥98购买一次');
  await player.tap('购买');
  await player.until('the store', () => shell.payments.length === 1);
  shell.endPayment('2');
  await player.sees('审核中');
  await player.wait(60);
  await player.tap('购买');
  await player.sees('上一笔支付尚未完成');

  shell.endPayment();
  await player.sees('支付成功');
  await player.sees('0/5100');
  expect(shell.payments).toHaveLength(1);
});

test('a fund that was bought on another phone shows as soon as the player wants to buy it', async () => {
  await open('基金');
  await player.sees('￥98购买一次');
  tribe.funds.level = 5;
  await player.tap('购买');
  await player.sees('支付失败');
  await player.sees('0/5100');
  expect(shell.payments).toEqual([]);
  player.expectsError('商品已经无法购买');
});
