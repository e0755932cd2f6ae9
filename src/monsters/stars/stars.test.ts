/*
 * Plays the star tab against the sandbox server, from marking food to the request that eats it.
 * Each test first puts monsters into the owner's state, then calls `open`, as the screen shows
 * what the server holds by then. After that it taps cells and compares the bar, the marks and the
 * requests with action 2004. The helpers at the top look nodes up anew at each call, so they tell
 * the state of that moment.
 */
import { beforeEach, expect, test } from 'vitest';
import { addMonster } from '../../../sandbox/features/monsters';
import { successText } from '../../../sandbox/protocol';
import type { Player as Owner } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import { type PetRecord, PetState } from '../../core/records';

const DETAIL = 'Canvas/PetScene/newMonsterInfoLayer';
const TAB = `${DETAIL}/BG/rigth/monsterStar`;
const FOOD = `${TAB}/monsterStarBagLayer`;
const [BEAR, MONKEY] = [10001, 10002];

let player: Player;
let owner: Owner;

/**
 * The extra fields are written onto the record that `addMonster` returns, so a test can later
 * check that same record for what the server did.
 */
const owns = (stars: number, more: Partial<PetRecord> = {}, kind = BEAR): PetRecord =>
  Object.assign(addMonster(player.world.state, owner, kind, stars), more);
const asked = () => player.world.requests.filter(({ ActionId }) => ActionId === 2004);
const bar = () => player.texts(player.node(`${TAB}/bar`))[0];
/**
 * Rows and cells that are switched off are left out, so the length counts just the monsters on
 * offer.
 */
const cells = () =>
  player
    .node(`${FOOD}/scrollView/view/content`)
    .children.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
const isMarked = () => cells().map((cell) => cell.children[1]!.at('New Node/NewMItem/selSp').active);

// The monsters that the player starts with are dropped, for they would upset the counts and the
// order of cells.
beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
  owner.monsters.items = [];
});

/** Opens the stars of the first monster: those that defend the home come first. */
async function open(): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  await player.wait(1);
  await player.tap(
    player.node('Canvas/PetScene/MainPetScene/scrollView/view/content').children[0]!.children[0]!,
  );
  await player.wait(0.5);
  await player.tap('升星');
  await player.wait(0.5);
}

test('shows what a meal would bring, and serves it', async () => {
  // One monster fits as food. The others each fail for one reason: locked, at work, or of another
  // kind.
  const eater = owns(1, { StarEnergy: 5, ST: PetState.defending });
  const food = owns(2);
  owns(2, { IsLock: true });
  owns(2, { ST: PetState.working });
  owns(1, {}, MONKEY);
  await open();
  expect(bar()).toBe('5/10');
  expect(cells()).toHaveLength(1);

  await player.tap(cells()[0]!);
  // Star 1 takes 10 and a monster with two stars gives 20: 5 + 20 - 10 leaves 15 of the 20 for
  // star 3, which the title names.
  expect(bar()).toBe('15/20');
  expect(player.texts(player.node(`${TAB}/title`))[0]).toContain('3');
  // What he has marked stays so where the meal is refused.
  player.world.refuse(2004, '请稍后再试');
  await player.tap(`${FOOD}/marked`);
  await player.sees('请稍后再试');
  await player.wait(0.5);
  expect([isMarked(), bar()]).toEqual([[true], '15/20']);
  await player.tap(`${FOOD}/marked`);
  await player.wait(1);
  // The last request counts, as the refused one came before it.
  expect(asked().at(-1)!.fields).toEqual({ PetId: String(eater.Id), Ids: JSON.stringify([food.Id]) });
  expect(eater).toMatchObject({ Star: 2, StarEnergy: 15 });
  // The same text as in the preview, but now it comes from the eater's own new standing with
  // nothing marked.
  expect(bar()).toBe('15/20');
  expect(player.isShown(`${FOOD}/ways`)).toBe(true);
});

test('whoever has left sees elsewhere what comes back of those who were eaten', async () => {
  owns(1, { StarEnergy: 5, ST: PetState.defending });
  owns(2);
  await open();
  await player.tap(cells()[0]!);
  const { Scut } = await import('../../core/net/Scut');
  // The current answer to 2002 serves as the body of the faked answer to 2004, with two goods
  // added as what comes back.
  const { Data } = await player.during(Scut.ask({ ActionId: 2002 }));
  player.world.damage(2004, successText(2004, { ...Data, GetGoods: [{ Id: 20101, Count: 2 }] }));
  // The answer is held back long enough to leave the scene. The delay ends right after the tap, so
  // that what the next scene asks for is not slowed too.
  player.world.delay = 2;
  await player.tap(`${FOOD}/marked`);
  player.world.delay = 0;
  await player.opens('Home_tribal_scene');
  await player.until('the books', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('takes nothing past the last star, asks before energy is wasted, and still gets there', async () => {
  const eater = owns(1, { StarEnergy: 5, ST: PetState.defending });
  const grown = [owns(5), owns(5)];
  const extra = owns(1);
  await open();
  // Food is sorted by stars, so the first cell is `extra` with one star, and the other two are
  // those with five.
  const [first, ...last] = cells();
  for (const cell of last) await player.tap(cell);
  expect(bar()).toBe('溢出:15');
  // The last star is already passed, so this tap must neither mark the cell nor change the
  // surplus.
  await player.tap(first!);
  expect(isMarked()).toEqual([false, true, true]);
  expect(bar()).toBe('溢出:15');

  await player.tap(`${FOOD}/marked`);
  await player.sees('能量溢出15');
  // Nothing may be sent before the player has agreed to the waste.
  expect(asked()).toHaveLength(0);
  await player.tap('确定');
  await player.wait(1);
  expect(asked()[0]?.fields).toMatchObject({ Ids: JSON.stringify(grown.map(({ Id }) => Id)) });
  expect(eater.Star).toBe(6);
  expect(owner.monsters.items).toEqual([eater, extra]);
  expect(bar()).toBe('MAX');
});

test('tells what comes back of those that have grown, and eats no more than it takes', async () => {
  owns(5, { StarEnergy: 60, ST: PetState.defending });
  const food = [owns(2, { Level: 2 }), owns(4)];
  owns(5);
  await open();
  await player.tap('一键吞噬');
  await player.sees('图腾自动卸载');
  // The cells stand by stars as 2, 4, 5. The first two are enough for the last star together with
  // the 60 already there, so the third stays unmarked.
  expect(isMarked()).toEqual([true, true, false]);
  expect(asked()).toHaveLength(0);
  await player.tap('确定');
  await player.wait(1);
  expect(asked()[0]?.fields).toMatchObject({ Ids: JSON.stringify(food.map(({ Id }) => Id)) });
});

test('marks are not for the next monster', async () => {
  owns(1, { ST: PetState.defending });
  owns(2);
  owns(3);
  await open();
  // Not that which is the next one itself.
  await player.tap(cells()[0]!);
  expect(isMarked()).toEqual([true, false]);
  await player.tap(player.node(`${DETAIL}/BG/scrollView/view/content`).children[1]!);
  // The defender is no food, so the one cell left is the monster marked before, now without its
  // mark.
  expect(isMarked()).toEqual([false]);
});

test('a warning that is still to come is not for the next monster', async () => {
  owns(1, { ST: PetState.defending });
  owns(5, { Level: 2 });
  owns(5);
  owns(1, {}, MONKEY);
  await open();
  await player.tap('一键吞噬');
  await player.sees('能量溢出');
  await player.tap('确定');
  await player.wait(0.5);
  // The player moves on to the monkey shortly after agreeing to the first warning. The longer wait
  // that follows gives a second one time to appear, if it wrongly did.
  await player.tap(player.node(`${DETAIL}/BG/scrollView/view/content`).children[3]!);
  await player.wait(2);
  expect(player.isShown('Canvas/loadNodeT/PromptBox')).toBe(false);
});
