import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const BUTTON = 'Canvas/loadNodeB/UI_scene/NewFuncIntro';
const PANEL = 'Canvas/loadNode/levelActivityLayer';
const GIFT = 'Canvas/loadNodeT/rewardedBox';
const INFO = `${PANEL}/box/infoLayer`;
const STRIP = `${PANEL}/box/BtnLayer/scrollView/view/content`;

async function openFeatures(level: number): Promise<Player> {
  const player = await arriveHome();
  player.world.state.players[0]!.person.Level = level;
  await player.until('the button', () => player.isShown(BUTTON));
  await player.wait(1);
  await player.tap(BUTTON);
  await player.until('the features', () => player.isShown(PANEL));
  await player.wait(0.5);
  return player;
}

const requests = (player: Player, action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action);

test('the gift for a feature is taken once, and a player who has left meanwhile is not brought back', async () => {
  const player = await openFeatures(6);
  const { person } = player.world.state.players[0]!;
  const friends = () => player.node(STRIP).children.find((item) => player.texts(item).includes('好友'))!;
  expect(friends().at('red').active).toBe(true);
  await player.tap(friends());
  expect(requests(player, 2079).at(-1)).toMatchObject({ fields: { Id: '15' } });
  expect(friends().at('red').active).toBe(false);
  expect(player.texts(player.node(`${INFO}/tasks`)).join()).toContain('冒险者达到6级');

  const diamonds = person.Money;
  player.world.delay = 1;
  await player.tap(`${INFO}/claim`);
  await player.tap(`${INFO}/claim`);
  await player.until('the gift', () => player.isShown(GIFT));
  expect(requests(player, 2078)).toHaveLength(1);
  expect(person.Money).toBe(diamonds + 20);
  // He closes all before the features have come again.
  player.node(GIFT).active = false;
  await player.tapAt(4, 500);
  expect(requests(player, 2079).at(-1)).toMatchObject({ fields: { Id: '-1' } });
  await player.wait(3);
  expect(player.isShown(PANEL)).toBe(false);
  const { CommonData } = await import('../../core/CommonData');
  expect(CommonData.getPlayerInfo()?.Money).toBe(person.Money);

  player.world.delay = 0;
  await player.tap(BUTTON);
  await player.wait(1);
  expect(friends().at('done').active).toBe(true);
  expect(player.isShown(`${INFO}/claim`)).toBe(false);
});

test('whoever has gone to another scene before the answer sees the gift there', async () => {
  const player = await openFeatures(6);
  await player.tap(player.node(STRIP).children.find((item) => player.texts(item).includes('好友'))!);
  player.world.delay = 2;
  await player.tap(`${INFO}/claim`);
  const { CommonData } = await import('../../core/CommonData');
  CommonData.goToShop('mall');
  await player.arrivesIn('NewShopScene');
  await player.until('the gift', () => player.isShown(GIFT));
  await player.wait(2);
  expect(CommonData.getPlayerInfo()?.Money).toBe(player.world.state.players[0]!.person.Money);
});

test('a gift that was taken on another phone is not offered for good', async () => {
  const player = await openFeatures(6);
  await player.tap(player.node(STRIP).children.find((item) => player.texts(item).includes('好友'))!);
  player.world.state.players[0]!.celebrated = [15];
  await player.tap(`${INFO}/claim`);
  await player.sees('还不能领取');
  await player.wait(0.5);
  expect(player.isShown(`${INFO}/claim`)).toBe(false);
});

test('the first task of a feature leads to it, once it is open', async () => {
  const player = await openFeatures(6);
  const choose = async (name: string) => {
    await player.tap(player.node(STRIP).children.find((item) => player.texts(item).includes(name))!);
    return player.texts(player.node(INFO)).join();
  };
  // The camp is still broken.
  expect(await choose('训练营')).toContain('需要零件修复');
  expect(player.isShown(`${INFO}/go`)).toBe(false);
  expect(await choose('好友')).toContain('6级解锁');
  await player.tap(`${INFO}/go`);
  await player.arrivesIn('NewGoodFirends');
});

test('features stand in the order in which they open, and some are never seen', async () => {
  await arriveHome();
  const { tables } = await import('../../core/tables/tables');
  const { inOrder } = await import('./features');
  tables.MainOpenData[24] = { ...tables.MainOpenData[10]!, rowid: 24 };
  const entry = (Id: number) => ({ Id, State: 0 });
  // Two of them open at level 7, and one has no row.
  expect(inOrder([24, 10, 20, 16, 5000, 3].map(entry)).map(({ Id }) => Id)).toEqual([3, 16, 20, 10]);
});
