/*
 * Drives the monster scene by taps and checks both what the screen shows and the state behind it.
 * Before each test the player arrives home anew and his monsters are emptied; the test then puts
 * its own into the state with owns, enters the scene, and reads levels, names and counts back from
 * the nodes. Setting delay and offline on the world makes a slow or broken line, and the recorded
 * requests show whether a double tap was sent twice.
 */
import { beforeEach, expect, test } from 'vitest';
import { addMonster, gainMonsterExperience } from '../../../../sandbox/features/monsters';
import type { Player as Owner } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import { type PetRecord, PetState } from '../../../core/records';
import type { rightUpBoxBG } from './rightUpBoxBG';

const SCENE = 'Canvas/PetScene';
const LIST = `${SCENE}/mainPetBG`;
const CARD = `${SCENE}/rightPetBoxBG/bg`;
const FEEDING = `${SCENE}/rightUpBoxBG`;

// Stonepaw and the rabbit walk, the owl flies.
const [BEAR, RABBIT, OWL] = [10001, 10009, 10013];

let player: Player;
let owner: Owner;

beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
  owner.monsters.items = [];
});

/** A monster of the player, at least of this level. */
function owns(kind: number, stars = 1, level = 1, more: Partial<PetRecord> = {}): PetRecord {
  const pet = addMonster(player.world.state, owner, kind, stars);
  // Gives just the experience missing to the next level, so each turn is meant to raise the pet by
  // one level and the loop ends on the level asked for.
  while (pet.Level < level) gainMonsterExperience(pet, pet.NextExp - pet.CurExp);
  // Comes after the growing, so that a CurExp or NextExp given here is kept and doesn't disturb
  // the loop.
  return Object.assign(pet, more);
}

async function enter(): Promise<void> {
  const { CommonData } = await import('../../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('PetScene'));
  await player.wait(1);
}

/**
 * The visible icons in reading order, row by row. Hidden rows and hidden icons are left out, so an
 * index here is a place in the list as the player sees it.
 */
const icons = () =>
  player
    .node(`${LIST}/scrollView/view/content`)
    .children.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
const levels = () => icons().map((icon) => Number(player.texts(icon.at('MEitem/labelBG'))[0]));
const count = () => player.texts(player.node(`${LIST}/count`))[0];
const named = () => player.texts(player.node(`${CARD}/name`))[0];
/**
 * The requests sent so far with this ActionId, from the whole test and not just since the last
 * step.
 */
const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

test('lists the strongest first, and what a filter leaves', async () => {
  owns(BEAR, 3, 4);
  owns(OWL, 2, 9);
  owns(RABBIT, 1, 6);
  await enter();
  // Level decides before stars: the owl with 9 comes first, though the bear has more stars. The
  // first in the list is also the one selected on entering.
  expect(levels()).toEqual([9, 6, 4]);
  expect(named()).toBe('夜眼枭');

  await player.tap(icons()[2]!);
  expect(named()).toBe('石拳熊');

  await player.tap(`${LIST}/kind`);
  await player.wait(0.5);
  await player.tap('类型');
  await player.wait(0.5);
  await player.tap('物理');
  // The rabbit walks too, but drops out here, so the bear alone is left of the three.
  expect(levels()).toEqual([4]);
  await player.tap('飞行');
  expect(levels()).toEqual([9]);
  expect(count()).toMatch(/^数量：1\//);
  // What is selected stays so, whatever the list shows.
  expect(named()).toBe('石拳熊');
});

test('tells what it shows of a monster', async () => {
  owns(BEAR, 3, 4, { Skill1Id: 10001013, CurExp: 3, NextExp: 777 });
  owns(OWL, 1, 100);
  await enter();
  expect(player.texts(player.node(CARD))).toContain('MAX');
  await player.tap(icons()[1]!);
  expect(player.texts(player.node(CARD))).toContain('3/777');
  // Row 0 is attack, whose text depends on the kind of attack. The text is looked for while the
  // finger is down; once it lifts, the explanation must be gone.
  await player.hold(`${SCENE}/attributeBottomBG/0/sprite_1`, () => player.sees('该怪兽是物理攻击'));
  expect(player.isShown(`${SCENE}/attributeBottomBG/showSpInfo`)).toBe(false);
  // It does a trick.
  await player.tap(`${CARD}/stage`);
  await player.wait(3);

  await player.tap(`${CARD}/skills/0`);
  await player.until('the skill', () => player.isShown('Canvas/loadNode/skillDetailBox'));
  const { Label } = await import('#engine');
  const colours = [1, 2, 3, 4].map((level) => {
    return player.node(`Canvas/loadNode/skillDetailBox/bg/${level}`).need(Label).color;
  });
  expect(colours).toEqual(['#FFFFFF', '#23f013', '#383636', '#383636']);
});

test('a monster eats others once, and the list goes on without them', async () => {
  const eater = owns(BEAR, 2, 5);
  const guard = owns(OWL, 1, 3, { ST: PetState.defending });
  for (let made = 0; made < 6; made += 1) owns(RABBIT, 2, 2);
  await enter();
  await player.tap('升级');
  await player.wait(0.5);
  // The bear, selected as the strongest, is not offered as its own food. The rest come weakest
  // first, so the guard with level 3 is last, at index 6.
  expect(levels()).toEqual([2, 2, 2, 2, 2, 2, 3]);

  await player.tap(icons()[6]!);
  await player.sees('怪兽正在防守中，无法被添加');
  // There are five places for food, so the sixth tap is refused with the message. Tapping the
  // first icon again then takes it out, which leaves four rabbits to be eaten.
  for (let place = 0; place < 6; place += 1) await player.tap(icons()[place]!);
  await player.sees('添加上限已满，请点击升级按钮');
  await player.tap(icons()[0]!);

  const { Coin } = owner.person;
  const price = Number(player.texts(player.node(`${FEEDING}/levelUpNode/sun`))[0]);
  // Longer than both rounds of tapping below, so the second confirmation falls while the first
  // request is still unanswered.
  player.world.delay = 2;
  // On a slow line it looks as if nothing had happened.
  for (let time = 0; time < 2; time += 1) {
    await player.tap(`${FEEDING}/levelUpNode/button`);
    await player.tap('确定');
    await player.wait(0.5);
  }
  await player.wait(3);
  expect(asked(2003)).toHaveLength(1);
  expect(owner.person.Coin).toBe(Coin - price);
  // Of eight monsters four rabbits are eaten: the eater, the guard and two rabbits stay. The price
  // is taken once, as one request was sent.
  expect(owner.monsters.items).toHaveLength(4);
  expect(owner.monsters.items).toEqual(expect.arrayContaining([eater, guard]));
  expect(levels()).toEqual([2, 2, 3]);
});

test('at its cap it learns from its own kind, and gains stars from others with as many', async () => {
  const eater = owns(BEAR, 2, 21);
  owns(BEAR, 1, 1);
  // What it has learned comes back as a book.
  owns(OWL, 2, 3, { Skill1Id: 10013012 });
  await enter();
  await player.tap('升级');
  await player.wait(0.5);
  // Only its own kind.
  expect(levels()).toEqual([1]);
  await player.tap(icons()[0]!);
  await player.tap(`${FEEDING}/levelUpNode/button`);
  await player.tap('确定');
  await player.until('the skill', () => player.isShown('Canvas/loadNode/skillUpBox'));
  // The last digit of the skill id is its level. The meal raised the skill, while the monster's
  // own level stays at 21.
  expect(eater.Skill1Id % 10).toBe(2);
  expect(eater.Level).toBe(21);
  await player.wait(1);
  await player.tapAt(480, 20);
  await player.wait(1);

  await player.tap(`${SCENE}/pages/3`);
  await player.wait(1);
  // The other bear has been eaten. What is left to offer on this page is the owl, which has two
  // stars like the eater.
  expect(levels()).toEqual([3]);
  await player.tap(icons()[0]!);
  await player.tap(`${FEEDING}/moonLevelNode/button`);
  await player.tap('确定');
  await player.sees('星级提升');
  expect(eater.Star).toBe(3);
  await player.wait(0.5);
  await player.tap('Canvas/loadNode/upBoxNode/bg/ok');
  await player.until('the book', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  // The owl is used up for the third star, so the eater is alone, and with nothing left to offer
  // the list is empty.
  expect(owner.monsters.items).toEqual([eater]);
  expect(icons()).toEqual([]);
});

test('a monster rises no further than the level of its owner allows', async () => {
  owner.person.Level = 1;
  owns(BEAR, 2, 11);
  owns(OWL, 1, 10);
  owns(RABBIT, 1, 1);
  await enter();
  await player.tap('升级');
  await player.wait(0.5);
  // Weakest first, index 0 is the rabbit and index 1 the owl. The owl is refused for the level
  // limit, while the rabbit is still accepted after it.
  await player.tap(icons()[1]!);
  await player.sees('超过等级上限');
  await player.tap(icons()[0]!);
  const food = player.component<rightUpBoxBG>(FEEDING, 'rightUpBoxBG').food;
  expect(food.map(({ Level }) => Level)).toEqual([1]);
});

test('with a last star to gain, it takes one monster and no more', async () => {
  const eater = owns(BEAR, 5, 36);
  owns(OWL, 5, 3);
  owns(RABBIT, 5, 2);
  await enter();
  await player.tap('升星');
  await player.wait(0.5);
  // The second tap must be refused although the card has five places, since one monster is enough
  // for the sixth star.
  for (const place of [0, 1]) await player.tap(icons()[place]!);
  await player.sees('添加上限已满，请点击升星按钮');
  await player.tap(`${FEEDING}/moonLevelNode/button`);
  await player.tap('确定');
  await player.until('the star', () => eater.Star === 6);
  // The eater and the one monster that was refused are left.
  expect(owner.monsters.items).toHaveLength(2);
});

test('on a slow line the monsters also come to the page that the player has gone to', async () => {
  const eater = owns(BEAR, 2, 5);
  owns(OWL);
  player.world.delay = 3;
  const { CommonData } = await import('../../../core/CommonData');
  // Doesn't use enter, whose extra second of waiting isn't wanted here: the page has to be turned
  // before the monsters have come.
  await player.during(CommonData.onNewShowNextScene('PetScene'));
  await player.tap(`${SCENE}/pages/2`);
  await player.until('the monsters', () => icons().length > 0);
  await player.wait(1);
  player.world.delay = 0;
  await player.tap(icons()[0]!);
  await player.tap(`${FEEDING}/levelUpNode/button`);
  await player.tap('确定');
  await player.wait(1);
  // The owl could be chosen and eaten, so the page knew both the list and the selected eater
  // although it was opened before they arrived.
  expect(owner.monsters.items).toEqual([eater]);
});

test('a meal whose answer got lost is eaten once, also for a player who has turned to another page', async () => {
  const eater = owns(BEAR, 2, 5);
  owns(OWL, 2);
  await enter();
  await player.tap('升级');
  await player.wait(0.5);
  await player.tap(icons()[0]!);
  const { Coin } = owner.person;
  const price = Number(player.texts(player.node(`${FEEDING}/levelUpNode/sun`))[0]);
  player.world.delay = 0.5;
  await player.tap(`${FEEDING}/levelUpNode/button`);
  await player.tap('确定');
  // The line breaks before the half second of delay is over, so the answer doesn't come through.
  // It is restored below, and the player turns to another page before the result shows.
  player.world.offline = true;
  await player.wait(0.7);
  Object.assign(player.world, { delay: 0, offline: false });
  await player.tap('图腾');
  await player.sees('等级提升');
  expect(levels()).toEqual([]);
  // The food is gone and the price is taken a single time, so asking again after the loss didn't
  // repeat the meal.
  expect([owner.monsters.items, owner.person.Coin]).toEqual([[eater], Coin - price]);
});

test('fragments become a monster, which is selected then', async () => {
  owns(BEAR, 2, 5);
  owner.bag.items = [];
  await enter();
  await player.tap('碎片');
  await player.sees('您没有怪兽碎片');
  expect(player.isShown(LIST)).toBe(true);

  // Fragments carry the monster's id plus 800000, here 810013 for the owl.
  owner.bag.items = [{ Id: 800000 + OWL, Count: 45 }];
  await player.wait(2);
  // Not over the page to which the player has turned meanwhile.
  player.world.delay = 1;
  await player.tap('碎片');
  for (const page of [1, 0]) await player.tap(`${SCENE}/pages/${page}`);
  await player.wait(3);
  expect(player.isShown(LIST)).toBe(true);
  player.world.delay = 0;
  await player.tap('碎片');
  await player.wait(1);
  expect(player.isShown(LIST)).toBe(false);
  player.world.delay = 0.3;
  await player.tap('合成');
  // The second tap comes within the delay of 0.3 and must not send another request; one 2072 is
  // counted below.
  await player.tap('合成');
  await player.until('the list', () => player.isShown(LIST));
  expect(asked(2072)).toHaveLength(1);
  expect(levels()).toHaveLength(2);
  // The bear with level 5 would come first by strength, so the owl's name shows that the new
  // monster itself was selected.
  expect(named()).toBe('夜眼枭');
});

test('the way to the totems leads to their page, and each visit asks for them anew', async () => {
  owns(BEAR);
  const { MissionCommon } = await import('../../../core/MissionCommon');
  MissionCommon._smallSceneId = 5;
  await enter();
  // The wish is used up on arrival, so it can't send a later visit to the totems as well.
  expect(MissionCommon._smallSceneId).toBeNull();
  expect(player.isShown(`${SCENE}/totemPetBG`)).toBe(true);
  await player.tap(`${SCENE}/pages/1`);
  // Tapping the page that is already open asks for nothing. Leaving for page 0 and coming back
  // makes the second request.
  expect(asked(2040)).toHaveLength(1);
  await player.tap(`${SCENE}/pages/0`);
  await player.tap(`${SCENE}/pages/1`);
  expect(asked(2040)).toHaveLength(2);
});
