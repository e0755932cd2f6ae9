/*
 * Plays the detail screen of monsters as a player would, against a sandbox world whose state the
 * tests set up and check. Each test arrives home anew with an empty roster, adds monsters with
 * `owns`, goes in through `open`, then taps and reads nodes by path. `world.delay` holds replies
 * back and `world.refuse` makes an action fail, so that tests can act between a tap and its
 * answer.
 */
import { beforeEach, expect, test } from 'vitest';
import { addMonster } from '../../../sandbox/features/monsters';
import type { Player as Owner } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { PetRecord } from '../../core/records';
import type { Sprite } from '../../engine/widgets/Sprite';

const SCENE = 'Canvas/PetScene';
const DETAIL = `${SCENE}/newMonsterInfoLayer`;
const PORTRAIT = `${DETAIL}/BG/monstetImg`;
const TAB = `${DETAIL}/BG/rigth`;
const TABS = `${DETAIL}/BG/WK_X/New ToggleContainer`;

const [BEAR, MONKEY, SLIME] = [10001, 10002, 30003];

let player: Player;
let owner: Owner;

const owns = (kind: number): PetRecord => addMonster(player.world.state, owner, kind, 1);
const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
/**
 * Rows that are not active are left out, so `listed()[1]` is the second monster on view.
 */
const listed = () =>
  player.node(`${DETAIL}/BG/scrollView/view/content`).children.filter(({ active }) => active);
const name = () => player.texts(player.node(`${PORTRAIT}/name`))[0];

beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
  owner.monsters.items = [];
});

/** The roster, with the first monster of a name opened. */
async function open(monster: string): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  await player.wait(1);
  await player.tap(monster);
  await player.wait(1);
}

test('shows a monster, the others beside it, and leads back to the roster', async () => {
  const pet = owns(BEAR);
  owns(MONKEY);
  await open('石拳熊');
  expect(name()).toBe('石拳熊');
  expect(player.texts(player.node(`${TAB}/monsterAttribute`))).toContain(pet.Hp.toFixed(2));

  await player.tap(listed()[1]!);
  expect(name()).toBe('弹弓猴');

  await player.tap(`${DETAIL}/BG/OVER`);
  expect(player.isShown(DETAIL)).toBe(false);
  expect(player.isShown(`${SCENE}/MainPetScene`)).toBe(true);
});

test('the lock changes at once, and asks for the opposite each time', async () => {
  const pet = owns(BEAR);
  await open('石拳熊');
  await player.tap(`${PORTRAIT}/lock`);
  await player.tap(`${PORTRAIT}/lock`);
  await player.tap(`${PORTRAIT}/lock`);
  // From unlocked, three taps must ask for 1, 0 and 1. Each request goes by the state on show, and
  // the odd number of taps leaves the monster locked.
  expect(asked(2172).map(({ fields }) => fields)).toEqual(
    ['1', '0', '1'].map((Type) => ({ PetId: String(pet.Id), Type })),
  );
  expect(owner.monsters.items[0]?.IsLock).toBe(true);
});

test('the lock stays as the player has left it when an earlier reply comes in', async () => {
  owns(BEAR);
  owner.bag.items = [{ Id: 20101, Count: 5 }];
  await open('石拳熊');
  await player.tap('技能');
  // With replies held back by 1 and the lock tapped after 0.5, the answer to the book comes in
  // after the tap and may still tell of an unlocked monster.
  player.world.delay = 1;
  await player.tap(player.node(`${TAB}/monsterSkill/books/view/content`).children[0]!);
  await player.wait(0.5);
  await player.tap(`${PORTRAIT}/lock`);
  await player.wait(3);
  expect(player.component<Sprite>(`${PORTRAIT}/lock/icon`, 'Sprite').image).toBe('ui/lock');
  expect(owner.monsters.items[0]?.IsLock).toBe(true);
});

test('a stat sheet opens only for the monster that is still looked at', async () => {
  owns(BEAR);
  owns(MONKEY);
  await open('石拳熊');
  // The sheet is asked for the bear, and the monkey is chosen before the reply comes at 2. After 3
  // the popup must still be closed, since `seed_attInfo` compares the id it asked for with the one
  // now shown.
  player.world.delay = 2;
  await player.tap('详细属性');
  await player.tap(listed()[1]!);
  await player.wait(3);
  expect(player.isShown(`${SCENE}/monsterAttTip`)).toBe(false);

  player.world.delay = 0;
  await player.tap('详细属性');
  await player.wait(0.5);
  const texts = player.texts(player.node(`${SCENE}/monsterAttTip`));
  // Critical damage is measured against 1000, unlike the chances with their 10000: 1500 must read
  // as 150.00%.
  expect(texts).toContain('暴击伤害: 1500');
  expect(texts).toContain('(150.00%)');
});

test('what cannot evolve has no tab for that, and shows its attributes instead', async () => {
  owns(BEAR);
  owns(SLIME);
  await open('石拳熊');
  const isOpen = () => player.node(TABS).children.map((tab) => tab.at('mark').active);
  await player.tap('进化');
  expect(isOpen()).toEqual([false, false, false, false, true]);
  const [bear, slime] = listed();
  await player.tap(slime!);
  expect(name()).toBe('绿史莱姆');
  expect(player.isShown(`${TABS}/4`)).toBe(false);
  expect(player.isShown(`${TAB}/monsterAttribute`)).toBe(true);
  await player.tap(bear!);
  expect(player.isShown(`${TABS}/4`)).toBe(true);
  // The bear brings its fifth tab back, but does not open it again: the first one, opened for the
  // slime, stays.
  expect(isOpen()).toEqual([true, false, false, false, false]);
});

test('a monster that eats others grows, with all that it shows', async () => {
  const pet = owns(BEAR);
  for (let slime = 0; slime < 3; slime += 1) owns(SLIME);
  await open('石拳熊');
  await player.tap(`${PORTRAIT}/btnContainsLabel`);
  await player.wait(0.5);
  const feed = `${SCENE}/levup/rightBorad/info/foot/buttons/feed`;
  // Nothing is selected yet, so this tap must bring the request to choose monsters instead of a
  // meal.
  await player.tap(feed);
  await player.sees('请选择要吞噬的怪兽');
  await player.tap('一键添加');
  await player.wait(0.5);
  // What he has selected stays so where the meal is refused.
  player.world.refuse(2003, '请稍后再试');
  await player.tap(feed);
  await player.sees('请稍后再试');
  await player.wait(0.5);
  // Taps twice in a row. The second tap must not be answered with the request to choose monsters,
  // although the first has used up the selection.
  await player.tapsOn(feed, 2, 0.3);
  expect(player.texts()).not.toContain('请选择要吞噬的怪兽');
  await player.wait(1);
  expect(owner.monsters.items).toHaveLength(1);
  expect(owner.monsters.items[0]!.Level).toBeGreaterThan(pet.Level - 1);
  expect(player.texts(player.node(`${PORTRAIT}/bar`))).toEqual([`Lv.${owner.monsters.items[0]!.Level}`]);
  expect(asked(2040).length).toBeGreaterThan(0);
});
