/*
 * Plays the rescue of a captive friend through the real screens in three ways: the player wins the
 * fight, the time runs out, or the friend is already free when the player tries. `openFriend`
 * makes the common start and sets the shared `player` and `tribe`, so each test has to call it
 * first.
 */
import { expect, test } from 'vitest';
import { befriend } from '../../../../sandbox/features/friendships';
import { gainMonsterExperience } from '../../../../sandbox/features/monsters';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import { landOf } from '../../../../test/land';
import type { Player } from '../../../../test/play';

const DETAIL = 'Canvas/friendMain/friendList/friendInfoLayer';
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';

let player: Player;
let tribe: Tribe;

/** The player sees his friend, who is held captive for so many seconds. */
async function openFriend(seconds: number): Promise<void> {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  befriend(player.world.state, tribe, 2);
  // `now()` counts milliseconds but `end` is in whole seconds, hence the division. With 10, the
  // captivity ends ten seconds from now.
  tribe.rescues.captive = { friend: 2, captor: 5, end: Math.floor(player.host.now() / 1000) + seconds };
  const { CommonData } = await import('../../../core/CommonData');
  CommonData.onNewShowNextScene('NewGoodFirends');
  await player.arrivesIn('NewGoodFirends');
  await player.sees('[山谷]牛铃叮当  俘虏中');
}

const isCaptive = () => player.isShown(`${DETAIL}/friend/captive`);

test('a friend is held captive, until the player beats his captor', async () => {
  await openFriend(3600);
  // The test counts on a victory, so the monsters are made strong first.
  for (const monster of tribe.monsters.items) gainMonsterExperience(monster, 1e9, tribe.person.Level + 10);
  const time = player.texts(player.node(`${DETAIL}/friend/captive/time`));
  await player.wait(1);
  expect(player.texts(player.node(`${DETAIL}/friend/captive/time`))).not.toEqual(time);

  await player.tap('解救');
  await player.until('the formation', () => player.isShown(FIGHT));
  // The cells lie beside the fight button under the same parent, so swapping the last part of the
  // path leads to them.
  const cells = player.node(`${FIGHT.replace('ui_bg286', 'scrollView')}/viewRect/content`).children;
  for (const index of [0, 1, 2]) await player.tap(cells[index]!);
  const land = landOf(player);
  await player.tap(FIGHT);
  await player.arrivesIn('NewBattle');
  // `toBe` compares identity: the battle must run with the very same land as before, not with a
  // new one.
  expect(landOf(player)).toBe(land);
  await player.arrivesIn('NewGoodFirends', 90);
  await player.sees('解救成功,增加20亲密度');
  await player.until('the friend', () => player.isShown(`${DETAIL}/friend`));
  expect(isCaptive()).toBe(false);
});

test('he is free when his time is over, also where the server does not say so at once', async () => {
  await openFriend(10);
  // With this action refused, the friend must still show as captive at 11 seconds, though his 10
  // are over. He turns free later, and the refusal's text must not reach the player.
  player.world.refuse(2039, '稍后再试');
  await player.wait(11);
  expect(isCaptive()).toBe(true);
  await player.until('his freedom', () => !isCaptive());
  expect(player.texts()).not.toContain('稍后再试');
});

test('whoever comes too late to free him sees that he is free', async () => {
  await openFriend(3600);
  // Changed in the server's state only, so the open screen still offers the rescue.
  tribe.rescues.captive = null;
  await player.tap('解救');
  await player.sees('您的好友已经自由了');
  await player.until('his freedom', () => !isCaptive());
});
