import { beforeEach, expect, test } from 'vitest';
import { join } from '../../../../sandbox/features/memberships';
import { addMonster } from '../../../../sandbox/features/monsters';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import { PetState } from '../../../core/records';
import type { Candidate } from '../records';
import { sortCandidates } from './candidates';

const SCENE = 'Canvas/associationScene';
const CAMP = `${SCENE}/MercenaryYD`;
const SLOTS = `${CAMP}/box/own/userPutLayout`;
const PICKER = `${SCENE}/MercenaryChoose`;

const HOUR = 3600;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  const { state } = player.world;
  tribe = state.players[0]!;
  join(state, state.legions[0]!, tribe.id);
  addMonster(state, tribe, 10013, 2);
  await player.opens('associationScene');
  await player.wait(0.5);
  await player.tap('佣兵营地');
  await player.wait(0.5);
});

const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

test('a monster is hired out, earns, and is paid for once', async () => {
  await player.tap('派出怪兽');
  await player.wait(0.5);
  // Without a choice the picker only closes.
  await player.tap(`${PICKER}/box/ok`);
  expect([asked(2139).length, player.isShown(CAMP)]).toEqual([0, true]);

  await player.tap('派出怪兽');
  await player.wait(0.5);
  const row = player.node(`${PICKER}/box/scrollView/view/content`).children[0]!;
  await player.tap(row.children[0]!);
  player.world.delay = 1;
  await player.tap(`${PICKER}/box/ok`);
  await player.tap(`${PICKER}/box/ok`);
  await player.wait(3);
  player.world.delay = 0;
  expect([asked(2139).length, tribe.mercenaries.length, player.isShown(PICKER)]).toEqual([1, 1, false]);

  tribe.mercenaries[0]!.since -= 2 * HOUR;
  const sun = tribe.person.Coin;
  player.world.delay = 1;
  const collect = player.node(SLOTS).children[0]!.at('bg/inSet/collect');
  await player.tap(collect);
  await player.tap(collect);
  await player.wait(3);
  expect(asked(2141)).toHaveLength(1);
  expect(tribe.person.Coin).toBeGreaterThan(sun);
  expect(player.texts(player.node(`${SCENE}/playerInfomation`))).toContain(String(tribe.person.Coin));
});

test('who leaves the camp while his monster is taken in stays where he went', async () => {
  await player.tap('派出怪兽');
  await player.wait(0.5);
  await player.tap(player.node(`${PICKER}/box/scrollView/view/content`).children[0]!.children[0]!);
  player.world.delay = 1;
  await player.tap(`${PICKER}/box/ok`);
  await player.tap(`${PICKER}/box/close`);
  await player.tap(`${CAMP}/box/close`);
  await player.wait(4);
  expect([player.isShown(CAMP), player.isShown(PICKER)]).toEqual([false, false]);
  expect(tribe.mercenaries).toHaveLength(1);
});

test('a monster that has become busy is refused, and no longer chosen', async () => {
  await player.tap('派出怪兽');
  await player.wait(0.5);
  const row = player.node(`${PICKER}/box/scrollView/view/content`).children[0]!;
  await player.tap(row.children[0]!);
  for (const pet of tribe.monsters.items) pet.ST = PetState.working;
  await player.tap(`${PICKER}/box/ok`);
  await player.sees('所有怪兽都在忙');
  await player.tap(`${PICKER}/box/ok`);
  expect([asked(2139).length, player.isShown(PICKER), player.isShown(CAMP)]).toEqual([1, false, true]);
});

test('the strongest monsters come first, and among equals those of the tutorial', () => {
  const one = (MonsterId: number, Level: number, Star = 1, pro = 0): Candidate => ({
    Id: MonsterId,
    MonsterId,
    Level,
    Star,
    pro,
  });
  const list = [
    one(10013, 1),
    one(10001, 1),
    one(10002, 1),
    one(10020, 1, 1, 2),
    one(10019, 1, 2),
    one(10018, 2),
  ];
  const order = (isTutorial: boolean) => sortCandidates(list, isTutorial).map(({ Id }) => Id - 10000);
  expect(order(false)).toEqual([18, 19, 20, 1, 2, 13]);
  expect(order(true)).toEqual([18, 19, 20, 2, 13, 1]);
});
