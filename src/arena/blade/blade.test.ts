import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';
import { landOf } from '../../../test/land';
import { comeToMidnight, untilMidnight } from '../../../test/midnight';
import type { Player } from '../../../test/play';
import type { newBattleLogic } from '../../battle/newBattleLogic';
import { fixedHurt } from '../../battle/records';
import type { newBuzheng } from '../../monsters/formation/newBuzheng';
import type { bladeNode } from './bladeNode';

const PAGE = 'Canvas/NewArena/bladeNode';
const CHAT = `${PAGE}/MiddleChatInfo/newCharLayer`;
const BACK = 'Canvas/loadNodeB/headBarTemplate1/back_BT';
const OK = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  tribe.person.Level = 12;
});

/** Through the menu. */
async function enter(): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('NewArena');
  await player.arrivesIn('NewArena');
  await player.wait(0.5);
  await player.tap('刀锋竞技场');
  await player.until('the page', () => player.isShown(PAGE));
  await player.wait(0.3);
}

const order = () => player.world.state.bladeLadders[tribe.serverId]!.order;
const place = () => order().indexOf(tribe.id) + 1;
/** Puts the player on a place. */
function stand(at: number): void {
  order().splice(place() - 1, 1);
  order().splice(at - 1, 0, tribe.id);
}

const cards = () => player.node(`${PAGE}/rivals`).children;
const captions = () => cards().map((card) => player.texts(card.at('beat'))[0]);
const tries = () => player.texts(player.node(`${PAGE}/tries`))[0];
const sent = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);
const choose = (card: number) => player.tap(cards()[card]!.at('beat'));

async function refresh(): Promise<void> {
  await player.tap('刷新');
  await player.wait(0.3);
}

/** Chooses a rival, and the team that the dialog proposes. Settles with the land on which that stands. */
async function fight(card: number): Promise<string> {
  await choose(card);
  await player.until('the formation', () => player.isShown(FIGHT), 20);
  await player.wait(0.5);
  const land = landOf(player);
  await player.tap(FIGHT);
  return land;
}

test('a newcomer beats who stands before him, moves up, and sweeps who is behind him then', async () => {
  await enter();
  expect([place(), captions(), tries()]).toEqual([60, Array(4).fill('挑战'), '今日可挑战:5/5']);
  const rival = order()[57]!;
  const land = await fight(2);
  await player.arrivesIn('NewBattle');
  expect(landOf(player)).toBe(land);
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  await player.until('the battle', () => battle._timecount > 0);
  const Sender = battle.attacklist[0]!.hero;
  for (const { hero } of battle.defendlist) hero.subHp({ ...fixedHurt(1e6), Sender });
  await player.sees('提升至', 60);
  expect([sent(2241)[0], place()]).toEqual([expect.objectContaining({ Id: String(rival), Result: '1' }), 58]);

  await player.arrivesIn('NewArena', 30);
  await player.until('the page', () => cards().length > 0);
  await player.wait(0.5);
  expect([captions(), tries()]).toEqual([['挑战', '挑战', '挑战', '扫荡'], '今日可挑战:4/5']);
  const coins = tribe.person.DFCoin;
  await choose(3);
  await player.sees('排名保持第', 60);
  expect([sent(2123), place()]).toEqual([[expect.objectContaining({ Id: String(rival) })], 58]);
  expect(tribe.person.DFCoin).toBeGreaterThan(coins);
  expect(tries()).toBe('今日可挑战:3/5');

  // Whoever goes home before the answer sees there what it has brought.
  await player.tapAt(480, 320);
  await player.wait(1);
  player.world.delay = 2;
  await choose(3);
  player.world.delay = 0;
  await player.opens('Home_tribal_scene');
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('each try costs what the question said, however slow the line is', async () => {
  await enter();
  tribe.person.Money = 100;
  player.world.delay = 1;
  const buy = () => player.tap(`${PAGE}/tries/left/add`);
  await buy();
  await player.wait(0.5);
  expect(player.texts(player.node('Canvas/loadNodeT/PromptBox'))).toContain('20');
  await player.tap(OK);
  await player.wait(0.5);
  // The first one is still being paid.
  await buy();
  await player.wait(0.3);
  expect(player.isShown('Canvas/loadNodeT/PromptBox')).toBe(false);
  player.world.refuse(2237, '稍后再试');
  await player.sees('稍后再试');
  expect([tribe.person.Money, tries()]).toEqual([80, '今日可挑战:6/5']);
  await buy();
  await player.wait(0.5);
  expect(player.texts(player.node('Canvas/loadNodeT/PromptBox'))).toContain('40');
});

test('neither an old answer nor a purchase without one makes the next try cheaper than it is', async () => {
  await enter();
  tribe.person.Money = 1000;
  const price = async (): Promise<string | undefined> => {
    await player.tap(`${PAGE}/tries/left/add`);
    await player.wait(0.4);
    return player.texts(player.node('Canvas/loadNodeT/PromptBox')).find((text) => /^\d+$/.test(text));
  };
  player.world.delay = 2;
  await player.tap('刷新');
  player.world.delay = 0;
  expect(await price()).toBe('20');
  await player.tap(OK);
  await player.wait(3);
  expect([await price(), tries()]).toEqual(['40', '今日可挑战:6/6']);

  // It was carried out, but the player hears nothing of it, and at first not how things stand.
  player.world.refuse(2235, '服务器没有回应', -1);
  player.world.refuse(2237, '稍后再试');
  tribe.bladeDay.bought = 2;
  await player.tap(OK);
  await player.wait(0.4);
  expect(await price()).toBe('60');
});

test('whoever asks for a price hears it also where the page asks anew meanwhile', async () => {
  await enter();
  const buy = () => player.tap(`${PAGE}/tries/left/add`);
  await buy();
  player.world.refuse(2235, '服务器没有回应', -1);
  player.world.refuse(2237, '稍后再试');
  await player.tap(OK);
  await player.wait(1);
  player.world.delay = 1;
  await buy();
  await player.wait(0.3);
  await player.tap('刷新');
  await player.wait(2);
  expect(player.isShown(OK)).toBe(true);
});

test('who a rival is can be read also where the cards have been made anew meanwhile', async () => {
  await enter();
  player.world.delay = 1;
  await player.tap('刷新');
  await player.wait(0.5);
  await player.tap(cards()[0]!.at('head'));
  await player.until('the rival', () => player.isShown('Canvas/personalInfoNode'), 3);
});

test('of two rivals the player fights the one whose team he has seen last', async () => {
  await enter();
  const [first, second] = [order()[55]!, order()[56]!];
  player.world.delay = 0.6;
  await choose(0);
  await player.wait(0.1);
  await fight(1);
  await player.wait(0.7);
  expect([sent(2118).map(({ Id }) => Number(Id)), sent(2119).map(({ Id }) => Number(Id))]).toEqual([
    [first, second],
    [second],
  ]);
});

test('when the ranks on the cards are old, a refusal brings new ones', async () => {
  await enter();
  stand(30);
  await refresh();
  const behind = captions().indexOf('扫荡');
  stand(40);
  await choose(behind);
  await player.sees('对手的名次已经变化，请重新选择对手');
  await player.wait(0.5);
  expect(player.texts(player.node(`${PAGE}/userNode`))).toContain('第 40 名');
});

test('whoever goes to the shop comes back to the page', async () => {
  await enter();
  const sums = player.node('Canvas/loadNodeB/headBarTemplate1/layoutNode').children.at(-1);
  await player.tap(sums!.at('add'));
  await player.arrivesIn('NewShopScene');
  await player.wait(0.5);
  await player.tap(BACK);
  await player.arrivesIn('NewArena');
  await player.until('the page', () => player.isShown(PAGE));
});

test('who has gone back to the menu is not called back by a late reply', async () => {
  await enter();
  await player.tap(BACK);
  player.world.delay = 1;
  await player.tap('刀锋竞技场');
  await player.wait(0.5);
  await player.tap('刀锋竞技场');
  await player.until('the page', () => player.isShown(PAGE));
  await player.tap(BACK);
  await player.wait(1.5);
  expect(player.isShown(PAGE)).toBe(false);
  await player.tap('刀锋竞技场');
  await player.until('the page', () => player.isShown(PAGE));
  await player.tap('刷新');
  await player.tap('英雄榜');
  await choose(0);
  await player.tap(BACK);
  await player.wait(3);
  expect([player.isShown(PAGE), player.isShown(FIGHT)]).toEqual([false, false]);
  player.world.delay = 0;
  await player.tap('刀锋竞技场');
  await player.wait(0.5);
  expect([player.isShown(PAGE), player.isShown(`${PAGE}/panels/rankNode`)]).toEqual([true, false]);
  await player.tap(BACK);
  await player.tap(BACK);
  await player.arrivesIn('Home_tribal_scene');
});

test('at the hour of the reward the page asks for the next one, ever more seldom, and in silence', async () => {
  await enter();
  const page = player.component<bladeNode>(PAGE, 'bladeNode');
  const SendRewardTimeStamp = Math.floor(player.host.now() / 1000) + 2;
  page.initData({ ...page.getData()!, SendRewardTimeStamp });
  const before = sent(2237).length;
  for (let refusal = 0; refusal < 3; refusal += 1) player.world.refuse(2237, '稍后再试');
  await player.wait(30);
  expect([sent(2237).length - before, player.texts().includes('稍后再试')]).toEqual([3, false]);
  await player.wait(12);
  await player.sees('后发放奖励');
  expect(page.getData()!.SendRewardTimeStamp).toBeGreaterThan(SendRewardTimeStamp);
});

test('the team that defends the place is saved, and its power stays when another one fights', async () => {
  await enter();
  const power = () => player.texts(player.node(`${PAGE}/userNode`))[2];
  await player.tap('防守阵容');
  await player.until('the formation', () => player.isShown(FIGHT));
  await player.wait(0.5);
  await player.tap(FIGHT);
  await player.sees('保存阵容成功');
  expect(tribe.blade.defenders.length).toBeGreaterThan(0);
  await player.wait(0.5);
  const saved = power();
  player.world.refuse(2119, '稍后再试');
  player.world.refuse(2237, '稍后再试');
  await choose(0);
  await player.until('the formation', () => player.isShown(FIGHT));
  await player.wait(0.5);
  player.component<newBuzheng>('Canvas/loadNode/newBuzheng', 'newBuzheng').layer1.team[0]!.CE += 1000;
  await player.tap(FIGHT);
  await player.sees('稍后再试');
  expect(power()).toBe(saved);
});

test('the daily reward comes by mail, also for days on which the player was away', async () => {
  await enter();
  stand(1);
  await comeBackAfter(player, 50);
  const mail = tribe.messages.mails.find(({ title }) => title[0] === '刀锋竞技场每日奖励')!;
  expect(mail.Tools.map(({ Id }) => Id)).toEqual([10001, 10020]);
  // Nobody stays first for ever.
  expect(place()).toBeGreaterThan(1);
});

test.each<[string, () => unknown]>([
  ['the phone is a little ahead of the server', () => player.leaves(0, 30)],
  ['its clock is put wrong', () => player.leaves(0, 2400)],
  [
    'it wakes after midnight, long before its line is back',
    async () => {
      player.leaves(untilMidnight(player) + 60);
      player.world.offline = true;
      await player.wait(100);
      player.world.offline = false;
    },
  ],
  ['the player is in the chat, which stays open', () => player.tap(`${PAGE}/MiddleChatInfo/line`)],
])('new tries come with the day, also where %s', async (_where, live) => {
  comeToMidnight(player);
  await enter();
  tribe.bladeDay.used = 5;
  await refresh();
  expect(tries()).toContain('0/5');
  await live();
  const isChatting = player.isShown(CHAT);
  await player.wait(130);
  expect([tries(), player.isShown(CHAT)]).toEqual(['今日可挑战:5/5', isChatting]);
});

test('who is asked before midnight whether to buy a try, and agrees after it, pays no price that he has not seen', async () => {
  comeToMidnight(player);
  await enter();
  Object.assign(tribe.bladeDay, { used: 6, bought: 1 });
  tribe.person.Money = 100;
  await refresh();
  const question = () => player.texts(player.node('Canvas/loadNodeT/PromptBox'));
  await player.tap(`${PAGE}/tries/left/add`);
  await player.wait(0.5);
  expect(question()).toContain('40');
  player.leaves(untilMidnight(player) + 1);
  await player.tap(OK);
  await player.wait(0.5);
  expect([tries(), question(), tribe.person.Money]).toEqual([
    '今日可挑战:5/5',
    expect.arrayContaining(['20']),
    100,
  ]);
  await player.tap(OK);
  await player.wait(0.5);
  expect([tries(), tribe.person.Money]).toEqual(['今日可挑战:6/6', 80]);
});
