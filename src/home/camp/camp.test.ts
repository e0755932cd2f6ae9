import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { petWork } from './petWork';

const YARD = 'Canvas/petWorking';
const SLOTS = 'Canvas/shelf/boxLayout';
const CHOICE = 'Canvas/bigBG/panel';
const COLLECT = 'Canvas/shelf/kelingqu';

/** A player whose camp has grown walks there from the town. */
async function enterCamp(level = 3): Promise<Player> {
  const player = await arriveHome();
  const [tribe] = player.world.state.players;
  tribe!.town.buildings.find(({ Id }) => Id === 4)!.Level = level;
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('Home_tribal_scene'));
  CommonData.onShowNextScene('petWorkScene');
  await player.arrivesIn('petWorkScene');
  await player.wait(1);
  return player;
}

const last = (player: Player) => player.world.requests.at(-1);

test('monsters train, and get what the camp has gathered meanwhile', async () => {
  const player = await enterCamp();
  const board = () => player.texts(player.node('Canvas/board'));
  const inYard = () =>
    player
      .node(YARD)
      .children.map(({ name }) => Number(name))
      .sort();
  expect(board()).toEqual(['存储量：0/5.6K', '速度：0/h', '训练位：0/2', '?']);
  expect(player.isShown(COLLECT)).toBe(false);
  await player.tap(`${SLOTS}/2`);
  await player.sees('升级到8级开启更多位置');

  await player.tap(`${SLOTS}/0`);
  await player.wait(0.1);
  const cells = player.node(`${CHOICE}/scrollView/view/content/0`).children;
  await player.tap(cells[0]!);
  expect(last(player)).toMatchObject({ ActionId: 2008, fields: { Id: '4', Type: '1' } });
  await player.tap(cells[1]!);
  expect(inYard()).toHaveLength(2);
  await player.tap(cells[2]!);
  await player.sees('宠物训练已到达上限了');
  await player.tap(`${CHOICE}/close`);

  // The board counts on by itself, as the server does, until the store is full.
  player.leaves(300);
  await player.wait(2);
  expect(player.world.state.players[0]!.camp.trainees.toSorted()).toEqual(inYard());
  expect(board()).toEqual([expect.stringMatching(/^存储量：33\d/), '速度：4000/h', '训练位：2/2', '?']);
  await player.tap(COLLECT);
  await player.wait(0.2);
  expect(player.texts(player.node(YARD)).filter((text) => /^16\d$/.test(text))).toHaveLength(2);
  expect(player.texts(player.node(COLLECT))).toEqual(['训练中']);
  player.leaves(3000);
  player.leaves(3000);
  await player.wait(1);
  expect(board()[0]).toBe('存储量：5.6K/5.6K');
});

test('after a refusal the yard shows who trains, also where the player goes on meanwhile', async () => {
  const player = await enterCamp(8);
  const { camp } = player.world.state.players[0]!;
  const inYard = () => player.node(YARD).children.map(({ name }) => Number(name));
  const askedTimes = () => player.world.requests.filter(({ ActionId }) => ActionId === 2007).length;
  await player.tap(`${SLOTS}/1`);
  await player.wait(0.1);
  const cells = player.node(`${CHOICE}/scrollView/view/content/0`).children;
  player.world.delay = 0.4;
  player.world.refuse(2008, '这只怪兽正忙着');
  await player.tap(cells[0]!);
  const [refused] = inYard();
  await player.wait(0.1);
  await player.tap(cells[1]!);
  await player.sees('这只怪兽正忙着');
  // The yard has asked by now; the answer does not know of the third one.
  await player.until('the question', () => askedTimes() === 2);
  await player.tap(cells[2]!);
  expect(inYard()).toHaveLength(3);
  await player.wait(2);
  expect(camp.trainees).toHaveLength(2);
  expect(inYard().toSorted()).toEqual(camp.trainees.toSorted());
  expect(inYard()).not.toContain(refused);
  expect([askedTimes(), player.texts()]).toEqual([3, expect.arrayContaining(['训练位：2/3'])]);

  // What was collected on another device is no longer in store.
  player.world.delay = 0;
  await player.tap(`${CHOICE}/close`);
  player.leaves(600);
  await player.wait(1);
  expect(player.texts()).toContain('领取成果');
  Object.assign(camp, { amount: 0, time: player.world.state.clock.latest + 700 });
  await player.tap(COLLECT);
  await player.sees('还没有训练成果');
  await player.wait(0.1);
  expect(player.texts()).toContain('训练中');
});

test('a monster stops when the player has confirmed it', async () => {
  const player = await enterCamp();
  await player.tap(`${SLOTS}/1`);
  await player.wait(0.1);
  await player.tap(player.node(`${CHOICE}/scrollView/view/content/0`).children[0]!);
  await player.tap(`${CHOICE}/close`);
  await player.wait(0.2);

  await player.tap(`${SLOTS}/0`);
  await player.sees('是否停止正在训练中的怪物');
  await player.wait(0.3);
  await player.tap('确定');
  await player.wait(0.2);
  expect(last(player)).toMatchObject({ ActionId: 2008, fields: { Type: '2' } });
  expect(player.node(YARD).children).toEqual([]);
  await player.sees('还没有怪兽在训练');
  expect(player.world.state.players[0]!.camp.trainees).toEqual([]);
  await player.tap('Canvas/back');
  await player.arrivesIn('Home_tribal_scene');
});

test('a monster walks about in the yard and stays in it', async () => {
  const player = await enterCamp();
  await player.tap(`${SLOTS}/0`);
  await player.wait(0.1);
  await player.tap(player.node(`${CHOICE}/scrollView/view/content/0`).children[0]!);
  const monster = player.node(YARD).children[0]!;
  const places = new Set<number>();
  const words = new Set<string>();
  for (let second = 0; second < 60; second += 1) {
    await player.wait(1);
    places.add(Math.round(monster.x));
    for (const text of player.texts(monster)) words.add(text);
    expect(Math.abs(monster.x)).toBeLessThan(303);
  }
  expect(places.size).toBeGreaterThan(20);
  expect(words.size).toBeGreaterThan(2);
  monster.need<petWork>('petWork').setWinState(12, true);
  const { x } = monster;
  await player.wait(2.9);
  expect(monster.x).toBe(x);
  await player.wait(1);
  expect(monster.x).not.toBe(x);
});
