import { test } from 'vitest';
import { join, legionsAround } from '../../sandbox/features/memberships';
import { numberedRows } from '../../sandbox/rows';
import { jumpToStage } from '../../sandbox/tables/SkipData';
import { taskKinds } from '../../sandbox/task-kinds';
import { arriveHome } from '../../test/arrive-home';

const HOME = 'Home_tribal_scene';
const RING = 'Canvas/loadNodeB/UI_scene/middlebutton';

test('tasks lead to scenes and buildings that stand', async () => {
  const player = await arriveHome();
  const { MissionCommon } = await import('../core/MissionCommon');
  const { CommonData } = await import('../core/CommonData');
  const { state } = player.world;
  const tribe = state.players[0]!;
  for (const building of tribe.town.buildings) building.Level ||= 1;
  tribe.person.Level = 22;
  // Some lead to the war map.
  join(state, legionsAround({ state, player: tribe })[0]!, tribe.id);

  const ways = new Set([...Object.values(taskKinds).map(({ goesTo }) => goesTo), jumpToStage(1, 3)]);
  ways.delete(0);
  for (const way of ways) {
    if (player.scene !== HOME) await player.during(CommonData.onNewShowNextScene(HOME));
    if (player.isShown(RING)) player.node(RING).active = false;
    MissionCommon.goToScene(way);
    await player.until(`the end of the way ${way}`, () => player.scene !== HOME || player.isShown(RING));
  }
});

test('a player hears why he cannot go to radar and altar yet, and later finds them by goods, missions and achievements', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../core/KovData');
  const { town, person, tasks } = player.world.state.players[0]!;
  for (const building of town.buildings) building.Level ||= 1;
  const sun = 10004;
  const wood = 10014;
  const tellAbout = (goods: number) =>
    KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/goodsInformationBox', 'initContent', goods);

  await player.during(tellAbout(wood));
  await player.wait(0.5);
  await player.tap('雷达搜捕');
  await player.sees('8级开启');
  person.Level = 8;
  await player.wait(3);
  await player.tap('雷达搜捕');
  await player.arrivesIn('RadarScanning');
  await player.wait(0.5);
  await player.tap('Canvas/Radar_scene/back');
  await player.arrivesIn(HOME);

  person.Level = 18;
  await player.wait(1);
  await player.during(tellAbout(sun));
  await player.wait(0.5);
  await player.tap('祈愿祭坛');
  await player.arrivesIn('RobParkingScene');
  await player.wait(0.5);
  await player.tap('Canvas/RobParkingScene/back');
  await player.arrivesIn(HOME);

  person.Level = 22;
  const missions = numberedRows('MeiRiMissionData').map(([id]) => id);
  for (const [id, name, scene] of [
    [2012, '雷达搜捕2次', 'RadarScanning'],
    [2013, '为祭坛出一份力', 'RobParkingScene'],
    [2014, '挑战1次世界首领', 'BossBattle'],
  ] as const) {
    if (player.scene !== HOME) await player.opens(HOME);
    tasks.claimedToday = missions.filter((one) => one !== id);
    await player.wait(1);
    await player.tap('任务');
    await player.sees(name);
    await player.tap('前往');
    await player.arrivesIn(scene);
  }

  // Achievements lead there for good, even when all others are done.
  const done = numberedRows('ChengjiuMissionData').filter(([, { tot }]) => tot < 9999);
  tasks.claimed = done.map(([id]) => id);
  for (const [row, scene] of ['RadarScanning', 'RobParkingScene', 'BossBattle'].entries()) {
    await player.opens(HOME);
    await player.wait(1);
    await player.tap('成就');
    await player.sees('[0/9999]');
    const list = player.node('Canvas/loadNode/achieveScene/panel/scrollView/view/content');
    await player.tap(list.children[row]!.at('buttonType/type2/gotoBtn'));
    await player.arrivesIn(scene);
  }
});
