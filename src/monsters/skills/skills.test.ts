import { beforeEach, expect, test } from 'vitest';
import { addMonster } from '../../../sandbox/features/monsters';
import type { Player as Owner } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { PetRecord } from '../../core/records';
import type { newMonsterInfoLayer } from '../detail/newMonsterInfoLayer';

const TAB = 'Canvas/PetScene/newMonsterInfoLayer/BG/rigth/monsterSkill';
/** Gives 100 experience; the first level of a skill takes 500, all levels 16000. */
const BOOK = 20101;

let player: Player;
let owner: Owner;
let pet: PetRecord;

beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
  owner.monsters.items = [];
  pet = addMonster(player.world.state, owner, 10001, 1);
});

async function open(books: number): Promise<void> {
  owner.bag.items = [{ Id: BOOK, Count: books }];
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  await player.wait(1);
  await player.tap('石拳熊');
  await player.wait(0.5);
  await player.tap('技能');
  await player.wait(0.2);
}

const ROW = `${TAB}/books/view/content`;
const book = () => player.node(ROW).children[0]!;
const left = () => player.texts(book())[0];
const progress = () => player.texts(player.node(`${TAB}/bar`))[0];
const given = () =>
  player.world.requests.flatMap(({ ActionId, fields }) => (ActionId === 2087 ? [Number(fields.Count)] : []));
const hold = (seconds: number) => player.hold(book(), () => player.wait(seconds));

test('a tap gives one book, a finger that stays more and more, all in one request', async () => {
  await open(20);
  await player.tap(book());
  expect(progress()).toBe('100/500');
  await hold(1);
  await hold(2.3);
  expect(given()).toEqual([1, 1, 2]);
  expect(left()).toBe('16');
  expect(progress()).toBe('400/500');
  await player.wait(0.5);
  expect(pet).toMatchObject({ Skill1Exp: 400 });
});

test('books that were refused are there again, and the skill is what it was', async () => {
  await open(20);
  player.world.refuse(2087, '稍后再试');
  await player.tap(book());
  await player.sees('稍后再试');
  await player.wait(0.5);
  expect([left(), progress()]).toEqual(['20', '0/500']);
});

test('a meal leaves the books alone', async () => {
  addMonster(player.world.state, owner, 10001, 1);
  await open(20);
  await player.tap('升星');
  await player.wait(0.5);
  await player.tap('Canvas/PetScene/newMonsterInfoLayer/BG/rigth/monsterStar/monsterStarBagLayer/all');
  await player.until('the reply', () => owner.monsters.items.length === 1);
  await player.wait(0.5);
  await player.tap('技能');
  await player.wait(0.2);
  expect(left()).toBe('20');
});

test('a refused lesson gives its books back, and what the player gives meanwhile stays given', async () => {
  await open(20);
  player.world.refuse(2087, '服务器繁忙');
  await player.tap(book());
  await player.sees('服务器繁忙');
  await player.wait(0.1);
  expect([left(), progress()]).toEqual(['20', '0/500']);

  player.world.delay = 0.5;
  for (const pause of [0.2, 0.7]) {
    player.world.refuse(2087, '服务器繁忙');
    await player.tap(book());
    await player.wait(pause);
    await player.tap(book());
    await player.wait(3);
    expect([left(), progress()]).toEqual([String(owner.bag.items[0]!.Count), `${pet.Skill1Exp}/500`]);
  }
  expect(pet.Skill1Exp).toBe(200);
});

test('whoever has many books gives ten at a time in the end, but none that are not needed', async () => {
  await open(300);
  // The tenth comes after about 4.5 seconds, then ten at a time.
  await hold(5);
  const [count = 0] = given();
  expect(count).toBeGreaterThan(20);
  expect(count % 10).toBe(0);
  await player.hold(book(), () => player.sees('无法升级'));
  expect(given()).toEqual([count, 160 - count]);
  expect(progress()).toBe('已满级');
  await player.wait(0.5);
  expect(pet.Skill1Id % 10).toBe(5);
  expect(owner.bag.items).toEqual([{ Id: BOOK, Count: 140 }]);
});

test('a finger that slides off a book sends what it has given, and nothing more when it is lifted', async () => {
  await open(3);
  await player.drag(book(), 0, 200, 0.1);
  expect(given()).toEqual([1]);
  await hold(2.5);
  await player.sees('无此物品');
  expect(given()).toEqual([1, 2]);
  await player.tap(book());
  expect(given()).toEqual([1, 2]);
});

test('a row of many books scrolls, which gives none away, but not from under a finger that stays on one', async () => {
  await open(9);
  const { Scut } = await import('../../core/net/Scut');
  const SkillBookItems = Array.from({ length: 8 }, () => ({ Id: BOOK, Count: 9 }));
  Scut.events.trigger(2003, { Items: owner.monsters.items, SkillBookItems });
  await player.wait(0.1);
  const first = player.node(ROW).x;
  await player.drag(player.node(ROW).children[2]!, -150, 0);
  await player.wait(2);
  expect([player.node(ROW).x < first - 100, given()]).toEqual([true, []]);

  const scrolled = player.node(ROW).x;
  await player.drag(player.node(ROW).children[6]!, 12, 0, 3);
  expect([player.node(ROW).x, given()]).toEqual([scrolled, [3]]);
});

test('books go to the skill that is shown', async () => {
  await open(9);
  await player.tap('Canvas/PetScene/newMonsterInfoLayer/BG/monstetImg/skills/2');
  await player.wait(0.2);
  await player.tap(book());
  await player.wait(0.5);
  expect(pet).toMatchObject({ Skill1Exp: 0, Skill3Exp: 100 });
});

test('what a finger has given stays with its monster, when another one turns to the next', async () => {
  const other = addMonster(player.world.state, owner, 10002, 1);
  await open(9);
  const detail = 'Canvas/PetScene/newMonsterInfoLayer';
  const screen = player.component<newMonsterInfoLayer>(detail, 'newMonsterInfoLayer');
  await player.hold(book(), async () => {
    await player.wait(2);
    screen.choose(screen.currentArray.find(({ Id }) => Id === other.Id)!);
    await player.wait(2);
  });
  expect(given()).toEqual([1]);
  expect(pet.Skill1Exp).toBe(100);
});
