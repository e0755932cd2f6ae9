import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import { offerAt } from './marks';

const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
const RING = 'Canvas/loadNodeB/UI_scene/middlebutton';
const SIGN = `${TOWN}/buliding`;

let player: Player;

beforeEach(async () => {
  player = await arriveHome();
});

/** What the game asks the server for, as a screen would. */
async function send(record: { ActionId: 2001 | 2005 | 2217 } & Record<string, number>): Promise<void> {
  const { Scut } = await import('../../core/net/Scut');
  await player.during(Scut.send(record));
  await player.wait(0.1);
}

const actions = (): unknown[] => player.world.requests.map(({ ActionId }) => ActionId);

test('a player looks round in the town', async () => {
  const town = player.node(TOWN);
  const middle = town.x;
  expect(player.texts()).toEqual(expect.arrayContaining(['LV.1主城', '商店']));

  // The ring opens over a building, and the town stays where it is while it is open.
  await player.tap(`${TOWN}/1`);
  await player.until('the ring', () => player.isShown(RING));
  await player.wait(0.3);
  expect(player.texts(player.node(RING))).toEqual(['查看', '升级']);
  await player.drag(`${TOWN}/front`, -200, 0);
  expect(town.x).toBe(middle);
  expect(player.isShown(RING)).toBe(false);

  // The drag on open ground has closed the ring, so the next one moves the town, and the hills behind it a little.
  const hills = player.node('Canvas/Home_amphibious_scene/view/bg3').x;
  await player.drag(`${TOWN}/front`, -200, 0);
  expect(town.x).toBeLessThan(middle - 150);
  expect(player.node('Canvas/Home_amphibious_scene/view/bg3').x).toBeLessThan(hills);

  await player.wait(2);
  await player.tap(`${TOWN}/15`);
  await player.sees('该建筑需要零件进行修复');
  expect(player.component<ScrollView>('Canvas/Home_amphibious_scene', 'ScrollView').draggable).toBe(true);
  expect(player.errors).toEqual([]);
});

test('a building rises under its sign, and its last seconds are free', async () => {
  await send({ ActionId: 2005, Id: 1 });
  await send({ ActionId: 2001 });
  const { LeftTime } = (await import('../../core/CommonData')).CommonData.getBuildingInfo() ?? {
    LeftTime: 0,
  };
  expect(player.texts(player.node(SIGN))).toEqual(['正在建造中', `00:00:${LeftTime + 1}`]);
  expect(player.isShown(`${TOWN}/1/freeSpeed`)).toBe(false);
  await player.until('the free mark', () => player.isShown(`${TOWN}/1/freeSpeed`), 60);
  expect(player.texts(player.node(SIGN))).toContain('lv.2主城');

  await player.tap(`${TOWN}/1/freeSpeed`);
  expect(player.world.requests.find(({ ActionId }) => ActionId === 2009)).toMatchObject({
    fields: { TypeId: '0', IsShow: '1' },
  });
  await player.sees('LV.2主城');
  expect(player.isShown(SIGN)).toBe(false);
  expect(player.isShown(`${TOWN}/1/freeSpeed`)).toBe(false);
  expect(player.errors).toEqual([]);
});

test('a free finish that is refused brings the town up to date', async () => {
  await send({ ActionId: 2005, Id: 1 });
  await send({ ActionId: 2001 });
  await player.until('the free mark', () => player.isShown(`${TOWN}/1/freeSpeed`), 60);
  player.world.refuse(2009, '请稍后再试');
  await player.tap(`${TOWN}/1/freeSpeed`);
  await player.sees('请稍后再试');
  expect(actions().slice(-3)).toEqual([2009, 2001, 2121]);
  expect(player.isShown(`${TOWN}/1/freeSpeed`)).toBe(true);
});

test('a mark offers only what is free by its own time', () => {
  const home = { BuildId: 15, State: 0, LeftFreeTimeStamp: 100, LeftFreeTimeStamp2: 200 };
  const offers = (building: number, now: number, change = {}) =>
    offerAt(building, { ...home, ...change } as Parameters<typeof offerAt>[1], now);
  expect([offers(15, 99), offers(15, 100), offers(12, 300)]).toEqual([null, 'construction', null]);
  expect(offers(15, 200, { LeftFreeTimeStamp: 0 })).toBe('research');
  expect(offers(15, 99, { State: 1 })).toBe('help');
  expect(offers(15, 200, { State: 1, BuildId: 1 })).toBe('research');
  expect(offers(12, 200, { BuildId: 12, LeftFreeTimeStamp: 0 })).toBe(null);
});
