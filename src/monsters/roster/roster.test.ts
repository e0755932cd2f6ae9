import { beforeEach, expect, test } from 'vitest';
import { addMonster, gainMonsterExperience } from '../../../sandbox/features/monsters';
import type { Player as Owner } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import { type PetRecord, PetState } from '../../core/records';

const SCENE = 'Canvas/PetScene';
const ROSTER = `${SCENE}/MainPetScene`;
const FRAGMENTS = `${SCENE}/ChipScene`;
const BAR = `${ROSTER}/cellBoard`;

let player: Player;
let owner: Owner;

beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
  owner.monsters.items = [];
  owner.monsters.unseen = [];
});

/** A monster that the player has seen already. */
function owns(kind: number, stars = 1, more: Partial<PetRecord> = {}): PetRecord {
  const pet = addMonster(player.world.state, owner, kind, stars);
  owner.monsters.unseen = owner.monsters.unseen.filter((id) => id !== pet.Id);
  return Object.assign(pet, more);
}

async function enter(): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  await player.wait(1);
}

const cards = (list = ROSTER) =>
  player
    .node(`${list}/scrollView/view/content`)
    .children.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
const names = (list = ROSTER) => cards(list).map((card) => player.texts(card.at('name'))[0]);
const count = (list = ROSTER) => player.texts(player.node(`${list}/count`))[0];
const price = () => player.texts(player.node(`${BAR}/price`))[0];
const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

// Stonepaw: defence, physical, R. Duskowl flies. Moonhop: support, magic.
const [BEAR, OWL, RABBIT] = [10001, 10013, 10009];

test('lists new monsters first, then defenders, and of one kind the strongest', async () => {
  owns(BEAR);
  const strong = owns(BEAR, 2);
  gainMonsterExperience(strong, 5000);
  owns(RABBIT, 1, { ST: PetState.defending });
  addMonster(player.world.state, owner, OWL, 1);
  await enter();

  expect(names()).toEqual(['夜眼枭', '月兔医师', '石拳熊', '石拳熊']);
  expect(player.texts(cards()[2])).toContain(String(strong.CE));
  expect(count()).toMatch(/^4\//);

  await player.tap('魔法');
  await player.wait(1);
  expect(count()).toMatch(new RegExp(`^${names().length}/`));
});

test('a tab keeps its red dot until it has been opened, and the card its mark until the next reply', async () => {
  owns(BEAR);
  addMonster(player.world.state, owner, OWL, 1);
  await enter();
  const dots = () => player.node(`${ROSTER}/leftRect`).children.map((tab) => tab.at('new').active);
  const before = dots();
  expect(before[0]).toBe(false);
  expect(before.filter(Boolean).length).toBe(2);

  const tab = before.lastIndexOf(true);
  await player.tap(player.node(`${ROSTER}/leftRect`).children[tab]!);
  expect(dots()).not.toContain(true);
  expect(cards()[0]!.at('faces/card/checkmark/new').active).toBe(true);
});

test('sells what is selected, never a defender, and asks nothing when nothing is', async () => {
  const defender = owns(BEAR, 1, { ST: PetState.defending });
  const first = owns(BEAR);
  const locked = owns(BEAR, 1, { IsLock: true });
  const owl = owns(OWL);
  await enter();

  await player.tap('出售');
  await player.tap(`${BAR}/sell`);
  await player.sees('请选择要出售的怪兽');
  expect(asked(2166)).toHaveLength(0);

  await player.tap(cards()[0]!);
  await player.sees('无法选中在防守阵型中的怪物');
  await player.tap('全部选择');
  await player.wait(1);
  const all = Number(price());
  await player.tap(cards()[1]!);
  expect(Number(price())).toBeLessThan(all);
  await player.tap(cards()[1]!);
  expect(Number(price())).toBe(all);

  const { Coin } = owner.person;
  player.world.delay = 0.5;
  await player.tap(`${BAR}/sell`);
  // On a slow line they are still there, but sold.
  await player.tap('全部选择');
  await player.tap(`${BAR}/sell`);
  await player.wait(1);
  expect(asked(2166)).toHaveLength(1);
  expect(asked(2166).at(-1)?.fields).toEqual({ MIds: JSON.stringify([first.Id, locked.Id, owl.Id]) });
  expect(owner.monsters.items).toEqual([defender]);
  expect(owner.person.Coin).toBe(Coin + all);
  expect(names()).toEqual(['石拳熊']);
  expect(price()).toBe('0');
});

test('after a tap on a card the next filter selects all that it shows, and nothing else is sold', async () => {
  const bear = owns(BEAR);
  const owl = owns(OWL);
  await enter();
  await player.tap('出售');
  await player.tap(cards()[0]!);
  await player.tap(player.node(`${ROSTER}/heights`).children[1]!);
  expect(names()).toEqual(['石拳熊']);
  expect(cards()[0]!.at('selected').active).toBe(true);
  await player.tap(player.node(`${ROSTER}/heights`).children[0]!);
  expect(cards().map((card) => card.at('selected').active)).toEqual([true, true]);
  await player.tap(player.node(`${ROSTER}/heights`).children[1]!);
  await player.tap(`${BAR}/sell`);
  await player.wait(0.5);
  expect(asked(2166)).toMatchObject([{ fields: { MIds: JSON.stringify([bear.Id]) } }]);
  expect(owner.monsters.items).toEqual([owl]);
});

test('a refused sale leaves selected what was, and nothing else', async () => {
  for (const kind of [BEAR, OWL, RABBIT]) owns(kind);
  await enter();
  await player.tap('出售');
  await player.tap(cards()[0]!);
  player.world.delay = 0.3;
  player.world.refuse(2166, '请稍后再试');
  await player.tap(`${BAR}/sell`);
  // On a slow line the player goes on meanwhile.
  await player.tap(cards()[1]!);
  await player.sees('请稍后再试');
  await player.wait(2);
  expect(cards().map((card) => card.at('selected').active)).toEqual([true, true, false]);
  await player.tap(`${BAR}/sell`);
  await player.wait(1);
  expect(owner.monsters.items).toHaveLength(1);
});

test('a thousand monsters take no more cards than thirty', async () => {
  for (let made = 0; made < 1000; made += 1) owns(BEAR);
  await enter();
  expect(count()).toMatch(/^1000\//);
  expect(cards().length).toBeLessThanOrEqual(30);
});

test('fragments become monsters, one stack or all at once', async () => {
  // Of the owl and the bear enough, of the rabbit too few.
  owner.bag.items = [BEAR, OWL, RABBIT].map((kind) => ({
    Id: 800000 + kind,
    Count: kind === RABBIT ? 3 : 45,
  }));
  await enter();
  await player.tap(player.node(`${SCENE}/div/slideBtn/brk`).children[1]!);
  await player.wait(1);
  expect(player.isShown(ROSTER)).toBe(false);
  expect(names(FRAGMENTS)).toEqual(['石拳熊', '夜眼枭', '月兔医师']);

  // However often the player taps, the fragments are used once.
  player.world.delay = 0.3;
  for (let tap = 0; tap < 2; tap += 1) await player.tap(cards(FRAGMENTS)[0]!);
  await player.until('the new monster', () => player.isShown('Canvas/loadNodeT/monsterShow'));
  expect(owner.monsters.items.map(({ MonsterId }) => MonsterId)).toEqual([BEAR]);
  expect(asked(2072)).toHaveLength(1);

  player.world.delay = 0;
  await player.wait(3);
  await player.tap('Canvas/loadNodeT/monsterShow');
  expect(player.isShown(`${FRAGMENTS}/all/sprite`)).toBe(true);
  await player.wait(1);
  await player.tap('一键合成');
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  await player.wait(10);
  await player.tap('一键合成');
  await player.wait(1);
  expect(owner.monsters.items).toHaveLength(4);
  expect(player.isShown(`${FRAGMENTS}/all/sprite`)).toBe(false);
});

test.each([false, true])(
  'whoever leaves before the answer sees once what fragments have become; back in the roster: %s',
  async (comesBack) => {
    owner.bag.items = [OWL, BEAR].map((kind) => ({ Id: 800000 + kind, Count: 45 }));
    await enter();
    await player.tap(player.node(`${SCENE}/div/slideBtn/brk`).children[1]!);
    await player.wait(1);
    player.world.delay = 4;
    await player.tap('一键合成');
    player.world.delay = 0;
    const { CommonData } = await import('../../core/CommonData');
    CommonData.onNewShowNextScene('Home_tribal_scene');
    await player.arrivesIn('Home_tribal_scene');
    if (comesBack) await enter();
    const box = 'Canvas/loadNodeT/rewardedBox';
    await player.until('the monsters', () => player.isShown(box));
    await player.wait(1);
    await player.tapAt(480, 20);
    await player.wait(1);
    expect(player.isShown(box)).toBe(false);
  },
);

test('whoever is on his way out when fragments become a monster sees it where he arrives', async () => {
  owner.bag.items = [{ Id: 800000 + OWL, Count: 45 }];
  await enter();
  await player.tap(player.node(`${SCENE}/div/slideBtn/brk`).children[1]!);
  await player.wait(1);
  player.world.delay = 1;
  await player.tap(cards(FRAGMENTS)[0]!);
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('Home_tribal_scene');
  await player.arrivesIn('Home_tribal_scene');
  await player.until('the monster', () => player.isShown('Canvas/loadNodeT/monsterShow'));
});

test('fragments that are gone show so after the refusal', async () => {
  const stack = { Id: 800000 + OWL, Count: 45 };
  owner.bag.items = [stack];
  await enter();
  await player.tap(player.node(`${SCENE}/div/slideBtn/brk`).children[1]!);
  await player.wait(1);
  stack.Count = 3;
  await player.tap(cards(FRAGMENTS)[0]!);
  await player.sees('碎片不足');
  await player.sees('3/20');
});
