import { beforeEach, expect, test } from 'vitest';
import { successText } from '../../../sandbox/protocol';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import { landOf } from '../../../test/land';
import type { Player } from '../../../test/play';
import type { CopyLogic2 } from './CopyLogic2';

const ROLL = 'Canvas/btnLayer/btn/btn';
const FIGHT = 'Canvas/btnLayer/fightBtn';

let player: Player;
let tribe: Tribe;
let board: CopyLogic2;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
});

/** Sets out for a board, with the figure on one of its tiles. */
async function setOut(copy: number, ...path: number[]): Promise<void> {
  Object.assign(tribe.board, { copy, position: path.at(-1) ?? 0, path, done: [...path] });
  const { CommonData } = await import('../../core/CommonData');
  CommonData._curEnterCopyId = copy;
  CommonData.onNewShowNextScene('Copy');
  await arrive();
}

async function arrive(): Promise<void> {
  await player.arrivesIn('Copy');
  await player.until('the board', () => !player.isShown('Canvas/CopyShowLayer'));
  board = player.component('Game', 'CopyLogic2');
}

/** Takes so many steps with a universal die. */
async function go(steps: number): Promise<void> {
  await player.tap('Canvas/btnLayer/btn/diceBtn');
  await player.tap(`Canvas/boxLayer/universalDiceBox/bg/one/face${steps}`);
  await player.wait(0.7 + 0.3 * steps);
}

test('a fight stops the walk, and once it is won the steps that were left are taken', async () => {
  await setOut(1);
  await go(6);
  await player.sees('开战');
  expect(board._passways).toEqual([2, 3, 4, 5]);
  const land = landOf(player);
  await player.tap('开战');
  await player.arrivesIn('NewBattle');
  expect([land, landOf(player)]).toEqual(Array(2).fill('Copy/zhanchang1'));
  await player.sees('战斗胜利', 100);
  await player.tapAt(480, 320);
  await arrive();
  await player.sees('恭喜获得');
  expect(board._passways).toEqual([2, 3, 4, 5, 6, 11]);
});

test('a fight that is put off drops the steps, and waits', async () => {
  await setOut(1);
  await go(6);
  await player.sees('开战');
  await player.tap('Canvas/loadNode/newBuzheng/back');
  await player.wait(1);
  expect([board._fsm?.current, board._passways.length]).toEqual(['idle', 4]);
  expect([player.isShown(ROLL), player.isShown(FIGHT)]).toEqual([false, true]);
  await player.tap(FIGHT);
  await player.sees('开战');
});

test('a line-up that was asked for on a slow line does not take the place of a fight', async () => {
  await setOut(1, 2, 3, 4);
  player.world.delay = 6;
  await player.tap('阵容');
  player.world.delay = 0;
  await player.tap(ROLL);
  await player.wait(8);
  await player.tap('开战');
  await player.arrivesIn('NewBattle');
});

test('a finger on a tile asks what it is, and drags the board when it moves', async () => {
  await setOut(1);
  const tile = board.gridContent.children.find(({ shown, x }) => shown && x > 300)!;
  await player.hold(tile, () => player.sees('遗落的行囊:'));
  await player.wait(0.1);
  expect(player.texts().join()).not.toContain('遗落的行囊:');
  const seen = tile.toScreen();
  await player.drag(tile, -150, 0);
  const moved = tile.toScreen();
  expect([moved.x - seen.x, moved.y - seen.y]).toEqual([expect.closeTo(-150), expect.closeTo(0)]);
});

test('at a fork the player chooses, and a portal leads to the next island', async () => {
  await setOut(2, 18, 19, 20);
  await go(4);
  const arrows = board.diritem.stepsps.map(({ active }) => active);
  expect([board._fsm?.current, arrows]).toEqual(['choosing', [false, true, true, false]]);
  await player.tap(board.diritem.stepsps[2]!);
  await player.sees('一阵眩晕');
  expect(tribe.board.done).not.toContain(16);
  expect(board._passways).toEqual([18, 19, 20, 14, 15, 16]);
  await player.tap('确定');
  // The way through the portal gives a step back.
  await player.sees('治疗泉水');
  expect(board._passways.slice(6)).toEqual([21, 22, 23]);
});

test.each([[2013], [2013, 2011]])(
  'refusals (%s, %s) say why, and never lock the board',
  async (...refused) => {
    await setOut(1);
    for (const action of refused) player.world.refuse(action, `不行${action}`);
    await go(3);
    for (const action of refused) await player.sees(`不行${action}`);
    expect(board._fsm?.current).toBe('idle');
  },
);

test.each([null, {}])('an answer of %j about a tile leaves the dice where they are', async (Data) => {
  await setOut(1);
  player.world.damage(2013, JSON.stringify({ ErrorCode: 0, ActionId: 2013, Data }));
  await go(3);
  await player.until('the dice', () => player.isShown('Canvas/btnLayer/btn/diceBtn'));
  expect(board._fsm?.current).toBe('idle');
});

test('where monsters have barred the way unseen, a refused roll shows them', async () => {
  await setOut(1, 2, 3, 4);
  player.world.refuse(2018, '稍后再战');
  player.world.refuse(2011, '稍后再来');
  await go(1);
  await player.sees('开战');
  await player.tap('开战');
  await player.sees('稍后再来');
  await player.tap('确定');
  await player.wait(0.5);
  await player.tap(ROLL);
  await player.until('the fight', () => player.isShown(FIGHT));
});

test('dice that show nothing leave the board free', async () => {
  await setOut(1);
  player.world.damage(2012, successText(2012, { Rand: 0.5, player: {} }));
  await player.tap(ROLL);
  await player.sees('未知错误');
  player.expectsError('the reply to 2012 could not be used');
  await go(3);
  expect(board._passways).toEqual([2, 3, 4]);
});

test('on a slow line the dice wait for a board that is on its way, and it for the figure', async () => {
  tribe.bag.items.push({ Id: 900002, Count: 1 });
  await setOut(1);
  player.world.delay = 1;
  await player.tap('Canvas/btnLayer/TreBoxBtn');
  await player.sees('战斗号角');
  const use = player.node('Canvas/boxLayer/copyTresureBox/bg/items/view/content').children[1]!.at('use');
  await player.tap(use);
  await player.wait(1.2);
  await player.tap('Canvas/boxLayer/copyTresureBox/bg/close');
  await player.wait(0.3);
  await player.tap(ROLL);
  await player.until('the first step', () => board._curId === 2);
  board.reload();
  await player.until('the end of the walk', () => board._fsm!.is('triggering'));
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2011)).toHaveLength(2);
});

test('a double tap uses up one treasure', async () => {
  tribe.bag.items.push({ Id: 900002, Count: 2 });
  await setOut(1);
  await player.tap('Canvas/btnLayer/TreBoxBtn');
  await player.sees('战斗号角');
  const use = player.node('Canvas/boxLayer/copyTresureBox/bg/items/view/content').children[1]!.at('use');
  for (let tap = 0; tap < 2; tap += 1) {
    await player.tap(use);
    await player.wait(0.1);
  }
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2132)).toHaveLength(1);
});

test('a tile that knows no event lets the player go on', async () => {
  await setOut(1);
  const { tables } = await import('../../core/tables/tables');
  tables.CopyGridData[2]!.type = 3;
  await go(1);
  expect([board._fsm?.current, player.world.requests.at(-1)?.ActionId]).toEqual(['idle', 2012]);
});

test('some tiles ask first, and who refuses goes on', async () => {
  await setOut(5, 94, 95, 96);
  await go(1);
  await player.tap(board.diritem.stepsps[1]!);
  await player.sees('投入100阳光');
  await player.tap('拒绝');
  expect([board._fsm?.current, player.world.requests.at(-1)?.ActionId]).toEqual(['idle', 2012]);
});

test('a roll that a tile gives comes after the steps that are left', async () => {
  await setOut(3, 40, 46);
  const { tables } = await import('../../core/tables/tables');
  tables.GridInfoData[122]!.trigger = 1;
  await go(2);
  await player.sees('治疗泉水');
  expect(board._passways).toEqual([40, 46, 51, 50]);
  await player.tap('确定');
  await player.wait(0.2);
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2012, fields: {} });
});

test('the boss is the end of a board, and the way to the next one', async () => {
  await setOut(1, 2, 3, 4, 5, 6, 11, 12, 13, 7, 8, 9);
  await go(1);
  await player.sees('开战');
  await player.tap('开战');
  await player.arrivesIn('NewBattle');
  await player.sees('战斗胜利', 100);
  await player.tapAt(480, 320);
  await player.arrivesIn('Copy');
  // What he has won, and his new level.
  for (let taps = 0; taps < 6 && player.scene === 'Copy'; taps += 1) {
    await player.wait(2);
    await player.tapAt(480, 320);
  }
  await player.arrivesIn('Home_tribal_scene');
  const { CommonData } = await import('../../core/CommonData');
  CommonData._curEnterCopyId = null;
  CommonData.onNewShowNextScene('Copy');
  await arrive();
  expect([board._data.MapId, board._curId]).toEqual([2, 0]);
});

test('where the server lays out the board, the dice are thrown here', async () => {
  await setOut(103);
  expect(board._data.PosItems.length).toBeGreaterThan(0);
  await player.tap(ROLL);
  await player.wait(0.2);
  const { fields } = player.world.requests.at(-1)!;
  expect([Number(fields.Id) > 0, fields.GuideId]).toEqual([true, '1']);
  await player.until('the first step', () => board._curId === 2);
});

test('on a board that was cleared before, battles are quick', async () => {
  tribe.board.cleared = [1];
  await setOut(1, 2, 3, 4);
  await go(3);
  await player.sees('战斗胜利');
  expect(board.player.node.active).toBe(true);
  await player.tapAt(480, 320);
  await player.sees('恭喜获得');
  expect(board._passways).toEqual([2, 3, 4, 5, 6, 11]);
});

test('a level won in a quick battle is celebrated once, before the board ends', async () => {
  tribe.board.cleared = [1];
  tribe.person.Exp = 90;
  await setOut(1, 2, 3, 4, 5, 6, 11, 12, 13, 7, 8, 9);
  await go(1);
  await player.sees('战斗胜利');
  expect(player.texts()).not.toContain('解锁功能:');
  await player.tapAt(480, 320);
  await player.sees('解锁功能:');
  await player.wait(3);
  expect(player.world.requests.at(-1)?.ActionId).toBe(2019);
  await player.tapAt(480, 320);
  await player.sees('冒险完成');
  await player.wait(1);
  expect(player.texts()).not.toContain('解锁功能:');
});

test('a boss that had to wait for his quick battle is the end of the board too', async () => {
  tribe.board.cleared = [1];
  await setOut(1, 2, 3, 4, 5, 6, 11, 12, 13, 7, 8, 9);
  player.world.refuse(2019, '再试一次');
  await go(1);
  await player.sees('再试一次');
  player.world.delay = 0.3;
  await player.tap(FIGHT);
  await player.tap(FIGHT);
  await player.sees('战斗胜利');
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2066)).toHaveLength(2);
  await player.tapAt(480, 320);
  await player.wait(1);
  expect(player.world.requests.at(-1)?.ActionId).toBe(2032);
});

test.each([
  ['has lain on a tile', 3, []],
  ['a quick battle has brought', 1, [2, 3, 4, 5, 6, 11, 12, 13, 7, 8, 9]],
])('whoever leaves the board before the answer sees elsewhere what %s', async (_what, steps, path) => {
  tribe.board.cleared = [1];
  await setOut(1, ...path);
  player.world.delay = 1;
  await go(steps);
  await player.until('the request', () => [2013, 2019].includes(player.world.requests.at(-1)!.ActionId));
  player.world.delay = 0;
  await player.opens('Home_tribal_scene');
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('the way to the shop stays open only on its tile', async () => {
  await setOut(3, 32, 33, 34);
  const shop = 'Canvas/btnLayer/more/shopBtn';
  expect(player.isShown(shop)).toBe(true);
  await go(1);
  expect(player.isShown(shop)).toBe(false);
});

test('who buys diamonds on the way comes back to the board', async () => {
  await setOut(1, 2, 3);
  await player.tap('Canvas/playerInfomation/topUI/diamond/add');
  await player.arrivesIn('NewShopScene');
  await player.wait(0.5);
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  await arrive();
  expect(board._curId).toBe(3);
});

test('the way to the shop is open before the board has come', async () => {
  const { CommonData } = await import('../../core/CommonData');
  player.world.delay = 1;
  CommonData.onNewShowNextScene('Copy');
  await player.arrivesIn('Copy');
  await player.tap('Canvas/playerInfomation/topUI/diamond/add');
  await player.arrivesIn('NewShopScene');
});

test('who turns back from a bandit does not get past him', async () => {
  await setOut(3, 52, 53);
  await go(1);
  await player.tap('攻击匪徒');
  await player.sees('开战');
  await player.tap('Canvas/loadNode/newBuzheng/back');
  await player.until('the fight', () => player.isShown(FIGHT) && !player.isShown(ROLL));
  await player.tap(FIGHT);
  await player.tap('交钱通过');
  await player.until('the dice', () => player.isShown(ROLL) && !player.isShown(FIGHT));
  await player.wait(0.5);
  await player.tap(ROLL);
  await player.until('a step', () => board._passways.length > 3);
});

test('a bandit waits until he has his money, or a fight', async () => {
  await setOut(3, 52, 53);
  await go(1);
  player.world.refuse(2125, '阳光不足');
  await player.tap('交钱通过');
  await player.sees('阳光不足');
  player.world.delay = 0.5;
  await player.tap('攻击匪徒');
  await player.tap('交钱通过');
  await player.sees('开战');
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2021, fields: { Type: '2', UserId: '1' } });
  await player.tap('开战');
  await player.arrivesIn('NewBattle');
});

test('a bandit who takes neither money nor a fight holds nobody', async () => {
  await setOut(3, 52, 53);
  await go(1);
  for (const [refused, button] of [
    [2125, '交钱通过'],
    [2021, '攻击匪徒'],
  ] as const) {
    player.world.refuse(refused, '他正忙着');
    await player.tap(button);
    await player.sees('他正忙着');
  }
  await player.until('the fight', () => player.isShown(FIGHT) && !player.isShown(ROLL));
  await player.wait(0.5);
  await player.tap(FIGHT);
  await player.tap('交钱通过');
  await player.until('the dice', () => player.isShown(ROLL) && !player.isShown(FIGHT));
});

test('a bandit is not paid twice when the server does not answer', async () => {
  await setOut(3, 52, 53);
  await go(1);
  // He has his money.
  Object.assign(tribe.board, { battle: 0, done: [...tribe.board.done, tribe.board.position] });
  player.world.refuse(2125, '服务器没有回应', -1);
  await player.tap('交钱通过');
  await player.wait(0.5);
  expect(player.texts()).not.toContain('交钱通过');
  await player.tap(ROLL);
  await player.until('a step', () => board._passways.length > 3);
});

test('the door of time leads back to the adventure with its name, its challenges and the steps that were left', async () => {
  await setOut(3, 2);
  const { CommonData } = await import('../../core/CommonData');
  board.onClickBack();
  await player.arrivesIn('Home_tribal_scene');
  CommonData._copyFreeRoll = true;
  Object.assign(CommonData, { _curEnterCopyId: null, _CopyShowLayer: null });
  CommonData.onNewShowNextScene('Copy');
  await player.arrivesIn('Copy');
  await player.sees(
    CommonData.set_lg_func((await import('../../core/tables/tables')).tables.CopyDetailsData[3]!.NameId),
  );
  await arrive();
  expect(CommonData._curcopyId).toBe(3);
  await player.sees('挑战任务');
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2012 });
});

test('a board still knows its adventure when a defeat has led away from it, by way of the stage map', async () => {
  await setOut(3, 2);
  const { CommonData } = await import('../../core/CommonData');
  CommonData.setBattleType(1);
  await player.during(CommonData.onNewShowNextScene('Home_tribal_scene'));
  Object.assign(CommonData, { _curEnterCopyId: null, _curcopyId: 1019 });
  CommonData.onNewShowNextScene('Copy');
  await arrive();
  expect(CommonData._curcopyId).toBe(3);
});

test('two dice in one value walk as far as both', async () => {
  await setOut(1);
  player.world.damage(2012, successText(2012, { Rand: 7, player: tribe.person }));
  await player.tap(ROLL);
  await player.until('the first step', () => board._curId > 0);
  expect(player.texts(board.player.node)).toContain('6');
});
