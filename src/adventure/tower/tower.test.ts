import { expect, test } from 'vitest';
import type { ScrollView } from '#engine';
import { gainMonsterExperience } from '../../../sandbox/features/monsters';
import { arriveHome } from '../../../test/arrive-home';
import { landOf } from '../../../test/land';
import type { Player } from '../../../test/play';

const TOWER = 'Canvas/TestTowerScene';
const BOX = `${TOWER}/towerDuplicatesBox`;
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';

/** A player who has climbed so many floors of each tower. */
async function enterTower(level = 1, cleared: readonly number[] = [0, 0, 0]): Promise<Player> {
  const player = await arriveHome();
  const tribe = player.world.state.players[0]!;
  tribe.person.Level = level;
  for (const building of tribe.town.buildings) building.Level ||= 1;
  for (const [index, floors] of cleared.entries()) tribe.towers.climbs[index]!.cleared = floors;
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onShowNextScene('TestTowerScene');
  await player.arrivesIn('TestTowerScene');
  await player.wait(1.5);
  return player;
}

/** Chooses so many monsters, and sends them off. */
async function sendTeam(player: Player, count: number): Promise<void> {
  await player.until('the formation', () => player.isShown(FIGHT));
  const cells = player.node(`${FIGHT.replace('ui_bg286', 'scrollView')}/viewRect/content`).children;
  for (const cell of cells.slice(0, count)) await player.tap(cell);
  await player.tap(FIGHT);
}

const last = (player: Player) => player.world.requests.at(-1);
const sentTimes = (player: Player, action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).length;

test.each([
  { tower: 1, name: '魔法森林', level: 1, team: [10001, 10002, 10009] },
  { tower: 2, name: '战争学院', level: 6, team: [10003, 10009, 10013] },
])('who wins the first floor of $name comes back to the second', async ({ tower, name, level, team }) => {
  const player = await enterTower(level);
  const { monsters } = player.world.state.players[0]!;
  monsters.items = monsters.items.filter(({ MonsterId }) => team.includes(MonsterId));
  for (const monster of monsters.items) gainMonsterExperience(monster, 1e9, level);
  await player.tap(name);
  await player.wait(1.5);
  await player.tap('2F');
  await player.sees('请先通关上一层');
  await player.tap('1F');
  await player.wait(0.5);
  await player.tap('立刻挑战');
  await player.until('the formation', () => player.isShown(FIGHT));
  const cells = player.node(`${FIGHT.replace('ui_bg286', 'scrollView')}/viewRect/content`).children;
  for (const index of [0, 1, 2]) await player.tap(cells[index]!);
  const land = landOf(player);
  await player.tap(FIGHT);
  await player.arrivesIn('NewBattle');
  expect(landOf(player)).toBe(land);
  await player.until('the result', () => last(player)?.ActionId === 2060, 90);
  expect(last(player)?.fields).toMatchObject({ Id: `${tower}001`, Result: '1' });
  await player.arrivesIn('TestTowerScene');
  await player.until('the floors', () => player.texts().includes('2F'));
  await player.wait(1);
  expect(player.texts().some((text) => /^1\/\d0$/.test(text))).toBe(true);
  await player.tap('2F');
  await player.wait(0.5);
  expect(player.isShown(BOX)).toBe(true);
  // The battle no longer has a say in why something is refused.
  player.world.refuse(2064, '请稍后再试');
  await player.tap('立刻挑战');
  await player.sees('请稍后再试');
});

test('a floor that was won is swept at once, as long as there are tries; more of them get dearer', async () => {
  const player = await enterTower(1, [3, 0, 0]);
  const [tribe] = player.world.state.players;
  tribe!.towers.climbs[0]!.used = 9;
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('TestTowerScene'));
  await player.wait(1);
  await player.tap('3F');
  await player.wait(0.5);
  await player.tap('扫荡');
  expect(last(player)).toMatchObject({ ActionId: 2150, fields: { Id: '1003', Count: '1' } });
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  await player.wait(7);
  await player.tap('3F');
  await player.wait(0.5);
  await player.tap('扫荡');
  await player.sees('次数已经用完');
  expect(sentTimes(player, 2150)).toBe(1);

  const prices = [];
  for (const buys of [1, 2]) {
    await player.tap(`${BOX}/bg/tries/add`);
    await player.wait(0.5);
    prices.push(player.texts(player.node('Canvas/loadNodeT/PromptBox')).find((text) => /^\d+$/.test(text)));
    await player.tap('确定');
    await player.wait(0.5);
    expect(player.texts(player.node(`${BOX}/bg/tries`))).toContain(String(3 * buys));
  }
  // Twenty, and five for each try that was bought before.
  expect([prices, tribe!.person.Money]).toEqual([['35', '80'], 300 - 35 - 80]);

  // On a slow line the next ones are not offered before these are paid.
  tribe!.person.Money = 1000;
  player.world.delay = 1;
  for (const price of ['125', '170']) {
    await player.tap(`${BOX}/bg/tries/add`);
    await player.wait(0.5);
    expect(player.texts(player.node('Canvas/loadNodeT/PromptBox'))).toContain(price);
    await player.tap('确定');
    await player.wait(0.5);
    await player.tap(`${BOX}/bg/tries/add`);
    expect(player.isShown('Canvas/loadNodeT/PromptBox')).toBe(false);
    await player.wait(1);
  }

  // Whoever goes home meanwhile sees there what a sweep has brought.
  await player.tap('扫荡');
  player.world.delay = 0;
  await player.tap(`${TOWER}/back`);
  await player.arrivesIn('Home_tribal_scene');
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test.each([
  { refused: 'challenge', button: '立刻挑战' },
  { refused: 'team', button: '立刻挑战' },
  { refused: 'sweep', button: '扫荡' },
])(
  'a refused $refused shows how the tower stands, and the player where he looks',
  async ({ refused, button }) => {
    const player = await enterTower(1, [12, 0, 0]);
    const [climb] = player.world.state.players[0]!.towers.climbs;
    await player.drag(`${TOWER}/scrollView`, 0, 300);
    await player.wait(3);
    const { y } = player.component<ScrollView>(`${TOWER}/scrollView`, 'ScrollView').offset;
    const playElsewhere = () => Object.assign(climb!, { cleared: 14, used: 10 });
    if (refused !== 'team') playElsewhere();
    await player.tap('8F');
    await player.wait(0.5);
    await player.tap(button);
    if (refused === 'team') {
      await player.until('the formation', () => player.isShown(FIGHT));
      playElsewhere();
      await sendTeam(player, 3);
    }
    await player.sees('次数已经用完');
    await player.wait(0.5);
    expect(player.texts()).toEqual(expect.arrayContaining(['次数已经用完', '14/40', '0']));
    expect(player.component<ScrollView>(`${TOWER}/scrollView`, 'ScrollView').offset.y).toBe(y);
  },
);

test('the line-up against a floor does not come over another one that the player looks at by then', async () => {
  const player = await enterTower(1, [3, 0, 0]);
  await player.tap('3F');
  await player.wait(0.5);
  player.world.delay = 0.6;
  await player.tap('立刻挑战');
  await player.tap('4F');
  await player.wait(1);
  expect([player.isShown(BOX), player.isShown(FIGHT)]).toEqual([true, false]);
});

test('the line-up against a floor also comes where a sweep of another one has just brought something', async () => {
  const player = await enterTower(1, [3, 0, 0]);
  player.world.delay = 1;
  await player.tap('3F');
  await player.wait(0.5);
  await player.tap('扫荡');
  await player.tap('4F');
  await player.wait(0.5);
  await player.tap('立刻挑战');
  await player.wait(2);
  expect([player.isShown('Canvas/loadNodeT/rewardedBox'), player.isShown(FIGHT)]).toEqual([true, true]);
});

test('nothing that cannot fly goes to the sky city, whoever has fought in the other towers last', async () => {
  const player = await enterTower(12);
  const { monsters, towers } = player.world.state.players[0]!;
  towers.team = monsters.items.map(({ Id }) => Id);
  const flying = monsters.items.filter(({ MonsterId }) => MonsterId === 10013);
  await player.tap('天空之城');
  await player.wait(1.5);
  await player.tap('1F');
  await player.wait(0.5);
  await player.tap('立刻挑战');
  await player.until('the formation', () => player.isShown(FIGHT));
  expect(player.node(FIGHT.replace('ui_bg286', 'monsterLayer')).children).toHaveLength(flying.length);
});

test('whoever goes shopping after a defeat comes back to the tower in which he has fought', async () => {
  const player = await enterTower(6);
  await player.tap('战争学院');
  await player.wait(1.5);
  await player.tap('1F');
  await player.wait(0.5);
  await player.tap('立刻挑战');
  await sendTeam(player, 3);
  await player.arrivesIn('NewBattle');
  await player.wait(1);
  await player.tap('撤退');
  await player.tap('确定');
  await player.sees('提升战力');
  await player.wait(1);
  await player.tap('商店');
  await player.arrivesIn('NewShopScene');
  await player.wait(1);
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  await player.arrivesIn('TestTowerScene');
  await player.wait(1);
  expect(last(player)).toMatchObject({ ActionId: 2058, fields: { Id: '2' } });
});

test('towers open with the level; a tower that cannot be shown leaves the player where he is', async () => {
  const player = await enterTower(6, [2, 1, 0]);
  const { KovData } = await import('../../core/KovData');
  await player.tap('天空之城');
  await player.sees('Lv.12');
  player.world.refuse(2058, '服务器繁忙');
  await player.tap('战争学院');
  await player.sees('服务器繁忙');
  expect([KovData._towerPage, player.texts().includes('2/40')]).toEqual([1, true]);
  await player.tap('战争学院');
  await player.wait(1.5);
  expect([KovData._towerPage, player.texts().includes('1/30')]).toEqual([2, true]);
  // He has looked for another one meanwhile, which would not come either.
  player.world.delay = 0.5;
  await player.tap('魔法森林');
  player.world.refuse(2058, '服务器繁忙');
  await player.tap('战争学院');
  await player.wait(1.5);
  expect([KovData._towerPage, player.texts().includes('1/30')]).toEqual([2, true]);
  // Nothing else knows of a tower.
  await player.tap(`${TOWER}/back`);
  await player.arrivesIn('Home_tribal_scene');
  expect(KovData._towerPage).toBe(null);
});

test('a team goes up the tower while the player is away, and brings something home', async () => {
  const player = await enterTower(20, [4, 0, 0]);
  const sweep = `${TOWER}/SweepingScene`;
  await player.tap('开始扫荡');
  await player.wait(0.5);
  await player.tap(`${sweep}/panel/places/boxLayout/1`);
  await sendTeam(player, 5);
  await player.wait(0.5);
  expect(last(player)).toMatchObject({ ActionId: 2151, fields: { Id: '1', Type: '1' } });
  await player.tap(`${sweep}/panel/begin/more`);
  expect(player.texts(player.node(`${sweep}/panel/begin`))).toEqual(
    expect.arrayContaining(['2/10', '16', '10.0分钟']),
  );
  await player.tap(`${sweep}/panel/begin/shaoDangBtn`);
  await player.sees('本次扫荡需要消耗16体力');
  await player.tap('确定');
  await player.wait(0.5);
  expect(last(player)).toMatchObject({ ActionId: 2149, fields: { Id: '1', Type: '2', Count: '1' } });

  // Nobody else can go there meanwhile.
  await player.tap(`${sweep}/panel/close`);
  await player.wait(1);
  await player.tap('4F');
  await player.wait(0.5);
  expect(player.isShown(BOX)).toBe(false);

  player.leaves(600);
  await player.tap('开始扫荡');
  await player.wait(0.5);
  const { Coin } = player.world.state.players[0]!.person;
  await player.tap('收获');
  await player.until('the goods', () => player.isShown(`${sweep}/winbg`));
  expect(player.world.state.players[0]!.person.Coin).toBe(Coin + 10 * 100);
  await player.tap(`${sweep}/winbg/panel/close`);
  expect(player.isShown(`${sweep}/panel/begin`)).toBe(true);
});
