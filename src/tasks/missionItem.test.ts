import { expect, test } from 'vitest';
import { loadPrefab } from '#engine';
import { emptyScene } from '../../test/empty-scene';
import { openStage } from '../../test/play';
import { CommonData } from '../core/CommonData';
import { tables, whenTablesAreLoaded } from '../core/tables/tables';
import type { missionItem } from './missionItem';
import { TaskClass } from './records';
import { describeTask, taskRow } from './tasks';

const SUN = { Id: 10004, Count: 500 };
const WOOD = { Id: 10014, Count: 20 };

test('a row shows how far a task has come, what it pays, and where to do it or to claim', async () => {
  const player = await openStage({ 'Tasks.scene.tsx': emptyScene });
  CommonData.initLanguageFunc(0);
  await player.during(whenTablesAreLoaded());
  const row = {
    nameid: 0,
    desid: 0,
    tot: 20_000,
    jl: JSON.stringify([SUN, WOOD, SUN]),
    typeid: 7,
    nextid: 0,
  };
  Object.assign(tables, {
    ChengjiuMissionData: {
      5: { ...row, Id: 5 },
      6: { ...row, Id: 6, typeid: 8, jl: JSON.stringify([WOOD]) },
    },
    MissonBassData: { 7: { nameid: 0, gotoid: 10043 }, 8: { nameid: 0, gotoid: 0 } },
  });

  await player.opens('Tasks');
  const node = (await player.during(loadPrefab('prefabs/missionItem'))).create();
  player.node('Canvas').add(node);
  const item = node.need<missionItem>('missionItem');
  const told: unknown[] = [];
  item.set_finish_fun(({ Id }) => told.push(['claim', Id]));
  item.set_finish_fun2((id) => told.push(['go', id]));
  const show = (TaskId: number, Progress: number, IsReward = false): void => {
    const entry = { TaskId, TaskClass: TaskClass.achievement, Progress, IsReward };
    item.updataItem(TaskId, describeTask(entry, taskRow(TaskId)!));
  };
  const cells = (): boolean[] => item.layout.children.map(({ active }) => active);

  show(5, 9999);
  expect(player.texts(node)).toContain('[9999/2万]');
  expect(cells()).toEqual([true, true, true]);
  await player.tap('前往');
  show(6, 0);
  expect(player.isShown('Canvas/missionItem/buttonType/type2/gotoBtn')).toBe(false);
  expect(item.progressB.bar!.shown).toBe(false);
  expect(cells()).toEqual([true, false, false]);
  show(5, 25_000);
  await player.tap('领取');
  expect(told).toEqual([
    ['go', 5],
    ['claim', 5],
  ]);

  show(5, 0, true);
  expect(player.texts(node)).toContain('已领取');
  await player.tap(item.layout.children[0]!);
  await player.until('what a reward is', () => player.isShown('Canvas/loadNode/goodsInformationBox'));
  item.updataItem(12, undefined);
  expect(node.shown).toBe(false);
});
