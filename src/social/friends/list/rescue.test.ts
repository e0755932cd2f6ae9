import { expect, test } from 'vitest';
import { befriend } from '../../../../sandbox/features/friendships';
import { gainMonsterExperience } from '../../../../sandbox/features/monsters';
import { arriveHome } from '../../../../test/arrive-home';

const DETAIL = 'Canvas/friendMain/friendList/friendInfoLayer';
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';

test('a friend is held captive, until the player beats his captor', async () => {
  const player = await arriveHome();
  const [tribe] = player.world.state.players;
  const { RoleCTime, Level } = tribe!.person;
  befriend(player.world.state, tribe!, 2);
  tribe!.rescues.captive = { friend: 2, captor: 5, end: RoleCTime + 3600 };
  for (const monster of tribe!.monsters.items) gainMonsterExperience(monster, 1e9, Level + 10);
  const { CommonData } = await import('../../../core/CommonData');
  CommonData.onNewShowNextScene('NewGoodFirends');
  await player.arrivesIn('NewGoodFirends');
  await player.sees('[山谷]牛铃叮当  俘虏中');
  const time = player.texts(player.node(`${DETAIL}/friend/captive/time`));
  await player.wait(1);
  expect(player.texts(player.node(`${DETAIL}/friend/captive/time`))).not.toEqual(time);

  await player.tap('解救');
  await player.until('the formation', () => player.isShown(FIGHT));
  const cells = player.node(`${FIGHT.replace('ui_bg286', 'scrollView')}/viewRect/content`).children;
  for (const index of [0, 1, 2]) await player.tap(cells[index]!);
  await player.tap(FIGHT);
  await player.arrivesIn('NewBattle');
  await player.arrivesIn('NewGoodFirends', 90);
  await player.sees('解救成功,增加20亲密度');
  await player.until('the friend', () => player.isShown(`${DETAIL}/friend`));
  expect(player.isShown(`${DETAIL}/friend/captive`)).toBe(false);
});
