import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { newCopy } from './newCopy';

const DETAILS = 'Canvas/copyDetailBox';
const land = (chapter: number, id: number, side = 'normal') => `Canvas/lands/${side}/${chapter}/${id}`;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
});

/** A player who has cleared the first adventures looks at the map. */
async function openMap(cleared: number): Promise<newCopy> {
  tribe.board.cleared = Array.from({ length: cleared }, (_, index) => index + 1);
  tribe.copies.unlocked = [...tribe.board.cleared];
  tribe.board.copy = Math.max(1, cleared);
  const { CommonData } = await import('../../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('newCopy'));
  await player.wait(0.5);
  return player.component('Game', 'newCopy');
}

const last = (player: Player) => player.world.requests.at(-1);

test('an adventure is unlocked, also after a refusal, and the player sets out for it', async () => {
  const map = await openMap(1);
  expect([map.CheckClear(1), map.CheckClear(2)]).toEqual([true, false]);
  player.world.refuse(2167, '服务器繁忙');
  await player.tap(land(1, 2));
  await player.sees('服务器繁忙');
  await player.wait(0.5);
  await player.tap(land(1, 2));
  await player.until('the stage', () => map._copyData[2]?.netData.State === 2);

  await player.tap(land(1, 2));
  await player.wait(0.5);
  expect(player.texts(player.node(DETAILS))).toEqual(
    expect.arrayContaining(['荒草小路', '失落的部落', '没有挑战任务']),
  );
  await player.tap(`${DETAILS}/content/enterBtn`);
  await player.sees('返还4体力');
  await player.wait(0.3);
  await player.tap('确定');
  await player.arrivesIn('Copy');
  expect(tribe.board.copy).toBe(2);
});

test('who is refused at a locked one stays, and keeps what he had set out for', async () => {
  const { CommonData } = await import('../../../core/CommonData');
  CommonData._curEnterCopyId = 1;
  await openMap(1);
  await player.tap(land(1, 5));
  await player.sees('请先通关上一关');
  expect([player.scene, CommonData._curEnterCopyId]).toEqual(['newCopy', 1]);
});

test('a boss sets tasks and has few tries; more can be bought', async () => {
  await openMap(3);
  tribe.copies.used[3] = 3;
  tribe.person.Money = 100;
  const map = await openMap(3);
  map.open(1, 0);
  await player.tap(land(1, 3));
  await player.wait(0.5);
  const texts = () => player.texts(player.node(DETAILS));
  expect(texts()).toEqual(expect.arrayContaining(['断桥', '没有怪兽倒下', '掷骰子不超过10次', '0/3']));
  await player.tap(`${DETAILS}/content/continue`);
  await player.sees('是否花费30钻石购买一次挑战次数？今日还可以购买3次。');
  await player.wait(0.3);
  await player.tap('确定');
  await player.until('the try', () => texts().includes('1/3'));
  expect(tribe.person.Money).toBe(70);
  expect(player.texts(player.node('Canvas/loadNodeB'))).toContain('70');

  map.copyBuyTimesBox.open(3);
  await player.wait(0.5);
  await player.tapsOn('购买', 2, 0.3);
  await player.sees('剩余购买次数： 1 / 3');
  expect(tribe.person.Money).toBe(40);
});

test('chapters follow each other, and the elite side waits for its first adventure', async () => {
  const map = await openMap(0);
  await player.tap('精英');
  await player.sees('通关第一章后解锁精英关卡');
  await openMap(9);
  expect(player.isShown('Canvas/copyHeadBox/next')).toBe(true);
  await player.tap('Canvas/copyHeadBox/open');
  await player.wait(0.4);
  await player.tap('第2章：沉睡的雨林');
  expect(player.isShown(land(2, 10))).toBe(true);
  await player.tap('精英');
  await player.wait(0.5);
  expect(player.isShown(land(1, 103, 'elite'))).toBe(true);
  expect(map.exists).toBe(false);
});

test('who has done all tasks sweeps an adventure', async () => {
  tribe.copies.tasks[3] = [800001, 800002, 800003].map((TaskId) => ({ TaskId, Process: 1, Reward: 1 }));
  tribe.board.isOver = true;
  const map = await openMap(4);
  map.open(1, 0);
  await player.tap(land(1, 3));
  await player.wait(0.5);
  player.world.delay = 0.3;
  for (const _ of [1, 2]) await player.tap('扫荡');
  await player.until('the victory', () => player.isShown('Canvas/loadNode/newWinBox'));
  await player.until('the end', () => last(player)?.ActionId === 2032);
  await player.wait(1.5);
  expect([last(player)?.fields.Type, tribe.copies.used[3], tribe.copies.swept]).toEqual(['1', 1, 0]);
});

test.each(['before a sweep is answered', 'while the victory shows'])(
  'whoever leaves %s gets all that it brings',
  async (moment) => {
    tribe.copies.tasks[3] = [800001, 800002, 800003].map((TaskId) => ({ TaskId, Process: 1, Reward: 1 }));
    tribe.board.isOver = true;
    tribe.person.Exp = 90;
    const map = await openMap(4);
    map.open(1, 0);
    await player.tap(land(1, 3));
    await player.wait(0.5);
    const isEarly = moment !== 'while the victory shows';
    player.world.delay = isEarly ? 2 : 0;
    await player.tap('扫荡');
    player.world.delay = 0;
    if (!isEarly) await player.until('the victory', () => player.isShown('Canvas/loadNode/newWinBox'));
    await player.opens('Home_tribal_scene');
    if (isEarly) {
      await player.sees('恭喜获得');
      await player.wait(1);
      await player.tapAt(480, 20);
    }
    await player.sees('解锁功能:');
    expect(tribe.copies.swept).toBe(0);
  },
);
