import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { clock, type ProgressBar, scenes } from '#engine';
import { emptyScene } from '../../../test/empty-scene';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { whenTablesAreLoaded } from '../../core/tables/tables';
import type { rewardedBox } from './rewardedBox';

const { panelLoadFunc } = KovData;
const REWARDS = 'Canvas/loadNodeT/rewardedBox';
const REVEAL = 'Canvas/loadNodeT/monsterShow';
const CONTENT = 'content/board/scrollView/view/content';

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Home_tribal_scene.scene.tsx': emptyScene,
    'Elsewhere.scene.tsx': emptyScene,
  });
  CommonData.initLanguageFunc(0);
  await player.during(whenTablesAreLoaded());
});

beforeEach(async () => {
  await player.opens('Home_tribal_scene');
});

/** The bear is nothing special, the tiger is. */
const [BEAR, TIGER] = [7310001, 7310004];

const open = (...ids: number[]) =>
  player.during(
    panelLoadFunc(
      scenes.running,
      'prefabs/rewardedBox',
      'initContent',
      ids.map((Id) => ({ Id, Count: 1 })),
    ),
  );
const box = () => player.component<rewardedBox>(REWARDS, 'rewardedBox');
/** How large the cells are, row by row. */
const cells = () =>
  player
    .node(`${REWARDS}/${CONTENT}`)
    .children.flatMap((row) => row.children.flatMap((place) => place.find('New Node')?.scale ?? []));

test('rewards are shown even when the panel for monsters cannot be loaded', async () => {
  await open();
  vi.spyOn(dymaicLoader.instance, 'load').mockResolvedValueOnce(null);
  box().initContent([{ Id: TIGER }]);
  await player.wait(1);
  expect(cells()).toEqual([1]);
  await player.wait(6);
  expect(player.isShown(REWARDS)).toBe(false);
});

test('a precious monster interrupts the box, which then counts down anew and closes by itself', async () => {
  const [closing, closed] = [vi.fn(), vi.fn()];
  await open(10001, BEAR, TIGER, 10004);
  box().set_func(closing);
  box().setCallBack(closed);
  await player.until('the monster', () => player.isShown(REVEAL));
  await player.wait(8);
  expect(cells()).toEqual([1, 1, 0, 0]);
  await player.tap(REVEAL);
  await player.until('the end of the reveal', () => !player.isShown(REVEAL));
  await player.wait(0.5);
  expect(cells()).toEqual([1, 1, 1, 1]);
  expect(player.texts()).toContain('点击任意区域关闭(5)');
  await player.wait(5.5);
  expect(closing).not.toHaveBeenCalled();
  await player.wait(0.15);
  expect([closing, closed].map((call) => call.mock.calls.length)).toEqual([1, 0]);
  await player.wait(0.25);
  expect(closed).toHaveBeenCalledTimes(1);
  expect(player.isShown(REWARDS)).toBe(false);
});

test('a box with many rewards stays until all of them were to be seen', async () => {
  await open(...Array.from({ length: 70 }, () => 10001));
  await player.wait(13);
  expect([cells().length, ...new Set(cells())]).toEqual([70, 1]);
  expect(player.isShown(REWARDS)).toBe(true);
  await player.wait(1.5);
  expect(player.isShown(REWARDS)).toBe(false);
});

test('a single precious monster comes first, but only at home', async () => {
  await open(TIGER);
  await player.until('the monster', () => player.isShown(REVEAL));
  expect(player.node(`${REWARDS}/content`).scale).toBe(0);
  await player.wait(1);
  await player.tap(REVEAL);
  await player.wait(1.5);
  expect([player.node(`${REWARDS}/content`).scale, ...cells()]).toEqual([1, 1]);

  await player.opens('Elsewhere');
  await open(TIGER);
  await player.wait(1);
  expect(player.isShown(REVEAL)).toBe(false);
  expect(cells()).toEqual([1]);
});

test('a precious monster that is the first of several also comes before the box, which no tap closes unseen', async () => {
  await open();
  const { instance } = dymaicLoader;
  const load = instance.load.bind(instance);
  const fill = () => box().initContent([TIGER, 10001, 10004].map((Id) => ({ Id })));
  fill();
  await player.until('the monster', () => player.isShown(REVEAL));
  expect(player.node(`${REWARDS}/content`).scale).toBe(0);
  await player.wait(1);
  await player.tap(REVEAL);
  await player.wait(1.7);
  expect([player.isShown(REVEAL), ...cells()]).toEqual([false, 1, 1, 1]);

  vi.spyOn(instance, 'load').mockImplementationOnce(async (path, owner) => {
    await new Promise<void>((go) => void clock.after(2, go));
    return load(path, owner);
  });
  fill();
  await player.wait(0.5);
  for (let tap = 0; tap < 2; tap += 1) await player.tapAt(480, 20);
  await player.wait(1);
  expect([player.isShown(REWARDS), player.isShown(REVEAL), ...cells()]).toEqual([true, false, 1, 1, 1]);
  await player.until('the monster', () => player.isShown(REVEAL));
  await player.wait(1);
  await player.tap(REVEAL);
  await player.until('the end of the reveal', () => !player.isShown(REVEAL));
  expect([player.isShown(REWARDS), ...cells()]).toEqual([true, 1, 1, 1]);
  await player.tapAt(480, 20);
  await player.wait(0.3);
  expect(player.isShown(REWARDS)).toBe(false);
});

test('a quick tap on the list closes the box, a drag or a long press does not', async () => {
  const list = `${REWARDS}/content/board/scrollView`;
  await open(...Array.from({ length: 12 }, (_, index) => 10001 + index));
  await player.wait(2);
  await player.drag(list, 0, 60);
  await player.drag(list, 0, 0, 0.3);
  await player.wait(0.3);
  expect(player.isShown(REWARDS)).toBe(true);
  await player.tap(list);
  await player.wait(0.3);
  expect(player.isShown(REWARDS)).toBe(false);
});

test('what a reward is good for is told above the box', async () => {
  const INFORMATION = 'Canvas/loadNodeT/goodsInformationBox';
  await open(10001);
  await player.during(box().get_Info_func({ Id: 10001 }));
  await player.wait(0.3);
  await player.tap(`${INFORMATION}/newMonsterInfoBox/content/head`);
  expect(player.isShown(INFORMATION)).toBe(true);
  await player.tapAt(20, 320);
  await player.wait(0.3);
  expect([INFORMATION, REWARDS].map((path) => player.isShown(path))).toEqual([false, true]);
});

test('a box that is opened again while it closes stays', async () => {
  const closed = vi.fn();
  await open(10001);
  box().setCallBack(closed);
  box().set_func(() => box().initContent([{ Id: 10004 }, { Id: 10014 }]));
  box().onClickClose();
  await player.wait(1);
  expect(cells()).toEqual([1, 1]);
  expect(closed).not.toHaveBeenCalled();
  await player.tapAt(480, 20);
  await player.wait(0.3);
  expect(closed).toHaveBeenCalledTimes(1);
});

test('a double tap closes one box of rewards, not the next one too', async () => {
  await open(10001);
  box().set_func(() => box().initContent([{ Id: 10004 }, { Id: 10014 }]));
  await player.wait(1);
  await player.tapAt(480, 20);
  await player.tapAt(480, 20);
  await player.wait(1);
  expect(cells()).toEqual([1, 1]);
  await player.tapAt(480, 20);
  await player.wait(0.3);
  expect(player.isShown(REWARDS)).toBe(false);
});

test.each([
  [2, 0.5, 1],
  [12, 0.25, 10],
  [8, 0.4, 7],
])('%d taps, one each %d s, close so many boxes of rewards: %d', async (taps, pace, count) => {
  const closing = vi.fn(() => {
    box().initContent([{ Id: 10004 }]);
    box().set_func(closing);
  });
  await open(10001);
  box().set_func(closing);
  await player.wait(1);
  await player.tapsOn(REWARDS, taps, pace);
  expect(closing).toHaveBeenCalledTimes(count);
});

test('who waits for a box to close goes on when another reward takes its place', async () => {
  const closed = vi.fn();
  await open(10001);
  box()
    .open([{ Id: 10004 }])
    .then(closed);
  await player.wait(0.2);
  expect(closed).not.toHaveBeenCalled();
  box().open([{ Id: 10014 }]);
  await player.wait(0.2);
  expect(closed).toHaveBeenCalledTimes(1);
});

test('a victory shows levels gained, and lines up the loot', async () => {
  const BOX = 'Canvas/loadNode/newWinBox';
  const done = panelLoadFunc(scenes.running, 'prefabs/newWinBox', 'open', {
    player: { Level: 10, Exp: 20, NextExp: 100 },
    Exp: 50,
    IsLvUp: true,
    StarCount: 2,
    // The levels 2 and 3 begin at 58 and 190.
    pets: [{ MonsterId: 10001, Star: 2, UpExp: 200, Exp: 201, CurHp: 30, Hp: 60 }],
    getGoods: [1, 2, 3, 4, 5, 6].map((Count) => ({ Id: 10001, Count })),
  });
  await player.until('the experience', () => player.isShown(`${BOX}/content/board/all/exp`));
  const all = player.node(`${BOX}/content/board/all`);
  expect(player.texts(all.at('exp/level'))).toEqual(['9']);
  await player.wait(2.5);
  expect(player.texts(all.at('exp'))).toEqual(['Lv.', '10', '50']);
  expect(all.at('exp/bar').need<ProgressBar>('ProgressBar').progress).toBeCloseTo(0.2);
  expect(player.texts(all.at('fighters'))).toEqual(expect.arrayContaining(['Lv.3', '200']));
  const rows = all.at('scrollView/view/content').children;
  expect(rows.map((row) => row.children.map(({ x }) => x))).toEqual([
    [-192, -96, 0, 96, 192],
    [-192, -96, 0, 96, 192],
  ]);
  const { height } = all.parent!;
  expect(height).toBeGreaterThan(all.height);
  await player.during(done);
  await player.wait(0.3);
  expect(player.isShown(BOX)).toBe(false);

  // After the last level there is nothing more to learn.
  const learner = { Level: 60, Exp: 20, NextExp: 0 };
  panelLoadFunc(scenes.running, 'prefabs/newWinBox', 'open', { player: learner, Exp: 50 });
  await player.wait(1);
  expect(all.at('exp/bar').need<ProgressBar>('ProgressBar').progress).toBe(1);
  expect(all.parent!.height).toBeLessThan(height / 2);
});

test('a defeat stays until the player taps, and is called one also after the fight with a boss', async () => {
  const BOX = 'Canvas/loadNode/newLoseBox';
  panelLoadFunc(scenes.running, 'prefabs/newLoseBox', 'open', { bossDamage: 371700 });
  await player.sees('伤害 371700');
  panelLoadFunc(scenes.running, 'prefabs/newLoseBox', 'open', {});
  await player.sees('战斗失败');
  await player.until('the box', () => player.isShown(`${BOX}/content/board/ways`));
  await player.wait(10);
  expect(player.texts(player.node(BOX))).toContain('点击任意区域关闭');
  await player.tapAt(480, 20);
  await player.wait(0.3);
  expect(player.isShown(BOX)).toBe(false);
});

test('a gain of power stands beside the sign of a result that comes a moment later', async () => {
  const gain = 'Canvas/loadNodeT/aniFightCap';
  await player.during(panelLoadFunc(scenes.running, 'prefabs/aniFightCap', 'playAnimation', 0, 166));
  await player.wait(0.2);
  expect(player.node(gain).x).toBeLessThan(0);
  await open();
  await player.wait(0.2);
  const ribbon = player.node(`${REWARDS}/content/ribbon`).worldBox;
  const number = player.node(`${gain}/content/number`).worldBox;
  expect(number.x).toBeGreaterThan(ribbon.x + ribbon.width);
  expect(number.x + number.width).toBeLessThan(960);
});
