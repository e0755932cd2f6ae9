import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import type { fengbeiFirst } from './fengbeiFirst';

const VIEW = 'Canvas/Home_amphibious_scene';
const PRISON = `${VIEW}/view/contentSecond/7`;
const RING = 'Canvas/loadNodeB/UI_scene/middlebutton';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

/** The home of somebody in the second era, whose prison has two places, with so many captives. */
async function showSecondEra(level: number, captives: number): Promise<void> {
  const { Scut } = await import('../../core/net/Scut');
  const { Data: home } = await player.during(Scut.ask({ ActionId: 2001 }));
  const Slaves = Array.from({ length: captives }, () => ({ HeadId: 3, HeadPic: '' }));
  const Data = { ...home, Stage: 2, Items: [{ Id: 7, Level: level }], Slaves };
  player.world.damage(2001, JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2001, Data }));
  Scut.send({ ActionId: 2001 });
  await player.wait(1);
}

beforeEach(async () => {
  player = await arriveHome();
  const { loadPrefab } = await import('../../engine/layout/layouts');
  const { tables } = await import('../../core/tables/tables');
  const prefab = await player.during(loadPrefab('prefabs/contentSecond'));
  const layer = prefab.create();
  const town = player.component<ScrollView>(VIEW, 'ScrollView');
  town.content!.active = false;
  player.node(`${VIEW}/view`).add(layer);
  town.content = layer;
  const row = tables.MainCityData[704]!;
  for (const level of [1, 30]) tables.MainCityData[90700 + level] = { ...row, level, timeid: 2, xzLevel: 6 };
});

test('the prison of the second era leads to the radar while it has room and tries are left', async () => {
  await showSecondEra(1, 2);
  const heads = player.node(`${PRISON}/heads`).children.filter((head) => head.shown);
  expect(heads).toHaveLength(2);
  await player.tap(`${PRISON}/radar`);
  await player.sees('您的俘虏已满，无法继续抓捕');
  expect(sent(2024)).toHaveLength(0);
  await player.tap('确定');
  await player.wait(0.5);

  await showSecondEra(1, 1);
  const { CommonData } = await import('../../core/CommonData');
  const reply = { CurPrison: 1, Items: [], LeftCount: 0, MaxCount: 5 };
  player.world.damage(2024, JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2024, Data: reply }));
  await player.tap(`${PRISON}/radar`);
  await player.sees('抓捕次数已用完,无法进入');
  expect(CommonData._ifClickRadar).toBe(0);
  await player.tap(`${PRISON}/radar`);
  await player.arrivesIn('RadarScanning');
  expect(CommonData._fengbeiLevel).toBe(2);
});

test('its ring tells why it cannot grow, and a locked one only when it opens', async () => {
  await showSecondEra(30, 0);
  await player.tap(PRISON);
  await player.sees('关押俘虏，让他们为部落劳作');
  await player.wait(0.3);
  await player.tap('升级');
  await player.sees('当前建筑物已满级');
  await player.wait(1);
  // Or he thinks better of it.
  await player.tap(PRISON);
  await player.until('the ring', () => player.isShown(RING));
  await player.wait(0.5);
  await player.tap(`${VIEW}/view/contentSecond/figures`);
  expect([player.isShown(RING), player.component<ScrollView>(VIEW, 'ScrollView').draggable]).toEqual([
    false,
    true,
  ]);
  await showSecondEra(0, 0);
  await player.tap(PRISON);
  await player.sees('冒险者等级6级才开放该功能');
  expect([player.isShown(`${PRISON}/info`), tribe().town.construction]).toEqual([false, null]);

  let isOpen = false;
  player.component<fengbeiFirst>(PRISON, 'fengbeiFirst').play_suo_anim(() => {
    isOpen = true;
  });
  await player.wait(0.5);
  expect([player.isShown(`${PRISON}/suoBones`), isOpen]).toEqual([true, false]);
  await player.wait(2);
  expect([player.isShown(`${PRISON}/suoBones`), isOpen]).toEqual([false, true]);
});
