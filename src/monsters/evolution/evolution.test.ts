import { beforeEach, expect, test } from 'vitest';
import { addMonster, gainMonsterExperience } from '../../../sandbox/features/monsters';
import { successText } from '../../../sandbox/protocol';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { PetRecord } from '../../core/records';
import type { ProgressBar as Bar } from '../../engine/widgets/ProgressBar';

const SCENE = 'Canvas/PetScene';
const TAB = `${SCENE}/newMonsterInfoLayer/BG/rigth/monsterEvolution`;
const TIP = 'Canvas/loadNode/TipLayer';
const FEEDING = `${SCENE}/jinhuaLvUp`;

/** One has a next form, the other has none. */
const [BEAR, TIGER, ICE_BEAR] = [10001, 10004, 10034];
const BLUE_SLIME = 30002;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  tribe.monsters.items = [];
  tribe.person.Gene = 100_000;
});

/** A monster that can begin its path. */
function grown(kind: number): PetRecord {
  const pet = addMonster(player.world.state, tribe, kind, 6);
  gainMonsterExperience(pet, 1e6, 30);
  for (const slot of ['Skill1Id', 'Skill2Id', 'Skill3Id'] as const) pet[slot] += 4;
  return pet;
}

async function open(name: string): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  await player.wait(1);
  await player.tap(name);
  await player.wait(0.5);
  await player.tap('进化');
  await player.wait(0.5);
}

/** The node in one place of the page that shows. */
function node(place: number) {
  const { children } = player.node(`${TAB}/open/pages/view/content`);
  return children.at(-1)!.at(String(place));
}

async function raise(place: number, levels: number): Promise<void> {
  await player.tap(node(place));
  for (let level = 0; level < levels; level += 1) {
    await player.wait(0.5);
    await player.tap(`${TIP}/content/rise`);
  }
  await player.wait(0.5);
}

const told = () => player.texts(player.node(`${TIP}/content`));

test('the path opens when its conditions are met', async () => {
  const pet = grown(BEAR);
  pet.Skill2Id -= 1;
  await open('石拳熊');
  expect([player.isShown(`${TAB}/open`), player.isShown(`${TAB}/lock`)]).toEqual([false, true]);
  const colors = [0, 1, 2].map((index) => player.node(`${TAB}/lock/conditions/${index}/text`).need('Label'));
  expect(colors).toMatchObject([{ color: '#757f9a' }, { color: '#757f9a' }, { color: '#193247' }]);
});

test('the tip of a node comes back until the node has come to its end, and only for its own monster', async () => {
  grown(BEAR);
  grown(TIGER);
  await open('石拳熊');
  await player.tap(node(1));
  await player.wait(0.2);
  expect(told()).toEqual(expect.arrayContaining(['力量基因', 'Lv.0', '攻击 0.00%', '2.00%', '5']));
  // The second tap of a double tap does not pay for the next level.
  for (let tap = 0; tap < 2; tap += 1) {
    await player.tap(`${TIP}/content/rise`);
    await player.wait(0.15);
  }
  await player.wait(0.3);
  expect(told()).toEqual(expect.arrayContaining(['Lv.1', '攻击 2.00%', '4.00%', '10']));

  player.world.refuse(2138, '基因不足');
  await player.tap(`${TIP}/content/rise`);
  await player.sees('基因不足');
  await player.wait(0.5);
  expect(told()).toEqual(expect.arrayContaining(['Lv.1', '攻击 2.00%', '4.00%', '10']));

  // While the player looks at another monster, the node waits for the next visit to its own.
  player.world.refuse(2138, '基因不足');
  player.world.delay = 0.3;
  await player.tap(`${TIP}/content/rise`);
  const [tiger, bear] = player.node(`${SCENE}/newMonsterInfoLayer/BG/scrollView/view/content`).children;
  await player.tap(tiger!);
  await player.wait(2);
  expect(player.isShown(TIP)).toBe(false);
  player.world.delay = 0;
  await player.tap(bear!);
  await player.wait(0.5);
  expect(player.isShown(TIP)).toBe(true);

  for (let level = 1; level < 5; level += 1) {
    await player.tap(`${TIP}/content/rise`);
    await player.wait(0.5);
  }
  // Then there is nothing more to pay for.
  await player.tap(node(1));
  await player.wait(0.2);
  expect(told()).toEqual(['力量基因', 'Lv.5', '攻击 10.00%']);
  await player.tapAt(5, 5);
  expect([player.isShown(TIP), node(1).at('bar').need<Bar>('ProgressBar').progress]).toEqual([false, 1]);
});

test('only the pages show that the server has told', async () => {
  grown(BEAR);
  const Items = Array.from({ length: 5 }, (_, index) => ({
    Id: index + 1,
    EvolveId: 101,
    EvolveLv: 0,
    EvolveExp: 0,
  }));
  const path = { Items, EvolveLv: 1e15, EvolveMaxLv: 1e15, OpenLimit: [1, 1, 1] };
  player.world.damage(2137, successText(2137, path));
  await open('石拳熊');
  expect(player.node(`${TAB}/open/pages/view/content`).children).toHaveLength(1);
});

test('a node that rises late makes only its own monster stronger', async () => {
  const bear = grown(BEAR);
  grown(TIGER);
  await open('疾风虎');
  const power = () => player.texts(player.node(`${SCENE}/newMonsterInfoLayer/BG/monstetImg/power`));
  await player.tap(node(1));
  await player.wait(0.2);
  player.world.delay = 1;
  await player.tap(`${TIP}/content/rise`);
  await player.tap(player.node(`${SCENE}/newMonsterInfoLayer/BG/scrollView/view/content`).children[1]!);
  const before = power();
  await player.wait(3);
  expect(power()).toEqual(before);

  // The reply names no monsters, and the roster keeps those that it has. It does not cheer for another screen.
  await player.tap(node(1));
  await player.wait(0.2);
  const { CommonData } = await import('../../core/CommonData');
  const reply = { Player: CommonData.getPlayerInfo(), CE: 2 * bear.CE, MItems: [] };
  player.world.damage(2138, successText(2138, reply));
  await player.tap(`${TIP}/content/rise`);
  await player.tap(`${SCENE}/newMonsterInfoLayer/BG/OVER`);
  await player.wait(1.5);
  expect(player.texts(player.node('Canvas/loadNodeT/aniFightCap'))).toEqual([]);
  expect(player.texts(player.node(`${SCENE}/MainPetScene/count`))[0]).toMatch(/^2\//);
});

test('an evolution that names no monsters leaves the roster as it is', async () => {
  const pet = grown(TIGER);
  await open('疾风虎');
  for (const [index, one] of tribe.paths[pet.Id]!.nodes.entries()) one.EvolveLv = index === 4 ? 1 : 5;
  await player.tap('图腾');
  await player.tap('进化');
  await player.wait(0.5);
  player.world.damage(2139, successText(2139, { CE: pet.CE + 50, MonsterId: 0, MItems: [] }));
  await player.tap(`${TAB}/open/evolve`);
  await player.wait(3);
  const power = player.texts(player.node(`${SCENE}/newMonsterInfoLayer/BG/monstetImg/power`));
  expect(power.join().replace(',', '')).toContain(String(pet.CE + 50));
  await player.tap(`${SCENE}/newMonsterInfoLayer/BG/OVER`);
  expect(player.texts(player.node(`${SCENE}/MainPetScene/count`))[0]).toMatch(/^1\//);
});

test('the big node eats until it is full, and the monster takes its next form', async () => {
  const pet = grown(BEAR);
  for (let slime = 0; slime < 3; slime += 1) addMonster(player.world.state, tribe, BLUE_SLIME, 1);
  addMonster(player.world.state, tribe, TIGER, 1);
  await open('石拳熊');
  expect(player.isShown(node(5).path)).toBe(false);
  for (const place of [1, 2, 3, 4]) await raise(place, 5);

  await player.tap(node(5));
  await player.wait(0.5);
  const info = () => player.texts(player.node(`${FEEDING}/box/parts/info`));
  expect(info()).toEqual(expect.arrayContaining(['始祖基因', 'Lv.0', '0/300']));
  const food = () =>
    player
      .node(`${FEEDING}/box/parts/food/list/scrollView/view/content`)
      .children.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
  // Only those of the role, and blue slimes of any.
  expect(food()).toHaveLength(3);
  for (const slime of food()) await player.tap(slime);
  await player.sees('超过等级上限');
  expect(info()).toEqual(expect.arrayContaining(['Lv.1', '已满级']));
  // What he has selected stays so where the meal is refused.
  player.world.refuse(2138, '请稍后再试');
  for (let meal = 0; meal < 2; meal += 1) {
    expect(info()).toEqual(expect.arrayContaining(['Lv.1', '已满级']));
    await player.tap(`${FEEDING}/box/parts/food/feed`);
    await player.sees('合成材料中有高级怪兽，是否确认吞噬？');
    await player.tap('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
    await player.wait(1);
  }
  expect(tribe.monsters.items).toHaveLength(3);
  expect(player.isShown(`${FEEDING}/box/parts/food`)).toBe(false);

  await player.tap(`${FEEDING}/box/parts/info/close`);
  await player.tap(`${TAB}/open/evolve`);
  await player.wait(8);
  expect(pet.MonsterId).toBe(ICE_BEAR);
  expect(player.texts(player.node(`${SCENE}/newMonsterInfoLayer/BG/monstetImg/name`))).toEqual(['霜拳白熊']);
  expect(player.isShown(`${TAB}/open/pages`)).toBe(true);
});

test('without a next form the monster breaks through, page after page, to the end', async () => {
  const pet = grown(TIGER);
  await open('疾风虎');
  const fill = () => {
    const { nodes } = tribe.paths[pet.Id]!;
    for (const [index, one] of nodes.entries()) one.EvolveLv = index % 5 === 4 ? 1 : 5;
  };
  const comeBack = async () => {
    await player.tap('图腾');
    await player.tap('进化');
    await player.wait(0.5);
  };
  for (const page of [1, 2]) {
    fill();
    await comeBack();
    // Whoever turns to something else before the end can do it again.
    await player.tap(`${TAB}/open/evolve`);
    await comeBack();
    expect(player.texts(player.node(`${TAB}/open/evolve`))).toEqual(['突破']);
    await player.tap(`${TAB}/open/evolve`);
    await player.wait(3);
    expect(tribe.paths[pet.Id]!.stage).toBe(page);
  }
  await player.sees('已到达进化之路的尽头');
  // Earlier pages can be looked at; there it does not say so.
  await player.drag(`${TAB}/open/pages`, 200, 0);
  await player.wait(0.5);
  expect(player.isShown(`${TAB}/open/last`)).toBe(false);
});
