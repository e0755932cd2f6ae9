import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const TREE = 'Canvas/techInfoLayer/scrollView/view/content/tree';
const PANEL = 'Canvas/upgradeSkill';
const AT_ONCE = `${PANEL}/box/buttons/atOnce`;
const RESEARCH = `${PANEL}/box/buttons/research`;
const SPEED = 'Canvas/loadNode/jiasulayer';
const BACK = 'Canvas/loadNodeB/headBarTemplate1/back_BT';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  const { CommonData } = await import('../../core/CommonData');
  tribe = player.world.state.players[0]!;
  Object.assign(tribe.person, { Level: 10, Coin: 1e6, Wood: 1e6, Stone: 1e6, Money: 1000 });
  for (const building of tribe.town.buildings) building.Level = 10;
  CommonData.onShowNextScene('TechCenter');
  await player.arrivesIn('TechCenter');
  await player.until('the branches', () => player.isShown(BACK));
});

async function openTech(name: string): Promise<void> {
  await player.tap('Canvas/techLayer/branch1');
  await player.until('the tree', () => player.isShown(TREE));
  await player.tap(name);
  await player.wait(0.2);
}

const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const texts = (path: string) => player.texts(player.node(path));

test('a player finds his way through the branches', async () => {
  expect(texts('Canvas/techLayer/branch2')).toContain('Lv.12级解锁');
  await player.tap('Canvas/techLayer/branch2');
  expect(sent(2216)).toEqual([]);
  await openTech('开山凿石');
  expect(player.isShown(PANEL)).toBe(false);
  await player.sees('请先研究');
  await player.tap('光合作用');
  await player.tap('各级效果');
  await player.tap(BACK);
  await player.wait(0.2);
  expect([PANEL, TREE, 'Canvas/techLayer'].map((path) => player.isShown(path))).toEqual([false, false, true]);

  // On a slow line two branches can be tapped: the tree of the last one shows, and no other lies below it.
  tribe.person.Level = 12;
  await player.tap('Canvas/techLayer/branch1');
  await player.tap(BACK);
  await player.wait(0.2);
  player.world.delay = 0.5;
  await player.tap('Canvas/techLayer/branch1');
  await player.tap('Canvas/techLayer/branch2');
  await player.wait(1);
  player.world.delay = 0;
  await player.tap(BACK);
  await player.wait(0.2);
  expect(player.isShown(TREE)).toBe(false);
  await player.tap(BACK);
  await player.arrivesIn('Home_tribal_scene');

  // Also who hears nothing of them gets out again.
  const { CommonData } = await import('../../core/CommonData');
  player.world.refuse(2215, '稍后再试');
  CommonData.onShowNextScene('TechCenter');
  await player.sees('稍后再试');
  await player.tap(BACK);
  await player.arrivesIn('Home_tribal_scene');
});

test('a tech is researched, sped up with tools, and done in its time', async () => {
  tribe.bag.items = [{ Id: 20411, Count: 3 }];
  tribe.research.levels = { 700100: 8, 700200: 1 };
  await openTech('光合作用');
  await player.tap(RESEARCH);
  await player.sees('正在研究');
  const { end } = tribe.research.running!;

  // Another tech has to wait, and says what for.
  await player.tap(`${PANEL}/box/close`);
  await player.tap('锋利石斧');
  await player.wait(0.2);
  expect(texts(`${PANEL}/box/needed`)).toContain('8级光合作用升级中');
  await player.tap(RESEARCH);
  expect(sent(2217)).toHaveLength(1);
  player.world.delay = 1;
  await player.tap('加速');
  await player.tap(`${PANEL}/box/close`);
  await player.wait(1.5);
  expect(player.isShown(SPEED)).toBe(false);
  player.world.delay = 0;
  await player.tap('锋利石斧');
  await player.wait(0.2);
  await player.tap('加速');
  await player.until('the tools', () => player.isShown(SPEED));
  await player.tap('使用');
  await player.wait(0.2);
  expect(tribe.research.running?.end).toBe(end - 300);
  await player.tap(`${SPEED}/box/close`);
  await player.tap(`${PANEL}/box/close`);

  const asked = sent(2216).length;
  const left = end - 300 - Math.floor(player.host.now() / 1000);
  await player.wait(left + 3);
  expect(tribe.research.levels[700100]).toBe(9);
  expect(sent(2216)).toHaveLength(asked + 1);
  expect(texts(`${TREE}/frame0`)).toContain('(9/10)');
  expect(sent(2001)).toHaveLength(1);
});

test('a level that asks for no other techs lists none', async () => {
  const { tables } = await import('../../core/tables/tables');
  tables.NeiChengTecData[700301]!.tecguide = '[]';
  tribe.research.levels = { 700100: 1, 700200: 1, 700300: 1 };
  await openTech('开山凿石');
  expect(texts(`${PANEL}/box/needed`).join()).toMatch(/^科研中心 4级,木材/);
});

test('after a refusal the tree shows how things stand, but never to who has left it', async () => {
  tribe.research.levels = { 700100: 3 };
  await openTech('光合作用');
  // It has come from elsewhere.
  tribe.research.levels = { 700100: 4 };
  player.world.refuse(2217, '请稍后再试');
  await player.tap(RESEARCH);
  await player.sees('请稍后再试');
  await player.wait(0.2);
  expect(texts(PANEL)).toContain('4/10');

  player.world.delay = 0.5;
  for (const pause of [0.3, 0.8]) {
    player.world.refuse(2217, '请稍后再试');
    await player.tap(RESEARCH);
    await player.wait(pause);
    await player.tap(BACK);
    await player.wait(2);
    expect([pause, player.isShown(TREE)]).toEqual([pause, false]);
    await openTech('光合作用');
    await player.wait(1);
  }
});

test('the next level comes at once for the price that is shown, and opens what lies behind', async () => {
  tribe.research.levels = { 700100: 7 };
  tribe.person.Stone = 0;
  await openTech('光合作用');
  expect(texts(`${PANEL}/box/needed`)).toEqual(expect.arrayContaining(['石头 0/6.7K', '购买']));
  // Only diamonds make up for what is missing.
  await player.tap(RESEARCH);
  expect(sent(2217)).toEqual([]);
  const price = Number(texts(`${AT_ONCE}/paid/price`)[0]);
  await player.tap(AT_ONCE);
  await player.sees(`确定要消耗 ${price} 钻石？`);
  player.world.delay = 1;
  await player.tap('确定');
  await player.tap(AT_ONCE);
  await player.wait(2.5);
  // The level has come; its new price is still on its way.
  await player.tap(AT_ONCE);
  await player.wait(2);
  expect(sent(2218)).toHaveLength(1);
  expect(tribe.person.Money).toBe(1000 - price);
  expect(texts(PANEL)).toContain('8/10');
  player.world.delay = 0;

  // The price of one tech is not that of the next one that the player looks at.
  await player.tap(`${PANEL}/box/close`);
  player.world.delay = 1;
  await player.tap('光合作用');
  await player.tap(`${PANEL}/box/close`);
  await player.wait(0.5);
  await player.tap('锋利石斧');
  await player.wait(0.7);
  expect(texts(`${AT_ONCE}/paid/price`)).toEqual(['…']);
  await player.wait(1);
  player.world.delay = 0;

  // A short research is free.
  tribe.person.Stone = 1e6;
  await player.tap(`${PANEL}/box/close`);
  expect(player.isShown(`${TREE}/link0/New Sprite`)).toBe(false);
  await player.tap('锋利石斧');
  await player.wait(0.2);
  await player.tap(AT_ONCE);
  await player.wait(0.2);
  expect(player.isShown(`${TREE}/link0/New Sprite`)).toBe(true);
  await player.tap(`${PANEL}/box/close`);
  await player.tap('开山凿石');
  await player.sees('锋利石斧 1级');
});
