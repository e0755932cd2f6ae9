import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { scenes } from '#engine';
import { playerRecord } from '../../../sandbox/features/person';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { panelLoadFunc } from '../../core/KovData/panels';
import { Canvas, Game } from '../../core/scene';
import { whenTablesAreLoaded } from '../../core/tables/tables';
import { growUpAttri } from '../monsters/growUpAttri';
import { GrowUpAttri } from '../monsters/growUpAttri.layout';
import type { levelUpItem } from './levelUpItem';
import type { NewMonster } from './monsterShow';

const LEVEL_UP = 'Canvas/loadNode/levelUpItem';
const REVEAL = 'Canvas/loadNodeT/monsterShow';
const SKILL = 'Canvas/loadNodeT/monsterSkillInfo';

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Home.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <GrowUpAttri />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  CommonData.initLanguageFunc(0);
  await player.during(whenTablesAreLoaded());
  const tribe = player.world.settle('chief01', 'secret1', '小石头');
  CommonData._playerInfo = { ...playerRecord(tribe, 0), Sp: 45 };
});

beforeEach(() => player.opens('Home'));

test.each([
  { level: 1, shows: ['Lv.1', 'Lv.2', '25', '45', '50', '55', '3', '自动战斗', '5级解锁'], hides: ['孵化'] },
  { level: 5, shows: ['Lv.4', 'Lv.5', '自动战斗'], hides: ['级解锁'] },
  { level: 14, shows: ['Lv.14', '25', '80', '85', '5', '祈愿祭坛', '18级解锁'], hides: ['Lv.15'] },
  { level: 71, shows: ['Lv.71', '25', '45', '225', '功能已全部解锁'], hides: ['级解锁'] },
])('level $level shows what it brings', async ({ level, shows, hides }) => {
  await player.during(panelLoadFunc(scenes.running, 'prefabs/levelUpItem', 'setData', level));
  await player.wait(1);
  const texts = player.texts(player.node(LEVEL_UP));
  expect(texts).toEqual(expect.arrayContaining(shows));
  for (const text of hides) expect(texts.join()).not.toContain(text);
});

test('a new level stays for two seconds, and then leaves once', async () => {
  const closed = vi.fn();
  await player.during(panelLoadFunc(scenes.running, 'prefabs/levelUpItem', 'setData', 7));
  player.component<levelUpItem>(LEVEL_UP, 'levelUpItem').set_func(closed);
  await player.wait(1.8);
  await player.tapAt(480, 320);
  expect(closed).not.toHaveBeenCalled();
  await player.wait(0.5);
  await player.tapsOn(LEVEL_UP, 2, 0.1);
  await player.wait(0.3);
  expect(player.isShown(LEVEL_UP)).toBe(false);
  expect(closed).toHaveBeenCalledTimes(1);
});

const wolf: NewMonster = {
  MonsterId: 10032,
  Star: 3,
  CE: 1234,
  Skill1Id: 10032011,
  Skill2Id: 0,
  Skill3Id: 10032031,
};

test('a new monster shows its skills and waits for the player', async () => {
  const closed = vi.fn();
  panelLoadFunc(scenes.running, 'prefabs/monsterShow', null, wolf).then(closed);
  await player.wait(2);
  const texts = player.texts(player.node(REVEAL));
  expect(texts.filter((text) => text === 'Lv.1')).toHaveLength(2);
  expect(texts).toEqual(expect.arrayContaining(['逐风狼', '1234']));
  const stars = player.node(`${REVEAL}/stars/panel/icons`).children;
  expect(stars.map((star) => star.active && star.scale)).toEqual([1, 1, 1, false, false, false]);

  await player.tap(`${REVEAL}/skills/panel/icons/skillItem`);
  await player.sees('LV.1');
  await player.wait(0.3);
  await player.tap(`${SKILL}/content/head/close`);
  await player.wait(0.3);
  expect(player.isShown(SKILL)).toBe(false);

  await player.tapAt(200, 320);
  await player.tapAt(200, 320);
  await player.wait(0.6);
  expect(player.isShown(REVEAL)).toBe(false);
  expect(closed).toHaveBeenCalledTimes(1);
});

test('every monster stands where its own row says, whoever was shown before', async () => {
  const place = async (MonsterId: number): Promise<number> => {
    panelLoadFunc(scenes.running, 'prefabs/monsterShow', null, { ...wolf, MonsterId });
    await player.wait(0.1);
    return player.node(`${REVEAL}/stage/monster`).y;
  };
  const first = await place(10032);
  await place(60001);
  expect(await place(10032)).toBe(first);
});

test('a line about an attribute tells what it will be, where that is known', () => {
  const line = player.node('Canvas/growUpAttri');
  line.need(growUpAttri).initData('攻击', 125000, 150000, '%');
  expect(player.texts(line)).toEqual(['攻击 12.5%', '15.0%']);
  line.need(growUpAttri).initData('攻击', 125000, 150000, '?');
  expect(player.texts(line)).toEqual(['攻击 12.5']);
  expect(line.at('ui_icon_jhlv').active).toBe(false);
  line.need(growUpAttri).initData3('攻击', 12345, 20000);
  expect(player.texts(line)).toEqual(['攻击 1.23', '2.00']);
});
