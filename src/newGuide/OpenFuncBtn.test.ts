import { expect, test } from 'vitest';
import { arriveHome } from '../../test/arrive-home';
import type { OpenFuncBtn } from './OpenFuncBtn';

const BUTTON = 'Canvas/loadNodeB/UI_scene/NewFuncIntro';

test('the next feature is the first that the player will reach', async () => {
  const player = await arriveHome();
  const { CommonData } = await import('../core/CommonData');
  await player.until('the button', () => player.isShown(BUTTON));
  await player.wait(0.1);
  expect(player.texts(player.node(BUTTON))).toEqual(['4级开启']);
  await player.tap(BUTTON);
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2077 });

  const button = player.component<OpenFuncBtn>(BUTTON, 'OpenFuncBtn');
  const nextAt = (Level: number) => {
    CommonData.getPlayerInfo()!.Level = Level;
    return button.getShowNextOpenFunc();
  };
  // Two features open at level 7; the arena follows at level 9.
  expect([6, 8, 998].map(nextAt)).toEqual([16, 10, null]);
  button.initData({ MainId: -1 });
  expect(player.texts(player.node(BUTTON))).toEqual(['敬请期待']);
});

test('a box tells what a feature is about, and what opens it', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../core/KovData');
  const tell = async (feature: number) => {
    await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/Openinfo', 'init', feature));
    return player.texts(player.node('Canvas/loadNode/Openinfo'));
  };
  const { tables } = await import('../core/tables/tables');
  tables.MainOpenData[10]!.mapid = 1029;
  expect(await tell(10)).toEqual(expect.arrayContaining(['竞技场', '9级', '石拳之王']));
  expect(await tell(15)).not.toContain('石拳之王');
  await player.tapAt(20, 20);
  expect(player.isShown('Canvas/loadNode/Openinfo')).toBe(false);
});
