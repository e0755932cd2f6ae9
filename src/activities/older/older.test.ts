import { expect, test } from 'vitest';
import type { ToggleGroup } from '#engine';
import { arriveHome } from '../../../test/arrive-home';

const PANEL = 'Canvas/loadNode/activityLayer';

test('a tab shows its page once the server has answered, and a refused one can be tapped again', async () => {
  const player = await arriveHome();
  const tribe = player.world.state.players[0]!;
  tribe.person.Level = 12;
  const { KovData } = await import('../../core/KovData');
  const { CommonData } = await import('../../core/CommonData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/activityLayer', null));
  const shown = () => player.node(`${PANEL}/layerList`).children.filter(({ active }) => active);
  const tab = () => player.component<ToggleGroup>(`${PANEL}/selectLayer1`, 'ToggleGroup').chosen;
  await player.until('a page', () => shown().length > 0);
  expect([shown()[0]!.name, tab()]).toEqual(['1', 0]);

  player.world.refuse(2065, '太忙了');
  await player.tap('等级之路');
  await player.sees('太忙了');
  expect([shown()[0]!.name, tab(), CommonData.getActPage()]).toEqual(['1', 0, 1]);
  await player.tap('等级之路');
  await player.until('the levels', () => shown()[0]?.name === '3');

  // Two levels are reached. They stand first, until the first one is claimed.
  const rows = () => player.node(`${PANEL}/layerList/3/scrollView/view/content`).children;
  const kinds = () =>
    rows()
      .map(({ name }) => name)
      .slice(0, 3);
  expect([kinds(), rows()[0]!.x, rows()[2]!.x]).toEqual([['1', '1', '2'], -425, -421]);
  player.world.delay = 1;
  await player.tap(rows()[0]!.at('row/claim'));
  await player.tap(rows()[0]!.at('row/claim'));
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  await player.wait(1.5);
  expect([kinds(), rows().at(-1)!.name]).toEqual([['1', '2', '2'], '0']);
  const claims = player.world.requests.filter(({ ActionId }) => ActionId === 2101);
  expect(claims.map(({ fields }) => fields)).toEqual([{ Id: '3001', ActId: '3' }]);
});

test('a player who is refused at once can leave', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  player.world.refuse(2065, '太忙了');
  KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/activityLayer', null);
  await player.sees('太忙了');
  expect(player.texts(player.node(PANEL))).not.toContain('七日好礼');
  await player.tap(`${PANEL}/headBarTemplate1/back_BT`);
  await player.until('the town', () => !player.isShown(PANEL));
});
