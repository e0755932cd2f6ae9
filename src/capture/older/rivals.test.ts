import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { RivalRecord } from '../../core/records';

const HOST = 'Canvas/loadNode/hostBox';
const CONFIRM = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

beforeEach(async () => {
  player = await arriveHome();
  const ransom = { item: 10004, count: 1000 };
  tribe().captivity = { conqueror: 1, end: 4e9, revengeDay: 0, ransom };
});

test('a captive pays the ransom that he was shown, and pays it once', async () => {
  const { KovData } = await import('../../core/KovData');
  const open = () => KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/hostBox', 'initContent');
  await player.during(open());
  await player.sees('石拳酋长');
  const clock = () => player.texts(player.node(HOST)).find((text) => /^\d\d:59:\d\d$/.test(text));
  const before = clock();
  player.leaves(10);
  await player.wait(1);
  expect(Number(before?.slice(-2)) - Number(clock()?.slice(-2))).toBeGreaterThan(9);

  tribe().person.Coin = 1500;
  player.world.refuse(2031, '服务器繁忙');
  await player.tap('赎身');
  await player.sees('是否消耗1000阳光');
  await player.tap(CONFIRM);
  await player.sees('服务器繁忙');
  expect(player.isShown(HOST)).toBe(true);

  await player.wait(0.5);
  player.world.delay = 2;
  for (let time = 0; time < 2; time += 1) {
    await player.tap('赎身');
    await player.wait(0.3);
    await player.tap(CONFIRM);
    await player.wait(0.5);
  }
  await player.until('the end of the captivity', () => !player.isShown(HOST));
  expect([tribe().person.Coin, tribe().captivity, sent(2031).length]).toEqual([500, null, 2]);

  // Nobody is left to be shown.
  player.world.delay = 0;
  await player.during(open());
  await player.sees('您现在是自由的');
  await player.wait(0.5);
  expect(player.isShown(HOST)).toBe(false);
});

test('who is fought is whoever the player has challenged, also when another card opens meanwhile', async () => {
  const { KovData } = await import('../../core/KovData');
  const { CommonData } = await import('../../core/CommonData');
  const { Scut } = await import('../../core/net/Scut');
  const { Data: enemy } = await player.during(Scut.ask({ ActionId: 2034 }));
  const open = (rival: RivalRecord) =>
    player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/enemyBox', 'initData', rival));
  await open(enemy);
  await player.wait(0.3);
  player.world.delay = 0.5;
  await player.tap('开战');
  await open({ ...enemy, UserId: 2, Name: '月牙姑娘' });
  await player.wait(1);
  player.world.delay = 0;
  const team = 'Canvas/loadNode/MosterDoubtful/box';
  await player.tap(player.node(`${team}/list/scrollView/view/content`).children[0]!.children[0]!);
  await player.tap(`${team}/fight`);
  await player.tap(CONFIRM);
  await player.sees('撤退');
  expect([CommonData._defendUserId, sent(2025)[0]!.fields.Id]).toEqual([1, '1']);
});
