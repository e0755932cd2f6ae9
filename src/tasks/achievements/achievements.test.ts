import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import { tables } from '../../core/tables/tables';
import { achievementChains } from './chains';

const ROWS = 'Canvas/loadNode/achieveScene/panel/scrollView/view/content';

test('an achievement is paid, and the next stage of its chain takes its place', async () => {
  const player = await arriveHome();
  const tribe = player.world.state.players.find(({ person }) => person.NickName === '小石头')!;
  tribe.monsters.items[0]!.Star = 2;
  const { KovData } = await import('../../core/KovData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/achieveScene', 'open'));
  const titles = () => player.node(ROWS).children.flatMap((row) => (row.shown ? [player.texts(row)[0]] : []));
  await player.until('the list', () => titles().length > 0);
  expect(titles()[0]).toBe('一只怪兽升到2星');
  await player.tap('领取');
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(tribe.tasks.claimed).toEqual([300501]);
  expect(titles()).not.toContain('一只怪兽升到2星');
});

test('chains begin at the first row and wherever another has ended', () => {
  const chainsOf = (rows: Record<number, number>) => {
    const table = Object.entries(rows).map(([id, nextid]) => [id, { Id: Number(id), nextid }]);
    Object.assign(tables, { ChengjiuMissionData: Object.assign([], Object.fromEntries(table)) });
    return achievementChains().map((chain) => chain.map(({ Id }) => Id));
  };
  expect(chainsOf({ 300101: 300102, 300102: 0, 300201: 0, 900009: 0, 900101: 0 })).toEqual([
    [300101, 300102],
    [300201],
    [900009],
  ]);
  expect(chainsOf({ 300101: 0, 300201: 300202, 300202: 300201 })).toEqual([[300101], [300201, 300202]]);
  expect(chainsOf({ 300201: 0 })).toEqual([]);
});
