import { beforeEach, expect, test } from 'vitest';
import { join, legionsAround } from '../../../../sandbox/features/memberships';
import { nextDay } from '../../../../sandbox/features/person';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome, comeBackAfter } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';

const PANEL = 'Canvas/taskScene';
const CHESTS = `${PANEL}/panel/activity/chests`;
const REWARD = 'Canvas/loadNodeT/rewardedBox';
const BOX = 'Canvas/loadNode/hydBxAwardBox';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  const { state } = player.world;
  tribe = state.players.find(({ person }) => person.NickName === '小石头')!;
  const legion = legionsAround({ state, player: tribe })[0]!;
  // Nobody else does anything today.
  legion.members = [];
  join(state, legion, tribe.id);
  state.legionDays[legion.id] = { day: tribe.person.day, counts: { victories: 40, harvests: 20 }, time: 0 };
  await open();
});

async function open(): Promise<void> {
  const { CommonData } = await import('../../../core/CommonData');
  CommonData.onNewShowNextScene('NewLegionScene');
  await player.arrivesIn('NewLegionScene');
  await player.wait(0.5);
  await player.tap('任务');
  await player.until('the tasks', () => player.isShown(PANEL));
}

const chests = () => player.node(CHESTS).children;
const glowing = () => chests().map((chest) => chest.at('light').shown);
const claims = () => player.world.requests.filter(({ ActionId }) => ActionId === 2178);
const preview = async (chest: number): Promise<string[]> => {
  await player.tap(chests()[chest]!);
  await player.until('what it holds', () => player.isShown(BOX));
  await player.wait(0.3);
  const texts = player.texts(player.node(BOX));
  await player.tap(`${BOX}/box/close`);
  await player.until('the end of the box', () => !player.isShown(BOX));
  return texts;
};

test('chests of the legion open once, and tell what they hold before and after', async () => {
  expect(player.texts(player.node(`${PANEL}/panel/activity`))).toContain('100');
  expect(glowing()).toEqual([true, true, false, false, false]);
  const places = chests().map(({ x, y }) => [Math.round(x), y]);
  expect(places.at(-1)).toEqual([player.node(CHESTS).width, 9]);

  player.world.delay = 0.3;
  await player.tap(chests()[0]!);
  await player.tap(chests()[0]!);
  player.world.delay = 0;
  await player.until('the reward', () => player.isShown(REWARD));
  await player.until('its end', () => !player.isShown(REWARD), 20);
  expect(claims().map(({ fields }) => fields.Id)).toEqual(['1001']);
  expect(glowing()).toEqual([false, true, false, false, false]);
  expect(chests().map(({ x, y }) => [Math.round(x), y])).toEqual(places);

  expect(await preview(0)).toContain('你已领取了该宝箱');
  expect(await preview(4)).toContain('兵团活跃度达到400可领取');
  expect(claims()).toHaveLength(1);

  // Whoever goes home before the answer sees there what was in it.
  player.world.delay = 1;
  await player.tap(chests()[1]!);
  player.world.delay = 0;
  for (let tap = 0; tap < 2; tap += 1) await player.tap('Canvas/back');
  await player.arrivesIn('Home_tribal_scene');
  await player.until('the reward', () => player.isShown(REWARD));
});

test("yesterday's chests stop glowing when the player tries to open one", async () => {
  tribe.person.ahead = 86400;
  await player.tap(chests()[1]!);
  await player.sees('活跃度还不够');
  await player.until('the new day', () => !glowing().includes(true));
  expect(player.texts(player.node(`${PANEL}/panel/scrollView`))).toContain('0/40');
});

test('the new day comes by itself, also where the server does not tell of it at once', async () => {
  const now = () => player.host.now() / 1000;
  const midnight = nextDay(now());
  await comeBackAfter(player, (midnight - 60 - now()) / 3600);
  await open();
  expect(glowing()).toContain(true);
  player.world.refuse(2177, '服务器繁忙');
  await player.wait(midnight - now() + 1);
  expect(player.texts()).toContain('00:00:00');
  await player.until('the new day', () => !glowing().includes(true));
  expect(player.texts()).not.toContain('服务器繁忙');
});
