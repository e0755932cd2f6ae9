import { beforeEach, expect, test } from 'vitest';
import { subdue } from '../../../sandbox/features/conqueror';
import { gainMonsterExperience } from '../../../sandbox/features/monsters';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const HOST = 'Canvas/Home_amphibious_scene/view/contentFirst/1/host';
const CARD = 'Canvas/loadNode/hostToolBox';
const DAILY_NOTICE = 'Canvas/loadNodeT/VIPExpLayer/box';
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  for (const building of tribe.town.buildings) building.Level ||= 1;
});

/** The phone lies beside the bed, and shows the home again every now and then. */
async function sleeps(seconds: number): Promise<void> {
  player.leaves(seconds);
  await player.wait(0.5);
}

const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

test('a player is caught one night, learns who it was, and wins back his freedom', async () => {
  tribe.person.Level = 20;
  for (let looks = 0; !player.isShown(HOST); looks += 1) {
    expect(looks).toBeLessThan(200);
    await sleeps(3000);
  }
  const [name = ''] = player.texts(player.node(HOST));
  await player.wait(1);
  if (player.isShown(DAILY_NOTICE)) await player.tap(`${DAILY_NOTICE}/close`);
  if (player.texts().includes('拒绝')) await player.tap('拒绝');
  await player.tap('邮件');
  await player.sees(`${name}打败了您的守卫`);
  await player.tap('Canvas/loadNode/mailScene/LegionMsgLayer/box/close');

  // A good breakfast later the team is another one.
  for (const monster of tribe.monsters.items) gainMonsterExperience(monster, 1e9, 40);
  await player.tap(HOST);
  await player.until('the card', () => player.isShown(CARD));
  await player.wait(0.5);
  player.world.delay = 0.3;
  await player.tap('复仇');
  await player.tap('复仇');
  await player.until('the formation', () => player.isShown(FIGHT));
  player.world.delay = 0;
  expect(sent(2021)).toHaveLength(1);
  const cells = player.node(`${FIGHT.replace('ui_bg286', 'scrollView')}/viewRect/content`).children;
  for (const index of [0, 1, 2, 3, 4]) await player.tap(cells[index]!);
  await player.tap(FIGHT);
  await player.arrivesIn('NewBattle');
  await player.arrivesIn('Home_tribal_scene', 90);
  await player.wait(1);
  expect(player.isShown(HOST)).toBe(false);
  expect(tribe.captivity).toBeNull();
});

test('when the time is up, or he was let go, the head over his main city goes', async () => {
  const now = () => player.host.now() / 1000;
  subdue(player.world.state, tribe, 5, now() - 8 * 3600 + 400);
  await sleeps(300);
  expect(player.isShown(HOST)).toBe(true);
  // Whoever does nothing hears nothing of a dead line.
  await player.wait(2);
  player.world.offline = true;
  await player.wait(110);
  expect(player.texts()).not.toContain('重试');
  player.world.offline = false;
  await player.until('the end', () => !player.isShown(HOST), 30);

  subdue(player.world.state, tribe, 5, now());
  await sleeps(300);
  tribe.captivity = null;
  await player.tap(HOST);
  await player.sees('您现在是自由的');
  await player.wait(0.5);
  expect([player.isShown(HOST), player.isShown(CARD)]).toEqual([false, false]);
});

test('whoever closes the card before the answer is asked for no team', async () => {
  subdue(player.world.state, tribe, 5, player.host.now() / 1000);
  await sleeps(300);
  await player.tap(HOST);
  await player.wait(0.5);
  player.world.delay = 1;
  await player.tap('复仇');
  await player.tap(`${CARD}/bg/closeButton`);
  await player.wait(2);
  expect([sent(2021).length, player.isShown(FIGHT)]).toEqual([1, false]);
});
