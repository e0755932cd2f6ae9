/*
 * Plays through the monster screens as a player would, by tapping nodes and reading texts, and
 * then compares the outcome with the sandbox world behind them. Tests set up monsters with `owns`,
 * open the screen, and check both the requests sent and the records changed. The world's `delay`
 * holds answers back, which lets some tests tap again while a request is still on its way.
 */
import { beforeEach, expect, test } from 'vitest';
import { addMonster } from '../../../../sandbox/features/monsters';
import { addTotem } from '../../../../sandbox/features/totems';
import type { Player as Owner } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import { type PetRecord, PetState } from '../../../core/records';

const DETAIL = 'Canvas/loadNode/DetailScene';
const SKILLS = `${DETAIL}/skillLevupLayer`;
const STARS = `${DETAIL}/screen/rightBoardStarUp`;
/**
 * Ids of rows in `MonsterData`. The joker differs in kind from the bear, yet is accepted as food
 * for it below.
 */
const [BEAR, MONKEY, JOKER] = [10001, 10002, 30002];

let player: Player;
let owner: Owner;

beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
  // Starts without monsters, so that counts and positions in the lists depend on nothing but what
  // a test adds.
  owner.monsters.items = [];
});

/**
 * Returns the very record that `addMonster` gave, with `more` written over it. The tests keep it
 * and later read from it what the world has changed.
 */
const owns = (stars: number, more: Partial<PetRecord> = {}, kind = BEAR): PetRecord =>
  Object.assign(addMonster(player.world.state, owner, kind, stars), more);
/**
 * The fields of the requests with this action, in the order in which they were sent.
 */
const asked = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);
const texts = (path: string): string[] => player.texts(player.node(path));

/**
 * Monsters have to be added before this call if the screen is to show them from the start.
 */
async function open(): Promise<void> {
  const { KovData } = await import('../../../core/KovData');
  const { scenes } = await import('#engine');
  await player.during(KovData.panelLoadFunc(scenes.running, 'prefabs/DetailScene', null));
  await player.wait(1);
}

test('a skill rises at the cost of free monsters of the same kind', async () => {
  const pet = owns(3);
  // None of these three may be used up: one is working, one is locked, and one is of another kind.
  owns(1, { ST: PetState.working });
  owns(1, { IsLock: true });
  owns(1, {}, MONKEY);
  await open();
  await player.tap('技能');
  await player.tap(`${DETAIL}/screen/rightBoardSkill/1/rise`);
  await player.tap(`${SKILLS}/box/all`);
  await player.tap(`${SKILLS}/box/ok`);
  await player.sees('数量不足');
  // Picking all finds nothing to pick, so confirming brings up the message and no request leaves.
  expect(asked(2003)).toEqual([]);

  await player.tap(`${SKILLS}/box/close`);
  const joker = owns(1, {}, JOKER);
  // Opened again so that the screen takes in the joker.
  await open();
  // Read before the rise, since `pet` itself changes with it.
  const before = pet.Skill2Id;
  await player.tap(`${DETAIL}/screen/rightBoardSkill/1/rise`);
  await player.tap(`${SKILLS}/box/all`);
  await player.tap(`${SKILLS}/box/ok`);
  await player.wait(1);
  // The board named 1 counts from 0, while the request counts skills from 1, hence '2' and
  // `Skill2Id`.
  expect(asked(2003)).toMatchObject([{ PetId: String(pet.Id), Ids: `[${joker.Id}]`, SkillId: '2' }]);
  // The next level of a skill has the next higher id.
  expect(pet.Skill2Id).toBe(before + 1);
  expect(player.isShown(SKILLS)).toBe(false);
  expect(texts(`${DETAIL}/screen/rightBoardSkill/1`).join()).toContain('2');
});

test('a monster gains a star at the cost of one just like it, once', async () => {
  const pet = owns(5);
  // Of the three other monsters, one is locked and one has four stars instead of five, so a single
  // cell is left to choose.
  owns(5, { IsLock: true });
  owns(4);
  const food = owns(5);
  await open();
  await player.tap('升星');
  await player.tap(`${STARS}/normal/materials/material`);
  const list = `${DETAIL}/monsterChooseLayer/box/list/scrollView/view/content`;
  const cells = player.node(list).children[0]!.children.filter(({ active }) => active);
  expect(cells).toHaveLength(1);
  await player.tap(cells[0]!);
  await player.tap(`${DETAIL}/monsterChooseLayer/box/ok`);
  // Half a second of delay keeps the first request open while the second tap falls.
  player.world.delay = 0.5;
  await player.tap(`${STARS}/normal/ok`);
  await player.tap(`${STARS}/normal/ok`);
  await player.wait(2);
  // The array has to match in length too, so a second request would fail here.
  expect(asked(2004)).toMatchObject([{ PetId: String(pet.Id), Ids: `[${food.Id}]` }]);
  expect(pet.Star).toBe(6);
  // At six stars the board changes from the materials to its `full` state.
  expect(player.isShown(`${STARS}/full`)).toBe(true);
  expect(player.isShown(`${STARS}/normal`)).toBe(false);
});

test('the strip shows what the filter lets through, and leads to another monster', async () => {
  owns(2, { Level: 9 });
  owns(2, { Level: 3 }, MONKEY);
  owns(3, { Level: 5 }, MONKEY);
  await open();
  await player.tap(`${DETAIL}/screen/filter`);
  await player.tap('二星');
  await player.tapAt(20, 320);
  const strip = player.node(`${DETAIL}/screen/chooseRect/scrollView/view/content`);
  const shown = strip.children.filter(({ active }) => active);
  // Two of the three have two stars; the one at level 5 has three and is filtered out.
  expect(shown).toHaveLength(2);
  await player.tap(shown[0]!);
  expect(texts(`${DETAIL}/screen/portrait/level`)).toEqual(['Lv.3']);
  await player.tap('基因');
  await player.sees('功能开发中，敬请期待');
});

test('a totem that is put on stays with its monster, and makes it stronger', async () => {
  owns(2, { Level: 9 });
  owns(2, {}, MONKEY);
  owner.totems = [];
  addTotem(player.world.state, owner, 90141);
  await open();
  // A function, so that the sheet is read anew at each step.
  const stats = () => texts(`${DETAIL}/screen/sheet`);
  const before = stats();
  await player.tap('图腾');
  await player.tap(`${DETAIL}/screen/rightBoardTotem/totems/1`);
  await player.tap('穿戴');
  await player.wait(1);
  const after = stats();
  expect(after).not.toEqual(before);
  const [pet, other] = player
    .node(`${DETAIL}/screen/chooseRect/scrollView/view/content`)
    .children.filter(({ active }) => active);
  await player.tap(other!);
  // The other monster must not show the raised values, and going back must bring them up again
  // unchanged.
  expect(stats()).not.toEqual(after);
  await player.tap(pet!);
  expect(stats()).toEqual(after);
});

test('tells how strong a monster would be', async () => {
  const { getCeValue } = await import('./PreviewScene');
  // The exact sum is 910.6, so this also pins down that the value is cut and not rounded to 911.
  expect(getCeValue({ attack: 120, fdef: 40, mdef: 25, hp: 900 })).toBe(910);
});

test('a preview shows values as players know them', async () => {
  const { KovData } = await import('../../../core/KovData');
  const { scenes } = await import('#engine');
  const { tables } = await import('../../../core/tables/tables');
  await player.during(KovData.panelLoadFunc(scenes.running, 'prefabs/PreviewScene', 'setData', BEAR, 1, 30));
  const shown = texts('Canvas/loadNode/PreviewScene/sheet');
  // The table holds health at a hundred times what the sheet shows.
  expect(shown).toContain(String(tables.MonsterData[BEAR]!.hp / 100));
});

test('on a slow line a skill is paid for once, and the popup opened meanwhile keeps up', async () => {
  const pet = owns(3);
  // More than the single monster that paid for the same rise in the first test.
  for (let count = 0; count < 4; count += 1) owns(1);
  await open();
  await player.tap('技能');
  const before = pet.Skill2Id;
  player.world.delay = 1;
  // Both rounds fall within the second of delay, so the second one opens the popup before the
  // first answer is there.
  for (let tries = 0; tries < 2; tries += 1) {
    await player.tap(`${DETAIL}/screen/rightBoardSkill/1/rise`);
    await player.tap(`${SKILLS}/box/all`);
    await player.tap(`${SKILLS}/box/ok`);
  }
  await player.wait(3);
  expect(asked(2003)).toHaveLength(1);
  expect(pet.Skill2Id).toBe(before + 1);
  // The popup from the second round is still open and must show the level reached by the first.
  expect(texts(`${SKILLS}/box/now`)).toContain('Lv.2');
});

// The different levels tell the two monsters apart in the portrait: 9 for the one that stays, 3
// for the one given away.
test('a player who looks at a monster while it is eaten comes back to one that is left', async () => {
  const pet = owns(1, { Level: 9 });
  const food = owns(1, { Level: 3 });
  await open();
  await player.tap('升星');
  await player.tap(`${STARS}/normal/materials/material`);
  const list = player.node(`${DETAIL}/monsterChooseLayer/box/list/scrollView/view/content`);
  await player.tap(list.children[0]!.children.find(({ active }) => active)!);
  await player.tap(`${DETAIL}/monsterChooseLayer/box/ok`);
  player.world.delay = 1;
  await player.tap(`${STARS}/normal/ok`);
  const strip = player.node(`${DETAIL}/screen/chooseRect/scrollView/view/content`);
  // Moves to the monster being given away while the answer is still out.
  await player.tap(strip.children.filter(({ active }) => active)[1]!);
  expect(texts(`${DETAIL}/screen/portrait/level`)).toEqual([`Lv.${food.Level}`]);
  // Long enough for the answer to arrive. The food is then gone, and the screen has to show the
  // remaining monster.
  await player.wait(3);
  expect(texts(`${DETAIL}/screen/portrait/level`)).toEqual([`Lv.${pet.Level}`]);
});
