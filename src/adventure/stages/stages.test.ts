import { expect, test } from 'vitest';
import type { Node } from '#engine';
import { arriveHome } from '../../../test/arrive-home';
import { landOf } from '../../../test/land';
import type { Player } from '../../../test/play';
import type { newBattleLogic } from '../../battle/newBattleLogic';
import type { newStateCopy } from './newStateCopy';

const LIST = 'Canvas/chapterChooseLayer';
const CARDS = `${LIST}/New ScrollView/view/content`;
const DETAILS = 'Canvas/copyDetailBox';
const SWEEP = 'Canvas/saodangLayerNode';
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';

/** A player who has won all stages of the first chapters, with so many stars at every boss. */
async function openMap(chapters = 0, stars = 3, level = 1 + 3 * chapters): Promise<Player> {
  const player = await arriveHome();
  const tribe = player.world.state.players[0]!;
  tribe.person.Level = level;
  for (let chapter = 1; chapter <= chapters; chapter += 1) {
    for (let place = 1; place <= 9; place += 1) tribe.stages.stars[1000 + 10 * chapter + place] = stars;
  }
  await player.tap('冒险');
  await player.arrivesIn('newStateCopy');
  await player.wait(0.5);
  return player;
}

const card = (player: Player, chapter: number) => player.node(CARDS).children[chapter - 1]!;
const last = (player: Player) => player.world.requests.at(-1);

test('a new player wins the first stage with his first monsters, and goes on', async () => {
  const player = await openMap();
  await player.tap(card(player, 1));
  await player.wait(0.5);
  expect(player.isShown(LIST)).toBe(false);
  await player.tap('Canvas/fightNode/jingong_wenz');
  await player.until('the formation', () => player.isShown(FIGHT));
  const monsters = player.node(`${FIGHT.replace('ui_bg286', 'scrollView')}/viewRect/content`);
  for (const index of [0, 1, 2]) await player.tap(monsters.children[index]!);
  const land = landOf(player);
  await player.tap(FIGHT);
  await player.arrivesIn('NewBattle');
  expect(landOf(player)).toBe(land);
  // Not after a rival whom he has fought before.
  expect(player.texts()).toContain('坚果鼠');
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  await player.until('the result', () => last(player)?.ActionId === 2264, 90);
  expect([battle.defendlist.length, last(player)?.fields.Result]).toEqual([2, '1']);
  // His first level is celebrated before he goes on.
  await player.sees('解锁功能');
  await player.wait(3);
  await player.tap('点击任意区域关闭');
  await player.arrivesIn('newStateCopy');
  expect(player.world.state.players[0]!.stages.stars).toEqual({ 1011: 3 });
  await player.until('the chapter', () => player.isShown('Canvas/lands/normal/1'));
  const figure = player.node('Canvas/lands/player');
  const second = player.node('Canvas/lands/normal/1/1012');
  expect([figure.shown, figure.x, figure.y]).toEqual([true, second.x, second.y]);
  await player.tap('Canvas/lands/normal/1/1011');
  await player.sees('这一关已经通关了');
});

test('chapters open with the one before them and the level; the elite side has its own conditions', async () => {
  const player = await openMap(1, 2, 7);
  expect(player.texts(card(player, 2))).toEqual(['第2章', '低语森林', '0/9']);
  expect(player.texts(card(player, 3))).toContain('通关上一关开启');
  expect(player.texts(card(player, 4))).toContain('玩家等级10开启');
  const before = player.world.requests.length;
  await player.tap(card(player, 3));
  expect(player.world.requests).toHaveLength(before);

  await player.tap(card(player, 2));
  await player.wait(0.5);
  const header = () => player.texts(player.node('Canvas/copyHeadBox'));
  expect(header()).toEqual(['第2章：低语森林']);
  await player.tap('精英');
  await player.sees('达到等级或者通关上一关精英关卡解锁');
  await player.wait(0.5);
  await player.tap('Canvas/copyHeadBox/previous');
  await player.wait(0.5);
  player.world.state.players[0]!.stages.tries[20011] = 3;
  await player.tap('精英');
  await player.wait(0.5);
  expect([header(), player.isShown('Canvas/lands/elite/1')]).toEqual([['第1章：晨曦草原'], true]);
  expect(player.isShown('Canvas/copyHeadBox/next')).toBe(false);
  await player.tap('Canvas/lands/elite/1/20011');
  await player.wait(0.5);
  await player.tap('挑战关卡');
  await player.sees('次数已经用完');
  await player.tap(`${DETAILS}/content/close`);
  await player.wait(0.5);

  // Whoever is refused stays where he is.
  player.world.refuse(2261, '服务器繁忙');
  await player.tap('普通');
  await player.sees('服务器繁忙');
  await player.wait(0.5);
  const map = player.component<newStateCopy>('Canvas', 'newStateCopy');
  expect([map.curCap, player.isShown('Canvas/lands/elite/1')]).toEqual([101, true]);
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  expect(player.isShown(LIST)).toBe(true);
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  await player.arrivesIn('Home_tribal_scene');
});

test('a stage tells who waits there; a locked one lets nobody in', async () => {
  const player = await openMap();
  await player.tap(card(player, 1));
  await player.wait(0.5);
  await player.tap('Canvas/lands/normal/1/1013');
  await player.wait(0.5);
  expect(player.texts(player.node(DETAILS))).toEqual(
    expect.arrayContaining(['泥坑之战', '晨曦草原', '公开情报·泥鼻猪', '挑战关卡', '8']),
  );
  expect(player.isShown(`${DETAILS}/content/sweepBtn`)).toBe(false);
  await player.tap(`${DETAILS}/content/enterBtn`);
  await player.sees('请先通关上一关');

  const picture = `${DETAILS}/content/right/picture`;
  expect(player.isShown(picture)).toBe(true);
  const { tables } = await import('../../core/tables/tables');
  for (const monster of tables.MonsterData) if (monster) monster.infoPic = '';
  await player.tap(`${DETAILS}/content/close`);
  await player.wait(0.5);
  await player.tap('Canvas/lands/normal/1/1016');
  await player.sees('骨棒守卫');
  expect(player.isShown(picture)).toBe(false);
});

test('tablets show every stage as a whole, though they show less of a land than phones', async () => {
  const player = await openMap(15, 3, 80);
  const { fitScreen } = await import('../../engine/screen');
  fitScreen(1024, 768);
  const map = player.component<newStateCopy>('Canvas', 'newStateCopy');
  for (let chapter = 1; chapter <= 15; chapter += 1) {
    await player.during(map.openChapter(chapter));
    await player.wait(0.1);
    const [, ...stages] = player.node(`Canvas/lands/normal/${chapter}`).children;
    const boxes = stages.flatMap((stage) => picturesOf(stage).map(({ worldBox }) => worldBox));
    expect(Math.min(...boxes.map(({ x }) => x))).toBeGreaterThanOrEqual(0);
    expect(Math.max(...boxes.map(({ x, width }) => x + width))).toBeLessThanOrEqual(960);
  }
});

function picturesOf(node: Node): Node[] {
  if (!node.shown) return [];
  return [...(node.get('Sprite') ? [node] : []), ...node.children.flatMap(picturesOf)];
}

test('all stars of a chapter open its chest, once', async () => {
  const player = await openMap(1);
  await player.tap(card(player, 1));
  await player.wait(0.5);
  const chest = 'Canvas/rewardNode/New Node';
  expect(player.isShown('Canvas/rewardNode/glow')).toBe(true);
  const sums = () => player.texts(player.node('Canvas/loadNodeB/headBarTemplate1/layoutNode'));
  const before = sums();
  player.world.delay = 0.5;
  await player.tap(chest);
  await player.tap(chest);
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(player.isShown('Canvas/rewardNode/glow')).toBe(false);
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2265)).toHaveLength(1);
  await player.wait(7);
  expect(sums()).not.toEqual(before);
  await player.tap(chest);
  await player.sees('宝箱已领取');
});

test('whoever leaves the map before the answer sees elsewhere what the chest of a chapter has held', async () => {
  const player = await openMap(1);
  await player.tap(card(player, 1));
  await player.wait(0.5);
  player.world.delay = 2;
  await player.tap('Canvas/rewardNode/New Node');
  player.world.delay = 0;
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('Home_tribal_scene');
  await player.arrivesIn('Home_tribal_scene');
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('a chest that was opened on another device stops glowing when it is refused', async () => {
  const player = await openMap(1);
  await player.tap(card(player, 1));
  await player.wait(0.5);
  player.world.state.players[0]!.stages.chests.push(1);
  await player.tap('Canvas/rewardNode/New Node');
  await player.sees('星星还不够');
  await player.wait(0.1);
  expect(player.isShown('Canvas/rewardNode/glow')).toBe(false);
});

test('whoever thinks better of it stays where he is, whatever the server still has to say', async () => {
  const player = await openMap(2, 3, 20);
  await player.tap(card(player, 1));
  await player.wait(0.5);
  player.world.delay = 1;
  for (const side of ['精英', '普通']) {
    await player.tap(side);
    await player.wait(0.2);
  }
  await player.wait(1.2);
  expect(player.isShown('Canvas/lands/normal/1')).toBe(true);
  for (const button of ['Canvas/copyHeadBox/next', 'Canvas/fightNode/jingong_wenz']) {
    await player.tap(button);
    await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
    await player.wait(1.2);
    expect([player.isShown(LIST), player.isShown(FIGHT)]).toEqual([true, false]);
    await player.tap(card(player, 1));
    await player.wait(1.2);
  }
});

test('no chapter that is late comes behind the details of a stage or a line-up', async () => {
  const player = await openMap(2, 3, 20);
  await player.tap(card(player, 1));
  await player.wait(0.5);
  const { CommonData } = await import('../../core/CommonData');
  const FIGHT_BUTTON = 'Canvas/fightNode/jingong_wenz';
  const place = () => [player.isShown('Canvas/lands/normal/1'), CommonData._curcopyId];
  const before = place();
  player.world.delay = 1.2;
  for (const [way, what, goal] of [
    ['Canvas/copyHeadBox/next', 'Canvas/lands/normal/1/1019', DETAILS],
    ['Canvas/copyHeadBox/next', FIGHT_BUTTON, FIGHT],
    ['精英', FIGHT_BUTTON, FIGHT],
  ] as const) {
    await player.tap(way);
    player.world.delay = 0.4;
    await player.tap(what);
    await player.wait(2);
    expect([player.isShown(goal), ...place()]).toEqual([true, ...before]);
    player.node(goal === FIGHT ? 'Canvas/loadNode/newBuzheng' : DETAILS).active = false;
    player.world.delay = 1.2;
  }
  // Who goes on to the next chapter wants no stage of this one.
  await player.tap(FIGHT_BUTTON);
  await player.tap('Canvas/copyHeadBox/next');
  await player.wait(2);
  expect([player.isShown(FIGHT), player.isShown('Canvas/lands/normal/2')]).toEqual([false, true]);
});

test('no line-up that is late comes for whoever has turned to something else', async () => {
  const player = await openMap(2, 3, 20);
  await player.tap(card(player, 1));
  await player.wait(0.5);
  player.world.delay = 0.6;
  const turnAway = async (fight: string, elsewhere: string) => {
    await player.tap(fight);
    await player.tap(elsewhere);
    await player.wait(1);
    expect(player.isShown(FIGHT)).toBe(false);
  };
  const STAGE = 'Canvas/lands/normal/1/1019';
  await turnAway('Canvas/fightNode/jingong_wenz', STAGE);
  await turnAway('挑战关卡', `${DETAILS}/content/close`);
  await player.tap(STAGE);
  await player.wait(0.5);
  await turnAway('挑战关卡', '扫荡');
  await turnAway('布阵', `${SWEEP}/panel/close`);
});

test('chapters can be chosen also after the first one was refused', async () => {
  const player = await openMap();
  player.world.refuse(2261, '服务器繁忙');
  await player.tap(card(player, 1));
  await player.sees('服务器繁忙');
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('newStateCopy'));
  await player.wait(0.5);
  expect(player.texts(card(player, 1))).toContain('第1章');
});

/** Of the last stage in the first chapter. */
async function openSweep(player: Player): Promise<void> {
  for (const what of [card(player, 1), 'Canvas/lands/normal/1/1019', '扫荡']) {
    await player.tap(what);
    await player.wait(0.5);
  }
}

test('a mastered stage is swept, and a tap shows all results at once', async () => {
  const player = await openMap(1, 3, 20);
  const tribe = player.world.state.players[0]!;
  tribe.teams = { 0: tribe.monsters.items.slice(0, 2).map(({ Id }) => Id) };
  await openSweep(player);
  const rows = () => player.node(`${SWEEP}/panel/scrollView/view/content`).children;
  await player.tap('扫荡10次');
  await player.wait(0.7);
  expect(player.texts(rows()[1])).toContain('第2次');
  expect(rows()).toHaveLength(2);
  // The second tap of a double tap pays for nothing.
  for (let tap = 0; tap < 2; tap += 1) await player.tap('扫荡1次');
  await player.wait(0.1);
  expect([rows().length, player.world.requests.filter(({ ActionId }) => ActionId === 2267).length]).toEqual([
    11, 1,
  ]);
  expect(rows().at(-1)!.children).toHaveLength(2);
  await player.wait(2);
  await player.tap('扫荡10次');
  await player.sees('体力不足');
  await player.tap('扫荡1次');
  await player.wait(0.1);
  expect(last(player)).toMatchObject({ ActionId: 2267, fields: { Id: '1019', Count: '1' } });
  // Whoever goes on tapping shows that at once, and sweeps again.
  const { spent } = tribe.stamina;
  await player.wait(0.2);
  await player.tapsOn('扫荡1次', 2, 0.3);
  expect(tribe.stamina.spent).toBeGreaterThan(spent);
});

test('whoever closes the sweep before the answer still sees what it has brought', async () => {
  const player = await openMap(1, 3, 20);
  await openSweep(player);
  player.world.delay = 0.5;
  await player.tap('扫荡10次');
  player.world.delay = 0;
  await player.tap(`${SWEEP}/panel/close`);
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('a refused sweep shows how many tries are left', async () => {
  const player = await openMap(1, 3, 20);
  const { stages } = player.world.state.players[0]!;
  for (const id of [20011, 20012, 20013]) stages.stars[id] = 3;
  await player.tap(card(player, 1));
  await player.wait(0.5);
  await player.tap('精英');
  await player.wait(0.5);
  await player.tap('Canvas/lands/elite/1/20013');
  await player.wait(0.5);
  await player.tap('扫荡');
  await player.wait(0.5);
  const left = () => player.texts(player.node(`${SWEEP}/panel/tries/amount`));
  expect(left()).toEqual(['3']);
  stages.tries[20013] = 3;
  await player.tap('扫荡1次');
  await player.sees('今日挑战次数已用完');
  await player.wait(0.5);
  expect(left()).toEqual(['0']);
});

test('the last star leads on to the next chapter if that is open, and a jump to its stage', async () => {
  const player = await openMap(2, 3, 7);
  const { CommonData } = await import('../../core/CommonData');
  const { MissionCommon } = await import('../../core/MissionCommon');
  const comeBack = async (chapter: number, open: number) => {
    CommonData._isInCopyDetail = true;
    CommonData._curCopyCap = chapter;
    CommonData.setCurOldStarCount(chapter, 8);
    player.world.delay = 0.5;
    await player.during(CommonData.onNewShowNextScene('newStateCopy'));
    // No empty row of chapters flashes up before the answer, and no tap on the other side can make him miss that.
    const shown = [LIST, `Canvas/lands/normal/${chapter}`, 'Canvas/side/slideBtn'];
    expect(shown.map((path) => player.isShown(path))).toEqual([false, true, false]);
    player.world.delay = 0;
    await player.until('the land', () => player.isShown(`Canvas/lands/normal/${open}`));
  };
  await comeBack(1, 2);
  player.world.state.players[0]!.person.Level = 6;
  await comeBack(2, 2);
  await player.wait(1);
  expect(player.isShown('Canvas/lands/normal/2')).toBe(true);

  CommonData._isInCopyDetail = false;
  MissionCommon.goToScene(201016);
  await player.until('the details', () => player.isShown(DETAILS));
  expect(player.texts(player.node(DETAILS))).toContain('骨棒守卫');
});
