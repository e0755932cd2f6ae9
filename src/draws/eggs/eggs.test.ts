import { beforeEach, expect, test, vi } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { Node } from '../../engine/tree/node';
import { DRAW, TOWN } from '../../newGuide/anchors/paths';

const PLAIN = `${DRAW}/pageList/0/check/page0/choujiang1/Bg`;
const BEST = `${DRAW}/pageList/0/check/page0/choujiang3/Bg`;
const HATCHING = `${DRAW}/pageList/1/check/page1`;
const ONE = `${HATCHING}/cost1/bg`;
const TEN = `${HATCHING}/cost10/bg`;
const BACK = `${DRAW}/closeBtn/B_BT`;
const EGG = `${DRAW}/aniEggBreak`;
const QUESTION = 'Canvas/loadNode/spendMoneyMindBox';
const BAG_DOT = 'Canvas/loadNodeB/UI_scene/allButton/layout/bottomBtnItem/sp';
const REWARDS = 'Canvas/loadNodeT/rewardedBox';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
});

async function enter(eggs: string): Promise<void> {
  await player.tap(`${TOWN}/11/spBG`);
  await player.until('the hatchery', () => player.isShown(eggs));
  await player.wait(0.5);
  await player.tap(eggs);
  await player.wait(0.5);
}

/** Looks at all that has hatched, up to the panel below it. */
async function takeRewards(): Promise<void> {
  await player.until('the rewards', () => player.isShown(REWARDS));
  for (let taps = 0; player.isShown(REWARDS); taps += 1) {
    if (taps > 60) throw new Error('the rewards never end');
    await player.wait(0.5);
    await player.tapAt(480, 20);
  }
}

const draws = () =>
  player.world.requests.flatMap(({ ActionId, fields }) => (ActionId === 2020 ? [fields] : []));

test('an afternoon at the eggs', async () => {
  Object.assign(tribe.person, { Libattery: 2, Money: 1000 });
  const monsters = tribe.monsters.items.length;
  const books = () => tribe.bag.items.reduce((sum, { Id, Count }) => sum + (Id < 20103 ? Count : 0), 0);
  const before = monsters + books();
  Object.assign(tribe.bag, { unseen: [], unseenTotems: [] });
  const { Scut } = await import('../../core/net/Scut');
  Scut.send({ ActionId: 2121 });
  await player.until('no news', () => !player.isShown(BAG_DOT));
  await enter(PLAIN);
  await player.tap(ONE);
  await player.until('the egg', () => player.isShown(`${EGG}/place/breaks`));
  expect(player.isShown(REWARDS)).toBe(false);
  await takeRewards();

  // As if a book had hatched, too.
  tribe.bag.unseen.push(20101);

  // One battery is left, and nine cost as much as the question says.
  await player.tap(TEN);
  await player.until('the question', () => player.isShown(QUESTION));
  const question = player.texts(player.node(QUESTION)).join().replace(/<.*?>/g, '');
  expect(question).toContain('直接消耗900钻石购买9个普通电池');
  await player.wait(0.5);
  await player.tap(`${QUESTION}/content/ok`);
  await player.until('the egg', () => player.isShown(EGG));
  await player.tapAt(480, 320);
  await takeRewards();
  expect(draws()).toMatchObject([
    { Currency: '0', Type: '1', Count: '1' },
    { Currency: '2', Type: '1', Count: '10' },
  ]);
  expect(tribe.person).toMatchObject({ Libattery: 0, Money: 100 });
  expect(tribe.monsters.items.length + books()).toBe(before + 11);

  // A double tap leads back by one step.
  await player.tapsOn(BACK, 2, 0.3);
  await player.until('the choice', () => player.isShown(PLAIN));
  await player.wait(0.5);
  await player.tap(BACK);
  expect(player.isShown(DRAW)).toBe(false);
  expect(player.isShown(BAG_DOT)).toBe(true);
});

test('two taps on a slow line pay for one egg', async () => {
  tribe.person.Libattery = 5;
  await enter(PLAIN);
  player.world.delay = 2;
  await player.tap(ONE);
  await player.tap(TEN);
  await player.tap(ONE);
  await takeRewards();
  expect(draws()).toHaveLength(1);
  expect(player.isShown(QUESTION)).toBe(false);
  expect(tribe.person.Libattery).toBe(4);
});

test('a draw without an answer shows what is left of the batteries', async () => {
  tribe.person.Libattery = 5;
  await enter(PLAIN);
  tribe.person.Libattery = 4;
  player.world.refuse(2020, '服务器没有回应', -1);
  await player.tap(ONE);
  await player.wait(0.5);
  expect(player.texts(player.node(`${DRAW}/batteries/battery1`))).toContain('4');
});

test('nobody buys batteries that he has won meanwhile', async () => {
  await enter(PLAIN);
  Object.assign(tribe.person, { Libattery: 10, Money: 5000 });
  await player.tap(TEN);
  await takeRewards();
  expect(draws()).toMatchObject([{ Currency: '0', Count: '10' }]);
  expect(tribe.person).toMatchObject({ Libattery: 0, Money: 5000 });
});

test('a tap asks for the price that was refused, and a question can stay without an answer', async () => {
  Object.assign(tribe.person, { HightBattery: 0, Money: 800 });
  player.world.refuse(2257, '服务器繁忙');
  await enter(BEST);
  expect(player.isShown(`${HATCHING}/promise`)).toBe(false);
  await player.tap(ONE);
  await player.until('the question', () => player.isShown(QUESTION));
  await player.sees('必获得');
  player.node(QUESTION).active = false;

  await player.tap(TEN);
  await player.sees('没有足够的货币');
  await player.tap(ONE);
  await player.until('the question', () => player.isShown(QUESTION));
  await player.wait(0.5);
  await player.tap(`${QUESTION}/content/close`);
  expect(draws()).toEqual([]);
  await player.tap(ONE);
  await player.until('the question', () => player.isShown(QUESTION));
  await player.wait(0.5);
  await player.tap(`${QUESTION}/content/ok`);
  await takeRewards();
  expect(tribe.person.Money).toBe(0);

  // Coupons take the place of diamonds, and are what is paid.
  Object.assign(tribe.person, { Money: 799, Ticket: 1000 });
  await player.tap(ONE);
  await player.until('the question', () => player.isShown(QUESTION));
  await player.sees('800点券');
  await player.wait(0.5);
  await player.tap(`${QUESTION}/content/ok`);
  await takeRewards();
  expect(tribe.person).toMatchObject({ Money: 799, Ticket: 200 });
});

test.each(['the answer', 'the question'])(
  'nobody is asked to buy batteries who has left the egg before %s has come',
  async (what) => {
    Object.assign(tribe.person, { HightBattery: 0, Money: 800 });
    await enter(BEST);
    const { clock } = await import('#engine');
    const { dymaicLoader } = await import('../../core/common/dymaicLoader');
    const { instance } = dymaicLoader;
    const load = instance.asyncLoadPrefabEx.bind(instance);
    if (what === 'the answer') player.world.delay = 1;
    else
      vi.spyOn(instance, 'asyncLoadPrefabEx').mockImplementationOnce(async (...panel) => {
        await clock.wait(1);
        return load(...panel);
      });
    await player.tap(ONE);
    await player.tap(BACK);
    await player.wait(3);
    expect([player.isShown(BEST), player.isShown(QUESTION)]).toEqual([true, false]);
  },
);

test('who has left the eggs sees what has hatched at once', async () => {
  await enter(PLAIN);
  player.world.delay = 3;
  await player.tap(ONE);
  await player.tap(BACK);
  await player.wait(0.5);
  await player.tap(BACK);
  expect(player.isShown(DRAW)).toBe(false);
  await takeRewards();
  // The egg does not wait for the next visit.
  await player.tap(`${TOWN}/11/spBG`);
  await player.until('the hatchery', () => player.isShown(PLAIN));
  expect(player.isShown(EGG)).toBe(false);
});

test('the odds tell all that can hatch', async () => {
  const odds = 'Canvas/loadNode/chouKaWeightLayer/content';
  const chances = () =>
    player.texts(player.node(odds)).flatMap((text) => (text.endsWith('%') ? [Number.parseFloat(text)] : []));
  const open = async (): Promise<void> => {
    await player.tap(`${HATCHING}/odds`);
    await player.until('the odds', () => player.isShown(odds));
    await player.wait(1);
  };
  await enter(PLAIN);
  await open();
  expect(chances().reduce((sum, chance) => sum + chance, 0)).toBeCloseTo(100, 1);
  const plain = chances().length;
  await player.sees('道具');
  await player.tap(`${odds}/close`);
  await player.wait(0.5);
  await player.tap(BACK);
  await player.wait(0.5);
  await player.tap(BEST);
  await player.wait(0.5);
  await open();
  expect(chances().length).not.toBe(plain);
  expect(chances().reduce((sum, chance) => sum + chance, 0)).toBeCloseTo(100, 0);
  // The best eggs hold monsters only.
  expect(player.texts(player.node(odds))).not.toContain('道具');
});

test('whoever stays at the eggs over midnight sees what can hatch on the new day', async () => {
  const { Sprite } = await import('#engine');
  const { spChouKa } = await import('./spChouKa');
  const odds = 'Canvas/loadNode/chouKaWeightLayer/content';
  const pictures = (node: Node) => node.getAllBelow(Sprite).map(({ image }) => image);
  const look = async () => {
    const best = pictures(player.node(DRAW).getAllBelow(spChouKa)[0]!.node);
    await player.tap(PLAIN);
    await player.wait(0.5);
    await player.tap(`${HATCHING}/odds`);
    await player.until('the odds', () => player.isShown(odds));
    await player.wait(1);
    const all = pictures(player.node(odds));
    await player.tap(`${odds}/close`);
    await player.wait(0.5);
    await player.tap(BACK);
    await player.wait(0.5);
    return { best, all };
  };
  const now = player.host.now();
  const midnight = new Date(now).setHours(24, 0, 0, 0);
  await comeBackAfter(player, (midnight - now) / 3_600_000 - 1 / 60);
  await player.tap(`${TOWN}/11/spBG`);
  await player.until('the hatchery', () => player.isShown(PLAIN));
  await player.wait(0.5);
  const before = await look();
  await player.wait(90);
  const after = await look();
  expect(after.best).not.toEqual(before.best);
  expect(after.all).not.toEqual(before.all);
});
