import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import { Rarity } from '../../core/tables/rows';
import type { fight } from '../../social/radar/fight';
import type { RadarFind } from './records';
import type { showDragonMonster } from './showDragonMonster';

const RADARS = 'Canvas/radar/Sprite_Leida';
const COSTS = 'Canvas/radar/notice_bg';
const ALL = 'Canvas/radar/automatic';
const CARD = 'Canvas/Choujiang_BG';
const LUCK = 'Canvas/Choujiang_Scene/luckyNode';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const blips = () => player.node('Canvas/enemy').children;
const found = () => blips().map((blip) => blip.need<fight<RadarFind>>('fight').get_type());
const isSweeping = () => player.isShown('Canvas/radarNode');
const isIntroducing = () => player.isShown(CARD);
const purse = () =>
  ['li', 'he', 'diamond'].map((name) => player.texts(player.node(`Canvas/purse/${name}`))[0]);
const scans = () => player.world.requests.filter(({ ActionId }) => ActionId === 2020).length;

beforeEach(async () => {
  player = await arriveHome();
  Object.assign(tribe().person, { Libattery: 12, Hebattery: 1, Money: 1000, Luck: 0 });
});

async function enter(): Promise<void> {
  const { Scut } = await import('../../core/net/Scut');
  const { CommonData } = await import('../../core/CommonData');
  CommonData._isNeedGuid = false;
  const { Data } = await player.during(Scut.ask({ ActionId: 2001 }));
  CommonData.setPlayerInfo((Data as { Player: Parameters<typeof CommonData.setPlayerInfo>[0] }).Player);
  await player.opens('RadarDraw');
  await player.wait(0.5);
}

async function scan(radar: 1 | 2 | 3, count: 'one' | 'ten' = 'one'): Promise<void> {
  await player.tap(`${RADARS}${radar}`);
  await player.wait(0.3);
  await player.tap(`${COSTS}/${count}/button`);
}

/** Looks at everybody who is introduced; gives how many that were. */
async function watch(): Promise<number> {
  let introduced = 0;
  await player.until('a monster', () => blips().length > 0);
  while (isSweeping() || isIntroducing()) {
    if (isIntroducing()) {
      introduced += 1;
      await player.tap(CARD);
    }
    await player.wait(0.1);
  }
  return introduced;
}

/** What the next scan finds, by rarity. */
function nextFinds(...rarities: number[]): void {
  const ids = [10001, 10002, 10003, 10004];
  const Items = rarities.map((Pro, index) => ({ Id: 900 + index, MonsterId: ids[Pro], Pro, Star: 1 }));
  const Data = { Items, Player: { ...tribe().person, UserId: tribe().id } };
  player.world.damage(2020, JSON.stringify({ ActionId: 2020, ErrorCode: 0, ErrorInfo: '', Data }));
}

test('an afternoon at the radars: the player scans, meets what he has found, and takes it in', async () => {
  await enter();
  expect([purse(), player.texts(player.node(LUCK))]).toEqual([
    ['12', '1', '1000'],
    expect.arrayContaining(['0', '用钻石再抽51次,必出SSR']),
  ]);
  const before = tribe().monsters.items.length;
  await scan(1, 'ten');
  const introduced = await watch();
  expect(introduced).toBe(found().filter(({ Pro }) => Pro >= Rarity.sr).length);
  expect([purse()[0], tribe().monsters.items.length]).toEqual(['2', before + 10]);
  for (const { x, y } of blips()) {
    expect([x > 79 && x < 960, y > 130 && y < 516, y <= 433 || x >= 359]).toEqual([true, true, true]);
  }
  await player.tap(ALL);
  await player.wait(0.7);
  expect([blips().length, player.isShown(ALL), player.isShown(`${RADARS}1`)]).toEqual([0, false, true]);

  await scan(2);
  await watch();
  expect(found()[0]).toMatchObject({ Star: 2 });
  await player.tap(blips()[0]!);
  expect(isIntroducing()).toBe(true);
  await player.tap(CARD);
  expect([blips().length, player.isShown(ALL), player.isShown(`${RADARS}3`)]).toEqual([0, false, true]);

  await scan(2);
  await player.sees('核电池不足');
  await player.tapAt(480, 200);
  expect([player.isShown(COSTS), scans()]).toEqual([false, 2]);
});

test('every find of the diamond radar brings luck, until there is an SSR', async () => {
  Object.assign(tribe().person, { Luck: 47 });
  await enter();
  const { CommonData } = await import('../../core/CommonData');
  const luck = () => [CommonData._luckCount, tribe().person.Luck];
  expect(luck()).toEqual([47, 47]);
  await scan(3, 'ten');
  await watch();
  const last = found().findLastIndex(({ Pro }) => Pro === Rarity.ssr);
  expect(last).toBeGreaterThanOrEqual(0);
  expect([purse()[2], luck()]).toEqual(['100', [9 - last, 9 - last]]);
});

test('a hasty player takes in no monster before it has brought its luck', async () => {
  await enter();
  nextFinds(Rarity.sr);
  await scan(3);
  await player.until('the SR', isIntroducing);
  await player.tap(CARD);
  const { x, y } = player.node(ALL).toWorld();
  await player.tapAt(x, y);
  await player.wait(3);
  const { CommonData } = await import('../../core/CommonData');
  expect([CommonData._luckCount, blips().length, isSweeping()]).toEqual([1, 1, false]);
});

test('the reveal stops for each rare monster, and nothing below it can be touched', async () => {
  await enter();
  nextFinds(Rarity.n, Rarity.sr, Rarity.r, Rarity.ssr);
  await scan(1);
  await player.until('the sweep', isSweeping);
  const { x, y } = player.node(ALL).toWorld();
  await player.tapAt(x, y);
  await player.until('the SR', isIntroducing);
  expect([isSweeping(), blips().map(({ opacity }) => opacity)]).toEqual([false, [255, 255, 0, 0]]);
  await player.wait(0.5);
  await player.tapAt(x, y);
  await player.wait(0.5);
  expect([isSweeping(), blips().length]).toEqual([true, 4]);
  await player.until('the SSR', isIntroducing);
  await player.tap(CARD);
  await player.wait(0.1);
  expect([isSweeping(), isIntroducing(), blips().length]).toEqual([false, false, 4]);

  // The tutorial would wait in vain for a tap on its own way.
  await player.tap(ALL);
  await player.wait(0.7);
  const { CommonData } = await import('../../core/CommonData');
  CommonData._isNeedGuid = true;
  nextFinds(Rarity.ssr);
  await scan(1);
  expect(await watch()).toBe(0);
});

test('hasty taps pay once, and refusals and empty scans leave the way open', async () => {
  await enter();
  player.world.delay = 2;
  await scan(1);
  await player.tap(`${COSTS}/one/button`);
  await player.tap(`${COSTS}/ten/button`);
  await watch();
  player.world.delay = 0;
  expect([scans(), tribe().person.Libattery]).toEqual([1, 11]);
  await player.tap(ALL);
  await player.wait(0.7);

  player.world.refuse(2020, '信号不好');
  await scan(1);
  await player.sees('信号不好');
  expect([player.isShown(COSTS), player.isShown(ALL)]).toEqual([true, false]);
  nextFinds();
  await player.tap(`${COSTS}/one/button`);
  await player.until('the sweep', isSweeping);
  await player.until('its end', () => !isSweeping());
  expect(player.isShown(`${RADARS}1`)).toBe(true);

  // Whoever leaves pays for nothing any more.
  await player.tap(`${RADARS}1`);
  const button = player.node(`${COSTS}/one/button`).toWorld();
  const asked = scans();
  await player.tap('Canvas/back');
  await player.tapAt(button.x, button.y);
  await player.tap('Canvas/back');
  await player.arrivesIn('Home_tribal_scene');
  expect(scans()).toBe(asked);
});

test('who lacks diamonds gets to the shop for them and back, and finds his luck as it was', async () => {
  Object.assign(tribe().person, { Luck: 50, Money: 99 });
  await enter();
  expect(player.texts(player.node(LUCK))).toContain('用钻石再抽1次,必出SSR');
  await scan(3);
  await player.sees('钻石不足');
  await player.tapAt(480, 200);
  await player.tap('Canvas/purse/diamond/add');
  await player.arrivesIn('NewShopScene');
  const { CommonData } = await import('../../core/CommonData');
  expect(CommonData.getShopId()).toBe(0);
  await player.wait(1);
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  await player.arrivesIn('RadarDraw');
  expect([scans(), purse()[2], CommonData._luckCount]).toEqual([0, '99', 50]);
});

test('a monster that was drawn as an item is introduced until its card is closed', async () => {
  const { KovData } = await import('../../core/KovData');
  const { scenes } = await import('#engine');
  const card = 'prefabs/showDragonMonster';
  let isClosed = false;
  KovData.panelLoadFunc(scenes.running, card, 'initData', { Id: 7310004 });
  KovData.panelLoadFunc(scenes.running, card, 'set_func', () => {
    isClosed = true;
  });
  const { tables } = await import('../../core/tables/tables');
  const { CommonData } = await import('../../core/CommonData');
  await player.sees(CommonData.set_lg_func(tables.MonsterData[10004]!.NameId));
  const panel = scenes.running.at('Canvas').getAllBelow<showDragonMonster>('showDragonMonster')[0]!;
  expect(panel.ItemWhiteLayout.children.filter(({ active }) => active)).toHaveLength(3);
  await player.tap(panel.node.at('close'));
  expect([isClosed, panel.node.active]).toEqual([true, false]);
});

test('whoever leaves before the answer sees elsewhere what a radar has found', async () => {
  await enter();
  player.world.delay = 2;
  await scan(1, 'ten');
  player.world.delay = 0;
  await player.opens('BagScene');
  await player.until('the monsters', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});
