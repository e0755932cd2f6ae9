import { beforeAll, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { newPreviewLayer } from './newPreviewLayer';

const PREVIEW = 'Canvas/PetScene/newPreviewLayer';
const PARTS = `${PREVIEW}/newNode`;
const CAT = 10022;

let player: Player;
let preview: newPreviewLayer;

const texts = (part: string) => player.texts(player.node(`${PARTS}/${part}`));

beforeAll(async () => {
  player = await arriveHome();
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  preview = player.component(PREVIEW, 'newPreviewLayer');
});

test('shows a monster with all its stars and its fragments, and what its skills do', async () => {
  const { tables } = await import('../../core/tables/tables');
  const opener = player.node('Canvas/PetScene/ChipScene');
  preview.setData(CAT, 12, 80, opener, 6);
  const grown = tables.MonsterMAXData[CAT]!;
  expect(texts('monstetImg')).toEqual(expect.arrayContaining(['影爪猫', 'Lv.100', '12/80']));
  expect(texts('monsterAttribute')).toContain(grown.hp.toFixed(2));

  await player.wait(0.1);
  await player.tap(`${PARTS}/monstetImg/skills/0`);
  await player.wait(0.2);
  expect(texts('PreviewSkillNode/content/levels')).toHaveLength(5);

  // The button of the upper bar leads back to whoever has opened it.
  await player.tap('Canvas/PetScene/loadNodeB/headBarTemplate1/back_BT');
  expect(player.isShown(PREVIEW)).toBe(false);
  expect(opener.active).toBe(true);
  expect(player.scene).toBe('NewPetScene');
});

test('tells what a monster evolves into, and forgets it for the next one', async () => {
  const opener = player.node('Canvas/PetScene/newMonsterInfoLayer/BG/rigth/monsterEvolution');
  preview.showJinHuaLayer(CAT, {} as never, opener);
  expect(texts('monsterAttribute').filter((text) => /^\(成长\d+\.\d\)$/.test(text))).toHaveLength(4);
  expect(player.isShown(`${PARTS}/btnNode`)).toBe(false);
  expect(player.isShown(`${PARTS}/monstetImg/bar`)).toBe(false);

  preview.setData(CAT, -1, -1, opener, 6, 2);
  expect(player.isShown(`${PARTS}/monstetImg/haveLabel`)).toBe(true);
  preview.setData(CAT, 1, 80, opener, 6);
  expect(player.isShown(`${PARTS}/monstetImg/haveLabel`)).toBe(false);
  expect(player.isShown(`${PARTS}/btnNode`)).toBe(true);
});

test('estimates the power of a monster that the table of grown ones lacks', async () => {
  const { tables } = await import('../../core/tables/tables');
  const { previewOf } = await import('./preview-record');
  const strength = { fattack: 1000, mattack: 0, fdef: 100, mdef: 100, hp: 5000 };
  const row = { ...tables.MonsterData[CAT]!, ...strength, Id: 1, skill3id: 0 };
  expect(previewOf(row, 6)).toMatchObject({ Level: 1, CE: 1442, Hp: 5000, Skill3Id: 0 });
});

test('opens as a panel in other scenes, and brings its opener back', async () => {
  await player.opens('Home_tribal_scene');
  const { KovData } = await import('../../core/KovData');
  const opener = player.node('Canvas/Home_amphibious_scene');
  opener.active = false;
  await player.during(
    KovData.panelLoadFunc(opener, 'prefabs/newPreviewLayer', 'setData', CAT, -1, -1, opener, 6, 0),
  );
  await player.wait(0.1);
  const panel = 'Canvas/loadNode/newPreviewLayer';
  expect(player.texts(player.node(panel))).toContain('影爪猫');
  await player.tap(`${panel}/newNode/close`);
  expect(opener.active).toBe(true);
  expect(player.isShown(panel)).toBe(false);
});
