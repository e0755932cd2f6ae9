import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
const RING = 'Canvas/loadNodeB/UI_scene/middlebutton';
const SCREEN = 'Canvas/loadNode/newCityBulidScene';
const UPGRADE = `${SCREEN}/newUpgradeLayer`;
const BUILD = `${UPGRADE}/ui_bg42/right/upBtn`;
const AT_ONCE = `${UPGRADE}/ui_bg42/left/atOnce`;
const SPEED = 'Canvas/loadNode/jiasulayer';
const FINISH = `${SPEED}/box/finish`;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  Object.assign(tribe.person, { Coin: 1e6, Wood: 1e6, Stone: 1e6, Money: 1000 });
  for (const building of tribe.town.buildings) if (building.Level) building.Level = 10;
  tribe.bag.items = [{ Id: 20401, Count: 3 }];
  await refreshHome();
});

async function refreshHome(): Promise<void> {
  const { Scut } = await import('../../core/net/Scut');
  await player.during(Scut.send({ ActionId: 2001 }));
  await player.wait(0.1);
}

/** Lets a construction run that still takes so many seconds. */
async function build(building: number, seconds: number): Promise<{ end: number }> {
  const end = Math.floor(player.host.now() / 1000) + seconds;
  tribe.town.construction = { building, seconds, end, help: null };
  await refreshHome();
  return { end };
}

/** Taps a building, and then what its ring offers. Before the main city may hang a sign, but not before its name. */
async function choose(building: number, offer: string): Promise<void> {
  await player.tap(`${TOWN}/${building}${building === 1 ? '/spBG/plate' : ''}`);
  await player.until('the ring', () => player.isShown(RING));
  await player.wait(0.3);
  await player.tap(offer);
  await player.wait(0.3);
}

const level = (building: number) => tribe.town.buildings.find(({ Id }) => Id === building)?.Level;
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action).length;
const numberIn = (path: string) => Number(player.texts(player.node(path)).find((text) => /^\d+$/.test(text)));

test('a building is raised, sped up with tools and finished for the price that was shown', async () => {
  await choose(1, '升级');
  expect(player.texts(player.node(UPGRADE))).toEqual(expect.arrayContaining(['主城', 'Lv.10', 'Lv.11']));
  await player.tap(BUILD);
  await player.wait(0.2);
  expect(player.isShown(UPGRADE)).toBe(false);
  expect(player.isShown(`${TOWN}/buliding`)).toBe(true);

  await choose(1, '升级');
  const before = numberIn(FINISH);
  await player.tap('使用');
  await player.wait(0.5);
  expect(numberIn(FINISH)).toBe(before - 5);

  // Without the player's word nothing is spent.
  await player.tap(FINISH);
  await player.sees(`确定要消耗 ${before - 5} 钻石？`);
  await player.tap(`${SPEED}/spendMoneyMindBox/content/close`);
  expect(sent(2009)).toBe(0);
  await player.tap(FINISH);
  await player.wait(0.3);
  await player.tap('确定');
  await player.wait(0.2);
  expect([level(1), tribe.person.Money]).toEqual([11, 1000 - (before - 5)]);
  expect([SPEED, `${TOWN}/buliding`].some((path) => player.isShown(path))).toBe(false);
  await player.sees('LV.11主城');
});

test('a construction shows as soon as the town can be asked', async () => {
  await choose(1, '升级');
  for (let time = 0; time < 2; time += 1) player.world.refuse(2001, '请稍后再试');
  await player.tap(BUILD);
  await player.wait(1);
  expect([player.isShown(UPGRADE), player.isShown(`${TOWN}/buliding`)]).toEqual([false, false]);
  await player.wait(6);
  expect(player.isShown(`${TOWN}/buliding`)).toBe(true);
});

test('a double tap uses up one tool', async () => {
  await build(1, 3600);
  await choose(1, '升级');
  await player.tapsOn('使用', 2, 0.2);
  await player.wait(0.5);
  expect(tribe.bag.items).toEqual([{ Id: 20401, Count: 2 }]);
});

test('buildings rise at once, one order at a time and each at the price shown, while another is under construction', async () => {
  tribe.town.buildings.find(({ Id }) => Id === 1)!.Level = 13;
  tribe.town.buildings.find(({ Id }) => Id === 12)!.Level = 11;
  await build(13, 600);
  await choose(12, '升级');
  const price = numberIn(AT_ONCE);
  await player.tap(AT_ONCE);
  await player.wait(0.3);
  await player.tap(`${UPGRADE}/spendMoneyMindBox/content/noMind`);
  player.world.delay = 1;
  await player.tap('确定');
  await player.tap(AT_ONCE);
  await player.tap(BUILD);
  await player.wait(1.5);
  // The level has come, its new price has not.
  await player.tap(AT_ONCE);
  await player.wait(1);
  expect([level(12), tribe.person.Money]).toEqual([12, 1000 - price]);
  expect(player.texts(player.node(UPGRADE))).toContain('Lv.12');
  expect(numberIn(AT_ONCE)).toBeGreaterThan(price);
  expect(player.isShown(`${TOWN}/buliding`)).toBe(true);

  // A refusal leaves everything as it is, for another try.
  player.world.delay = 0;
  tribe.person.Money = 0;
  await player.tap(AT_ONCE);
  await player.sees('钻石不足');
  tribe.person.Money = 1000;
  await player.wait(0.5);
  // A second tap in the same moment does not mean the level after the next.
  await player.tapsOn(AT_ONCE, 2, 0.3);
  expect(level(12)).toBe(13);
  expect(sent(2009)).toBe(3);
});

test('where a construction is refused the player sees what he lacks, and what it costs then', async () => {
  await choose(1, '升级');
  const price = numberIn(AT_ONCE);
  // Robbed meanwhile.
  tribe.person.Wood = 7;
  await player.tap(BUILD);
  await player.sees('木材不足');
  await player.wait(0.3);
  expect(player.texts(player.node(UPGRADE))).toContainEqual(expect.stringMatching(/^木材 7\//));
  const newPrice = numberIn(AT_ONCE);
  expect(newPrice).toBeGreaterThan(price);
  const { Money } = tribe.person;
  await player.tap(AT_ONCE);
  await player.wait(0.3);
  await player.tap('确定');
  await player.wait(0.3);
  expect(tribe.person.Money).toBe(Money - newPrice);
});

test('a price holds only for the levels that the player sees', async () => {
  tribe.town.buildings.find(({ Id }) => Id === 1)!.Level = 10;
  await build(13, 200);
  await choose(1, '升级');
  const price = numberIn(AT_ONCE);
  const rows = player.node(`${UPGRADE}/ui_bg42/board/rows`);
  player.leaves(120);
  await player.wait(1.1);
  const [time] = player.texts(player.node(`${TOWN}/buliding`)).slice(-1);
  expect(time).toMatch(/^00:01:/);
  expect(player.texts(rows)).toContain(time);

  // The main city rises on another phone, while the player is asked whether he pays.
  tribe.town.buildings.find(({ Id }) => Id === 1)!.Level = 11;
  await player.tap(AT_ONCE);
  await player.sees(`确定要消耗 ${price} 钻石？`);
  await player.until('the end of the construction', () => tribe.town.construction === null, 100);
  await player.wait(2);
  expect(player.texts(player.node(UPGRADE))).toEqual(expect.arrayContaining(['Lv.11', 'Lv.12']));
  expect(player.texts(player.node(UPGRADE))).not.toContain(`确定要消耗 ${price} 钻石？`);
  const newPrice = numberIn(AT_ONCE);
  expect(newPrice).toBeGreaterThan(price);
  await player.tap(AT_ONCE);
  await player.sees(`确定要消耗 ${newPrice} 钻石？`);
  await player.wait(0.3);
  await player.tap('确定');
  await player.wait(0.2);
  expect([level(1), tribe.person.Money]).toEqual([12, 1000 - newPrice]);
});

test('of two buildings that the player taps on a slow line the last one stays', async () => {
  player.world.delay = 2;
  await choose(12, '升级');
  player.world.delay = 0;
  await choose(1, '升级');
  await player.wait(3);
  expect(sent(2228)).toBe(2);
  expect(player.texts(player.node(UPGRADE))).toContain('主城');
});

test('whoever closes a building after it has risen is not shown it again with its new price', async () => {
  tribe.town.buildings.find(({ Id }) => Id === 1)!.Level = 13;
  await choose(12, '升级');
  await player.tap(AT_ONCE);
  await player.wait(0.3);
  player.world.delay = 0.5;
  await player.tap('确定');
  await player.until('the question for the new price', () => sent(2228) === 2);
  await player.tapAt(5, 5);
  await player.wait(1.5);
  expect([level(12), player.isShown(UPGRADE)]).toEqual([11, false]);
});

test('whoever waits for the main city while it rises is led to what makes that faster', async () => {
  await build(1, 600);
  await choose(12, '升级');
  await player.tap('前往');
  await player.until('the tools', () => player.isShown(SPEED));
  expect(player.isShown(UPGRADE)).toBe(false);
});

test('whoever goes on before the answer comes finds what he has paid for when he is back', async () => {
  await choose(1, '升级');
  const price = numberIn(AT_ONCE);
  await player.tap(AT_ONCE);
  await player.wait(0.3);
  player.world.delay = 2;
  await player.tap('确定');
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onShowNextScene('petWorkScene');
  await player.arrivesIn('petWorkScene');
  player.leaves(600);
  await player.wait(5);
  player.world.delay = 0;
  await player.tap('Canvas/back');
  await player.arrivesIn('Home_tribal_scene');
  await player.sees('LV.11主城');
  expect(tribe.person.Money).toBe(1000 - price);
  // The buildings that the main city has repaired are shown first.
  await player.wait(25);
  await choose(1, '升级');
  expect(player.texts(player.node(UPGRADE))).toContain('Lv.12');
});

test('what a dead line has kept from the town is built before the next request, and paid once', async () => {
  await choose(1, '升级');
  await player.tap(AT_ONCE);
  player.world.offline = true;
  await player.tap('确定');
  player.world.offline = false;
  await refreshHome();
  await player.wait(0.2);
  expect([level(1), sent(2009)]).toEqual([11, 1]);
  expect(player.texts(player.node(UPGRADE))).toContain('Lv.12');
});

test('the player sees what is missing, and where to get it', async () => {
  Object.assign(tribe.person, { Wood: 50 });
  await build(13, 600);
  await choose(12, '升级');
  const rows = player.node(`${UPGRADE}/ui_bg42/board/rows`);
  expect(player.texts(rows)).toEqual(
    expect.arrayContaining(['主城 11级', '木材 50/1.3K', '10级伐木场升级中']),
  );
  await player.tap('加速');
  await player.until('the tools', () => player.isShown(SPEED));
  expect(player.isShown(UPGRADE)).toBe(false);
  await player.tap(`${SPEED}/box/close`);

  await choose(12, '升级');
  await player.tap('前往');
  await player.wait(0.2);
  expect(player.texts(player.node(`${UPGRADE}/ui_bg42/title`))).toEqual(['主城']);
  const wood = rows.children.find((row) => player.texts(row).some((text) => text.startsWith('木材 50/')));
  await player.tap(wood!.at('add'));
  await player.arrivesIn('NewShopScene');
});

test('the last seconds are free, and when they are over there is nothing left to speed up', async () => {
  await build(13, 103);
  await choose(13, '升级');
  expect(player.texts(player.node(FINISH))).toContain('立即完成');
  await player.wait(4);
  expect(player.texts(player.node(FINISH))).toEqual(['免费完成']);

  // Another panel comes and goes: refusals are this one's again.
  const { KovData } = await import('../../core/KovData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/achieveScene', 'open'));
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/achieveScene', 'close_button'));
  await player.wait(0.2);
  player.world.refuse(2009, '请稍后再试');
  await player.tap(FINISH);
  await player.sees('请稍后再试');
  expect(player.world.requests.map(({ ActionId }) => ActionId).slice(-3)).toEqual([2009, 2001, 2121]);

  await player.wait(100);
  expect(player.isShown(SPEED)).toBe(false);
  await player.sees('LV.11伐木场');
  expect(tribe.person.Money).toBe(1000);
});

test('several tools are used at a time', async () => {
  const { end } = await build(13, 3600);
  await choose(13, '升级');
  await player.tap('多个');
  const box = 'Canvas/loadNode/jiasuUseLayer/box';
  await player.until('the choice', () => player.isShown(box));
  await player.drag(`${box}/amount/slider/handle`, 400, 0);
  await player.tap(`${box}/amount/minus`);
  await player.tap(`${box}/use`);
  await player.wait(0.1);
  expect(tribe.bag.items).toEqual([{ Id: 20401, Count: 1 }]);
  expect(tribe.town.construction?.end).toBe(end - 600);
  expect(player.isShown(SPEED)).toBe(true);
});

test('a table tells what each level of a building brings', async () => {
  await choose(1, '查看');
  const table = player.node(`${SCREEN}/building`);
  expect(player.texts(table)).toEqual(expect.arrayContaining(['10级', '免费完成时间', '1分40秒']));
  await player.tap(`${SCREEN}/building/content/closeBtn`);
  expect(table.shown).toBe(false);
});
