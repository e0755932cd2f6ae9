/*
 * Plays the totem page of the pet scene through a simulated player. The tests put monsters and
 * totems into the sandbox's state, work the screen by captions, paths and cells, and compare what
 * the screen shows or what the state holds afterwards. `beforeEach` sets up three monsters, no
 * totems and 10,000 coins, and each test adds its totems before it opens the scene. Cells are
 * tapped by their index in the list, so the kinds are chosen with the list's order in mind: level
 * first, then stars, then set.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Label } from '#engine';
import { addMonster } from '../../../../sandbox/features/monsters';
import { addTotem, gainTotemExperience, wear } from '../../../../sandbox/features/totems';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { TotemRecord } from '../../../core/records';
import type { totemContentBox } from './totemContentBox';

const SCENE = 'Canvas/PetScene';
const BOARD = `${SCENE}/totemBottomBG`;
const LIST = `${SCENE}/totemPetBG`;
const BOX = 'Canvas/loadNode/totemContentBox';
const MEAL = 'Canvas/loadNode/totemUpLevelScene';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  tribe.monsters.items = [];
  for (const kind of [10001, 10002, 10004]) addMonster(player.world.state, tribe, kind, 1);
  // The first one in the list, which is selected.
  tribe.monsters.items[0]!.Level = 2;
  tribe.totems = [];
  tribe.person.Coin = 10_000;
});

/** By kind: 90000 + 100 × set + 10 × quality + place. */
function add(...kinds: number[]): TotemRecord[] {
  // Kind 90131 is thus set 1, quality 3, place 1, and 90235 is set 2, quality 3, place 5.
  return kinds.map((kind) => addTotem(player.world.state, tribe, kind));
}

async function open(): Promise<void> {
  await player.opens('PetScene');
  await player.wait(0.5);
  await player.tap('图腾');
  await player.wait(0.5);
}

/** The cells that a list shows. */
function cells(list = LIST) {
  // Rows and cells can be in the tree without being shown, so inactive ones are left out at both
  // levels.
  const rows = player.node(`${list}/scrollView/view/content`).children;
  return rows.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
}

const signs = () => player.node(`${BOARD}/suiSprite`).children.map(({ active }) => active);
/**
 * Counts from 0, while the last digit of a kind counts from 1: 90134 goes to `place(3)`.
 */
const place = (index: number) => `${BOARD}/totemSp/${index}/totemItem`;

test('a monster puts totems on and takes them off, and the bonuses of their sets follow', async () => {
  const [pet] = tribe.monsters.items;
  for (const totem of add(90131, 90132, 90133, 90235)) wear(pet!, totem);
  const [fourth] = add(90134);
  await open();
  // Three totems of set 1 and one of set 2 reach only the bonus for two. The one cell is 90134,
  // since worn totems are not listed.
  expect([signs(), cells().length]).toEqual([[true, false, false], 1]);
  await player.hold(`${BOARD}/suiSprite/2`, () => player.sees('2件套攻击提高10%'));

  await player.tap(cells()[0]!);
  await player.wait(0.3);
  await player.tap('装备');
  await player.sees('图腾装备成功');
  // Now set 1 counts four, which lights the second sign as well.
  expect([pet!.TotenList[3], signs(), cells().length]).toEqual([fourth!.Id, [true, true, false], 0]);

  await player.tap(place(3));
  await player.wait(0.3);
  const { suiLable1, suiLable2, suiLable3 } = player.component<totemContentBox>(BOX, 'totemContentBox');
  const color = (label: Label) => label.color;
  // Two of the three bonuses are reached, so two lines are green and the third stays grey.
  expect([suiLable1, suiLable2, suiLable3].map(color)).toEqual(['#23f013', '#23f013', '#383636']);
  await player.tap('卸 载');
  await player.sees('图腾卸载成功');
  expect([pet!.TotenList[3], signs(), cells().length]).toEqual([0, [true, false, false], 1]);

  // To the last monster, which wears nothing.
  await player.tap(`${BOARD}/left`);
  // The step left from index 0 gives -1, which `at` takes as the last monster.
  expect([signs(), player.isShown(place(0))]).toEqual([[false, false, false], false]);
});

test('who has no monster is told so', async () => {
  tribe.monsters.items = [];
  add(90131);
  await open();
  await player.tap(cells()[0]!);
  await player.wait(0.3);
  // The box opens without a monster too; only this button needs one.
  await player.tap('装备');
  await player.sees('没有选中怪兽');
});

test('on a slow line a totem also shows on the page that the player has gone to', async () => {
  add(90131);
  await open();
  player.world.delay = 2;
  await player.tap(cells()[0]!);
  await player.wait(0.3);
  await player.tap('装备');
  await player.tap('属性');
  const stats = () => player.texts(player.node(`${SCENE}/attributeBottomBG`));
  // Read while the reply is still under way, so the totem does not count yet.
  const before = stats();
  await player.wait(3);
  const after = stats();
  expect(after).not.toEqual(before);
  const monsters = cells(`${SCENE}/mainPetBG`);
  await player.tap(monsters[1]!);
  expect(stats()).not.toEqual(after);
  // Selecting the monster afresh must give the same numbers as the late reply did, so going away
  // and back compares the two ways.
  await player.tap(monsters[0]!);
  expect(stats()).toEqual(after);
});

test('monsters whose first reply got lost still come, with the totems that they wear', async () => {
  wear(tribe.monsters.items[0]!, add(90131)[0]!);
  // The scene opens while its requests fail, and the line returns before the player goes to the
  // totems.
  player.world.offline = true;
  await player.opens('PetScene');
  await player.wait(0.5);
  player.world.offline = false;
  await player.tap('图腾');
  await player.wait(1);
  expect(player.isShown(place(0))).toBe(true);
  await player.tap('属性');
  expect(cells(`${SCENE}/mainPetBG`)).toHaveLength(3);
});

test('free totems are narrowed down by their stars, and stay so while the player dresses a monster', async () => {
  // Three of these have three stars: 90131, 90132 and 90231. In the list they stand in that order,
  // as set 1 comes before set 2.
  add(90121, 90131, 90132, 90231, 90211);
  await open();
  await player.tap(`${LIST}/kind`);
  await player.wait(0.3);
  await player.tap('星级');
  await player.wait(0.3);
  await player.tap('三星');
  await player.wait(0.3);
  expect(player.texts(player.node(LIST))).toContain('持有数量：3');
  await player.tap(cells()[0]!);
  await player.wait(0.3);
  await player.tap('装备');
  await player.wait(0.5);
  expect(player.texts(player.node(LIST))).toContain('持有数量：2');
  // The other one for the same place.
  await player.tap(cells()[1]!);
  await player.wait(0.3);
  await player.tap('替换');
  await player.wait(0.5);
  // 90231 fits place 1 just as 90131 does, so it takes over from it, and only index 3 is worn in
  // the end.
  expect(tribe.totems.map(({ MonsterId }) => MonsterId > 0)).toEqual([false, false, false, true, false]);
});

test('a totem eats others, and a box tells what has become of it', async () => {
  const [totem] = add(90121, 90211, 90211, 90211, 90211);
  await open();
  await player.tap(cells()[0]!);
  await player.wait(0.3);
  await player.tap('强化');
  await player.wait(0.3);
  const food = cells(`${MEAL}/bg/list`);
  // The second tap on the last one takes it back, so three are eaten. Together they give 90
  // experience, where 80 are needed, for 150 coins.
  for (const choice of [0, 1, 2, 3, 3]) await player.tap(food[choice]!);
  expect(player.texts(player.node(MEAL))).toEqual(expect.arrayContaining(['Lv.2', '90/80', '150']));

  // On a slow line, with an impatient player.
  player.world.delay = 1;
  const confirm = `${MEAL}/bg/ok`;
  await player.tap(confirm);
  await player.tap(confirm);
  await player.wait(3);
  // The second tap on the button must not pay again: 10,000 - 150 = 9850, and of five totems three
  // are gone.
  expect([totem!.Level, tribe.totems.length, tribe.person.Coin]).toEqual([2, 2, 9850]);
  const result = player.texts(player.node('Canvas/loadNode/totemUpBoxNode'));
  expect(result).toEqual(expect.arrayContaining(['Lv.1', 'Lv.2', '攻击', '+80', '+96', '命中', '+2.4%']));
  await player.tap('确定');
  await player.wait(0.3);
  // Of the 90 experience 80 went into the new level, and 10 count towards the next.
  expect(player.texts(player.node(MEAL))).toContain('10/160');
});

test('a totem eats no more than takes it to its last level', async () => {
  const [totem] = add(90111, 90211, 90211);
  // Leaves so little to the last level that a single totem fills it, and the second one is
  // refused.
  gainTotemExperience(totem!, 4180);
  await open();
  await player.tap(cells()[0]!);
  await player.wait(0.3);
  await player.tap('强化');
  await player.wait(0.3);
  const food = cells(`${MEAL}/bg/list`);
  const isChosen = () => food.map((cell) => cell.at('sprite').active);
  for (const choice of food) await player.tap(choice);
  await player.sees('当前图腾等级已达到满级');
  expect(isChosen()).toEqual([true, false]);
  // Another one in its place.
  for (const choice of food) await player.tap(choice);
  // The first tap of this round gives the first one back, which makes room for the second.
  expect(isChosen()).toEqual([false, true]);
});
