import { expect, test } from 'vitest';
import { loadPrefab } from '#engine';
import { emptyScene } from '../../../test/empty-scene';
import { openStage } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { tables, whenTablesAreLoaded } from '../../core/tables/tables';
import { signInMonthItem } from './signInMonthItem';

test('the older cell of a day shows what its goods are', async () => {
  const player = await openStage({ 'Plain.scene.tsx': emptyScene });
  CommonData.initLanguageFunc(0);
  await player.during(whenTablesAreLoaded());
  await player.opens('Plain');
  const node = (await player.during(loadPrefab('prefabs/signInMonthItem'))).create();
  player.node('Canvas').add(node);
  const cell = node.need(signInMonthItem);
  const totem = Number(Object.keys(tables.TotemData).find((id) => tables.TotemData[Number(id)]?.start === 4));
  const { type = 0, location = 0 } = tables.TotemData[totem] ?? {};
  const shows = async (Id: number) => {
    const row = { ...tables.actKData[2003]!, value3: JSON.stringify([{ Id, Count: 2 }]) };
    tables.actKData[2003] = row;
    cell.init({ Id: 2003, State: 1 });
    await player.wait(0.1);
    const moons = cell.ItemLightLayout.children.filter((moon) => moon.shown).length;
    return [cell.signSprite.image, cell.bgSprite.image, moons, cell.levelLabel.node.shown];
  };
  expect([await shows(10004), await shows(810005), await shows(7410001), await shows(totem)]).toEqual([
    ['goods/ui_10004', '', 0, false],
    ['head/monster_head10005', 'ui/frame_2', 0, false],
    ['head/monster_head10001', 'ui/frame_2', 4, true],
    [`tutengIcon/tuteng0${type}`, `tutengIcon/tutengdi_${location}`, 4, false],
  ]);
  expect(player.texts(node)).toEqual(expect.arrayContaining(['第3天', 'VIP1双倍']));
});
