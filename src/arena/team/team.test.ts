import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { PetRecord } from '../../core/records';
import type { MCItem } from '../../ui/cells/MCItem';
import type { MEitem } from '../../ui/cells/MEitem';
import type { ChoicePet } from '../../ui/monsters/lvupTableViewCell';
import type { rowNewOpinion } from './rowNewOpinion';

const PANEL = 'Canvas/loadNode/rowNewOpinion';
const BOX = `${PANEL}/box`;
/** It flies high. */
const FLYER = 10027;
const YES = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';

/** Opens the choice for a player of a level who has these monsters, numbered from 1. */
async function choose(
  level: number,
  monsters: Partial<PetRecord>[],
  { saved = [] as number[], enemy = 10001 } = {},
) {
  const player = await arriveHome();
  const { CommonData } = await import('../../core/CommonData');
  const { KovData } = await import('../../core/KovData');
  const { Scut } = await import('../../core/net/Scut');
  const { Data } = await player.during(Scut.ask({ ActionId: 2002 }));
  CommonData.setPlayerInfo({ ...CommonData.getPlayerInfo()!, Level: level });
  const pets = monsters.map((monster, index) => ({
    ...{ ...Data.Items[0]!, Id: index + 1, MonsterId: 10001 + index, Hp: 100, CurHp: 100 },
    ...monster,
  }));
  const enemies = [{ MonsterId: enemy, Star: 3, Level: 9 }];
  const fights: number[][] = [];
  const path = 'prefabs/rowNewOpinion';
  const canvas = player.node('Canvas');
  await player.during(
    KovData.panelLoadFunc(canvas, path, 'initContent2', pets, saved, enemies, false, true, false),
  );
  KovData.panelLoadFunc(canvas, path, 'set_gotoFighting_fun', async (ids) => fights.push(ids));
  await player.wait(0.5);
  const panel = player.component<rowNewOpinion>(PANEL, 'rowNewOpinion');
  const cells = () =>
    player.node(`${BOX}/list/scrollView/view/content`).children.flatMap((row) => row.children);
  return {
    player,
    fights,
    team: () => panel.bzPetInfoArray.map(({ Id }) => Id).sort(),
    tap: (id: number) =>
      player.tap(cells().find((cell) => cell.need<MCItem<ChoicePet>>('MCItem').getData()?.Id === id)!),
    isMarked: () => player.node(`${BOX}/enemies`).children[0]!.need<MEitem>('MEitem').xxSprite.active,
  };
}

test('a team has as many places as the level opens, one of a kind in it, and none of the dead', async () => {
  const monsters = [{ CurHp: 0 }, {}, { MonsterId: 10002 }, {}, {}];
  const { player, team, tap } = await choose(2, monsters, { saved: [1, 2] });
  expect(team()).toEqual([2]);
  await tap(1);
  await player.sees('怪兽已阵亡，无法上阵');
  await tap(3);
  await player.sees('无法添加相同怪兽上场');
  await tap(4);
  await tap(5);
  await player.sees('怪物上场数量已到达最大值,无法继续添加');
  expect(team()).toEqual([2, 4]);
});

test('enemies are marked while they fly above the reach of the team', async () => {
  const monsters = [{ AttackHeighType: 0 }, { AttackHeighType: 2 }];
  const { player, tap, isMarked } = await choose(15, monsters, { enemy: FLYER });
  expect(isMarked()).toBe(false);
  await tap(1);
  expect(isMarked()).toBe(true);
  await tap(2);
  expect(isMarked()).toBe(false);
  await player.tap(`${BOX}/team/place0`);
  await player.tap(`${BOX}/team/place0`);
  expect(isMarked()).toBe(false);
});

test.each([
  { living: 6, isAsked: true },
  { living: 4, isAsked: false },
])('with $living living monsters a short team is asked about: $isAsked', async ({ living, isAsked }) => {
  const { player, fights, tap } = await choose(15, new Array(living).fill({}));
  await player.tap(`${BOX}/fight`);
  await player.sees('请上怪兽进行战斗哦！');
  await tap(1);
  await player.tap(`${BOX}/fight`);
  expect(fights).toHaveLength(isAsked ? 0 : 1);
  if (isAsked) await player.tap(YES);
  expect(fights).toEqual([[1]]);
});
