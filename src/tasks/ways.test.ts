import { test } from 'vitest';
import { jumpToStage } from '../../sandbox/tables/SkipData';
import { taskKinds } from '../../sandbox/task-kinds';
import { arriveHome } from '../../test/arrive-home';

const HOME = 'Home_tribal_scene';
const RING = 'Canvas/loadNodeB/UI_scene/middlebutton';

test('tasks lead to scenes and buildings that stand', async () => {
  const player = await arriveHome();
  const { MissionCommon } = await import('../core/MissionCommon');
  const { CommonData } = await import('../core/CommonData');
  const { town, person } = player.world.state.players[0]!;
  for (const building of town.buildings) building.Level ||= 1;
  person.Level = 18;

  const ways = new Set([...Object.values(taskKinds).map(({ goesTo }) => goesTo), jumpToStage(1, 3)]);
  ways.delete(0);
  for (const way of ways) {
    if (player.scene !== HOME) await player.during(CommonData.onNewShowNextScene(HOME));
    if (player.isShown(RING)) player.node(RING).active = false;
    MissionCommon.goToScene(way);
    await player.until(`the end of the way ${way}`, () => player.scene !== HOME || player.isShown(RING));
  }
});
