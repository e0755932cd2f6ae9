import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { ScrollView } from '../../engine/widgets/ScrollView';

const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
const RING = 'Canvas/loadNodeB/UI_scene/middlebutton';

test('a player looks round in the town', async () => {
  const player = await arriveHome();
  const town = player.node(TOWN);
  const middle = town.x;
  expect(player.texts()).toEqual(expect.arrayContaining(['LV.1主城', '商店']));

  // The ring opens over a building, and the town stays where it is while it is open.
  await player.tap(`${TOWN}/1`);
  await player.until('the ring', () => player.isShown(RING));
  await player.wait(0.3);
  expect(player.texts(player.node(RING))).toEqual(['查看', '升级']);
  await player.drag(`${TOWN}/front`, -200, 0);
  expect(town.x).toBe(middle);
  expect(player.isShown(RING)).toBe(false);

  // The drag on open ground has closed the ring, so the next one moves the town, and the hills behind it a little.
  const hills = player.node('Canvas/Home_amphibious_scene/view/bg3').x;
  await player.drag(`${TOWN}/front`, -200, 0);
  expect(town.x).toBeLessThan(middle - 150);
  expect(player.node('Canvas/Home_amphibious_scene/view/bg3').x).toBeLessThan(hills);

  await player.wait(2);
  await player.tap(`${TOWN}/15`);
  await player.sees('该建筑需要零件进行修复');
  expect(player.component<ScrollView>('Canvas/Home_amphibious_scene', 'ScrollView').draggable).toBe(true);
  expect(player.errors).toEqual([]);
});
