import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { hybxItem } from './hybxItem';

const PANEL = 'Canvas/loadNode/missionScene';
const CHESTS = `${PANEL}/panel/activity/chests`;
const REWARD = 'Canvas/loadNodeT/rewardedBox';
const SUMS = 'Canvas/loadNodeB/playerInfomationForMain/layoutNode';
const BOX = 'Canvas/loadNode/hydBxAwardBox';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players.find(({ person }) => person.NickName === '小石头')!;
  await player.until('the menu', () => player.texts().includes('任务'));
  await player.wait(0.2);
  await player.tap('任务');
  await player.sees('今日活跃');
  await player.wait(0.2);
});

const chests = () => player.node(CHESTS).children;
const looks = () =>
  chests().map(
    (chest) => ['locked', 'claimable', 'claimed'].filter((look) => chest.at(`${look}/checkmark`).shown)[0],
  );
const bar = () =>
  ['now', 'most'].map((part) => player.texts(player.node(`${PANEL}/panel/activity/${part}`))[0]);
/** What a server says that answers with the goods alone. */
const chestWith = (Count: number) =>
  JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2248, Data: [{ Id: 10004, Count }] });
const closeReward = async (): Promise<void> => {
  await player.until('the reward', () => player.isShown(REWARD));
  await player.until('its end', () => !player.isShown(REWARD), 20);
};

test('missions fill the bar of the day, and its chests can be opened once', async () => {
  expect(chests().map(({ x }) => Math.round(x))).toEqual([112, 224, 336, 448, 560]);
  expect([...bar(), ...looks()]).toEqual(['0', '100', ...Array(5).fill('locked')]);

  // Another tap while the reward is on its way asks for nothing.
  player.world.delay = 0.3;
  await player.tap('领取');
  await player.tap('领取');
  player.world.delay = 0;
  await closeReward();
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2051)).toHaveLength(1);
  expect(bar()).toEqual(['10', '100']);

  Object.assign(tribe.deeds.today, { harvests: 3, victories: 5 });
  await player.tap(`${PANEL}/panel/close`);
  await player.wait(0.3);
  expect(player.world.requests.some(({ ActionId }) => ActionId === 2001)).toBe(true);
  await player.tap('任务');
  await player.wait(0.3);
  await player.tap('领取');
  await closeReward();
  expect(looks()).toEqual(['claimable', ...Array(4).fill('locked')]);

  // A chest that cannot be opened stays closed.
  const [first, second] = chests();
  player.world.refuse(2248, '服务器繁忙');
  await player.tap(first!);
  await player.sees('服务器繁忙');
  expect(looks()[0]).toBe('claimable');
  await player.tap(first!);
  await closeReward();
  expect(looks()[0]).toBe('claimed');
  expect(tribe.tasks.claimedToday).toContain(1001);

  await player.tap(second!);
  await player.sees('活跃度达到40可领取');
  await player.wait(0.3);
  await player.tap(`${BOX}/box/close`);
  await player.wait(0.3);
  expect(player.isShown(BOX)).toBe(false);
});

test('whoever has gone to another scene sees there what a chest has held', async () => {
  const chest = chests()[0]!;
  chest.need<hybxItem>('hybxItem').updateState(1);
  player.world.damage(2248, chestWith(777));
  player.world.delay = 2;
  await player.tap(chest);
  player.world.delay = 0;
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('BagScene');
  await player.arrivesIn('BagScene');
  await player.until('the reward', () => player.isShown(REWARD));
});

test('the sums above are new after each claim, also where its reply does not tell of the player', async () => {
  const sun = () => player.texts(player.node(SUMS))[0];
  await player.tap('领取');
  await closeReward();
  expect(sun()).toBe('6K');
  const chest = chests()[0]!;
  chest.need<hybxItem>('hybxItem').updateState(1);
  player.world.damage(2248, chestWith(3000));
  tribe.person.Coin += 3000;
  await player.tap(chest);
  await player.wait(0.2);
  expect(sun()).toBe('9K');

  await closeReward();
  tribe.deeds.today.victories = 5;
  await player.tap(`${PANEL}/panel/close`);
  await player.wait(0.3);
  await player.tap('任务');
  await player.wait(0.3);
  player.world.damage(2051, '{"ErrorCode":0,"ActionId":2051,"Data":{}}');
  tribe.person.Coin = 357;
  await player.tap('领取');
  await player.wait(0.2);
  expect(sun()).toBe('357');
});

test('a tap that is refused after midnight brings the new day', async () => {
  Object.assign(tribe.deeds.today, { victories: 5 });
  await player.tap('领取');
  await closeReward();
  expect(player.texts()).toContain('领取');
  tribe.person.ahead = 86400;
  await player.tap('领取');
  await player.sees('任务还没有完成');
  await player.sees('[0/3]');
  expect(bar()[0]).toBe('0');

  const chest = chests()[0]!;
  chest.need<hybxItem>('hybxItem').updateState(1);
  await player.tap(chest);
  await player.sees('活跃度还不够');
  await player.wait(0.1);
  expect(looks()[0]).toBe('locked');
});

test('the goods of a chest may come as a list, and other screens take and show in ways of their own', async () => {
  const marker = chests()[2]!.need<hybxItem>('hybxItem');
  marker.updateState(1);
  player.world.damage(2248, chestWith(777));
  await player.tap(marker.node);
  await player.until('the reward', () => player.isShown(REWARD));
  await player.sees('777');
  await closeReward();

  const told: unknown[] = [];
  marker.set_func1((id) => told.push(['take', id]));
  marker.set_func2((id) => told.push(['preview', id]));
  marker.updateState(1);
  await player.tap(marker.node);
  expect(looks()[2]).toBe('claimed');
  await player.tap(marker.node);
  expect(told).toEqual([
    ['take', 1003],
    ['preview', 1003],
  ]);
});
