import { beforeEach, expect, test } from 'vitest';
import type { Node } from '#engine';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { bladeExchange } from './bladeExchange';
import type { bladeExchangeRecordViewCell } from './bladeExchangeRecordViewCell';

const PAGE = 'Canvas/NewArena/bladeNode';
const [RANKING, BATTLES, MILESTONES, BRACKETS] = [
  'rankNode',
  'defensiveRecord',
  'exchange',
  'bladeInstruct',
].map((name) => `${PAGE}/panels/${name}`) as [string, string, string, string];
/** From one milestone to the next. */
const STEP = 117;
const REWARD = 'Canvas/loadNodeT/rewardedBox';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  await player.opens('NewArena');
  await player.wait(0.5);
  await enter();
});

async function enter(): Promise<void> {
  await player.tap('Canvas/NewArena/MinNode/blade');
  await player.until('the page', () => player.isShown(PAGE));
  await player.wait(0.5);
}

async function open(button: string, panel: string): Promise<void> {
  await player.tap(`${PAGE}/${button}`);
  await player.until(panel, () => player.isShown(panel));
  // Lists glide to their start.
  await player.wait(1.2);
}

/** Taps beside the panel. */
async function close(panel: string): Promise<void> {
  await player.tapAt(6, 300);
  expect(player.isShown(panel)).toBe(false);
}

async function closeReward(): Promise<void> {
  await player.until('the reward', () => player.isShown(REWARD));
  await player.wait(1);
  await player.tapAt(480, 320);
  await player.until('its end', () => !player.isShown(REWARD));
}

/** What the rows of a list say, from the top. */
function rows(panel: string): string[][] {
  const { children } = player.node(`${panel}/box/scrollView/view/content`);
  return children
    .filter(({ shown }) => shown)
    .toSorted((one, other) => other.y - one.y)
    .map((row) => player.texts(row));
}

/** The button of a milestone, from 0 on. */
function claimButton(index: number): Node {
  const { allItems } = player.component<bladeExchange>(MILESTONES, 'bladeExchange');
  const row = allItems.find(
    (row) => row.get<bladeExchangeRecordViewCell>('bladeExchangeRecordViewCell')?.itemID === index,
  );
  return row!.children.find(({ shown }) => shown)!.at('claim');
}

const claims = () => player.world.requests.filter(({ ActionId }) => ActionId === 2242).length;

test('an afternoon among the heroes: what places pay, who holds them, and how the last fights went', async () => {
  await open('buttons/rules', BRACKETS);
  expect(rows(BRACKETS).slice(0, 4)).toEqual([
    ['150', '300'],
    ['130', '290'],
    ['120', '280'],
    ['4-10', '100', '270'],
  ]);
  await close(BRACKETS);

  await open('userNode/UserSculpture/btn', RANKING);
  const [first = [], , , fourth = []] = rows(RANKING);
  expect([first.length, fourth.length, fourth[0]]).toEqual([3, 4, '4']);
  expect(player.texts(player.node(`${RANKING}/box/first`))).toContain(first[0]);
  await player.tap(first[1]!);
  await player.until('more about the first one', () => player.isShown('Canvas/personalInfoNode'));
  await player.tap('Canvas/personalInfoNode/box/close');
  player.world.delay = 0.5;
  await player.tap(first[1]!);
  await close(RANKING);
  await player.wait(1);
  expect(player.isShown('Canvas/personalInfoNode')).toBe(false);
  player.world.delay = 0;

  await open('buttons/records', BATTLES);
  await player.sees('还没有对战记录');
  await close(BATTLES);
  const rival = 1;
  tribe.blade.fights = [
    { rival, isWon: true, places: 3 },
    { rival, isWon: false, places: -2 },
    { rival, isWon: true, places: 0 },
  ];
  await open('buttons/records', BATTLES);
  expect(rows(BATTLES).map((texts) => [texts[0], texts.at(-1)])).toEqual([
    ['胜', '3'],
    ['败', '2'],
    ['胜', '排名不变'],
  ]);

  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  await enter();
  expect(player.isShown(BATTLES)).toBe(false);
});

test('a place pays once, however often the player taps, and the list stays where he reads', async () => {
  tribe.blade.best = 15;
  tribe.person.DFCoin = 300;
  await open('buttons/rewards', MILESTONES);
  expect(player.isShown(`${MILESTONES}/box/claimed`)).toBe(false);
  await player.drag(`${MILESTONES}/box/scrollView`, 0, 150, 0.5);
  await player.wait(1);
  const panel = player.component<bladeExchange>(MILESTONES, 'bladeExchange');
  const offset = panel.scrollView.offset.y;
  expect(offset).toBeGreaterThan(50);

  player.world.delay = 0.5;
  const button = claimButton(Math.ceil(offset / STEP));
  await player.tap(button);
  await player.tap(button);
  await closeReward();
  expect([claims(), tribe.bladeHonours.length, panel.scrollView.offset.y]).toEqual([1, 1, offset]);
  expect(player.isShown(`${MILESTONES}/box/claimed`)).toBe(true);

  await close(MILESTONES);
  await open('buttons/rewards', MILESTONES);
  expect(panel.scrollView.offset.y).toBe(0);
});

test('on a slow line the panel opens that was asked for last, whichever answer comes first', async () => {
  player.world.delay = 1;
  await player.tap(`${PAGE}/buttons/rewards`);
  player.world.delay = 0.5;
  await player.tap(`${PAGE}/buttons/records`);
  await player.until('the battles', () => player.isShown(BATTLES));
  await player.wait(1);
  expect([player.isShown(BATTLES), player.isShown(MILESTONES)]).toEqual([true, false]);
});

test('who closes the milestones while he claims one, and opens them again, finds it claimed', async () => {
  tribe.blade.best = 15;
  tribe.person.DFCoin = 300;
  await open('buttons/rewards', MILESTONES);
  player.world.delay = 0.5;
  await player.tap(claimButton(0));
  await close(MILESTONES);
  await player.tap(`${PAGE}/buttons/rewards`);
  await closeReward();
  expect([player.isShown(MILESTONES), player.isShown(`${MILESTONES}/box/claimed`)]).toEqual([true, true]);

  // On another device he has had the next one, too.
  tribe.bladeHonours.push(2);
  await player.tap(claimButton(1));
  await player.sees('奖励已经领取过了');
  await player.wait(1);
  expect(rows(MILESTONES)[1]).toContain('已领取');
});

test('whoever lacks the coins keeps the offer', async () => {
  tribe.blade.best = 50;
  tribe.person.DFCoin = 30;
  await open('buttons/rewards', MILESTONES);
  await player.tap(claimButton(0));
  await closeReward();
  await player.tap(claimButton(1));
  await player.sees('刀锋币不足');
  expect([tribe.bladeHonours, tribe.person.DFCoin]).toEqual([[1], 10]);
});

test('what was claimed is summed up, and can be scrolled once there is too much of it', async () => {
  const strip = `${MILESTONES}/box/claimed/theScrollView`;
  const claimed = () => player.texts(player.node(strip)).filter((text) => /^\d+$/.test(text));
  tribe.bladeHonours = [1, 2, 3, 4];
  await open('buttons/rewards', MILESTONES);
  expect(claimed()).toEqual(['140', '1', '3', '2']);
  await player.drag(strip, -150, 0);
  const { strip: view } = player.component<bladeExchange>(MILESTONES, 'bladeExchange');
  expect(view.offset.x).toBe(0);

  await close(MILESTONES);
  tribe.bladeHonours.push(5);
  await open('buttons/rewards', MILESTONES);
  await player.drag(strip, -150, 0);
  expect([claimed().length, view.offset.x > 50]).toEqual([6, true]);
});
