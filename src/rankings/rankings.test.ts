import { expect, test } from 'vitest';
import type { Node, Sprite } from '#engine';
import { arriveHome } from '../../test/arrive-home';
import type { Player } from '../../test/play';
import type { mainUI_Scene } from '../home/menu/mainUI_Scene';

const PANEL = 'Canvas/loadNode/rankingScene';
const SCENE = 'Canvas/rankingScene';
const TABS = ['战力排行', '等级排行', '鲜花排行'];

const rows = (player: Player, boards: string) =>
  player.node(`${boards}/list/scrollView/view/content`).children.filter((row) => row.shown);

/** The tab that is on, and what the first place and the player's own are valued by. */
function seen(player: Player, boards: string) {
  const tab = TABS.filter((_name, index) => player.isShown(`${boards}/tabs/${index}/mark`));
  const [first] = rows(player, boards);
  const units = [first, player.node(`${boards}/own/me`)].map(
    (place) => place && player.texts(place.at('state'))[0],
  );
  return [...tab, ...units];
}

test('whoever taps fast on a slow line sees the page he chose last, and after a refusal the one before', async () => {
  const player = await arriveHome();
  const boards = `${PANEL}/logic`;
  const open = async () => {
    player.component<mainUI_Scene>('Canvas/loadNodeB/mainUI_Scene', 'mainUI_Scene').open_rank_secen();
    await player.until('the boards', () => player.isShown(PANEL) && rows(player, boards).length > 0);
  };
  await open();
  expect(seen(player, boards)).toEqual(['战力排行', '战斗力', '战斗力']);

  player.world.delay = 1;
  await player.tap('等级排行');
  await player.tap('鲜花排行');
  expect(seen(player, boards)).toEqual(['鲜花排行', '战斗力', '战斗力']);
  await player.until('the flowers', () => seen(player, boards)[1] === '鲜花');
  expect(seen(player, boards)).toEqual(['鲜花排行', '鲜花', '鲜花']);
  // Nobody has given him any yet: he stands below all whom the list shows.
  expect(Number(player.texts(player.node(`${boards}/own/me/rank`))[0])).toBeGreaterThan(50);

  player.world.refuse(2075, '稍后再试');
  await player.tap('等级排行');
  await player.sees('稍后再试');
  expect(seen(player, boards)).toEqual(['鲜花排行', '鲜花', '鲜花']);

  // Closed before the answer, the boards begin anew the next time.
  await player.tap('等级排行');
  await player.tap(`${boards}/loadNodeInPrefab/headBarTemplate1/back_BT`);
  expect(player.isShown(PANEL)).toBe(false);
  await open();
  expect(seen(player, boards)).toEqual(['战力排行', '战斗力', '战斗力']);
});

test('the flowers lead to a new friend, who cannot be oneself', async () => {
  const player = await arriveHome();
  const { CommonData } = await import('../core/CommonData');
  player.world.state.players[0]!.person.Flower = 340;
  player.world.refuse(2075, '稍后再试');
  CommonData.setScenePage(3);
  CommonData.onNewShowNextScene('RankingScene');
  await player.sees('稍后再试');
  await player.tap('鲜花排行');
  await player.until('the flowers', () => rows(player, SCENE).length > 0);
  const medals = rows(player, SCENE).map(
    (row) => player.component<Sprite>(`${row.path}/medal`, 'Sprite').image,
  );
  expect(medals.slice(0, 4).map(Boolean)).toEqual([true, true, true, false]);

  const isOwn = (row: Node) => player.texts(row).includes('小石头');
  const other = rows(player, SCENE).find((row) => !isOwn(row))!;
  await player.tap(other);
  await player.tap('领主信息');
  await player.tap('加为好友');
  await player.sees('好友邀请已发送');
  expect(player.world.state.players[0]!.friends.asked).toHaveLength(1);

  await player.tap(rows(player, SCENE).find(isOwn)!);
  await player.tap('领主信息');
  await player.tap('加为好友');
  await player.sees('无法添加自己为好友');
  expect(player.world.state.players[0]!.friends.asked).toHaveLength(1);
  await player.tap(`${SCENE}/loadNodeInPrefab/headBarTemplate1/back_BT`);
  await player.arrivesIn('Home_tribal_scene');
});
