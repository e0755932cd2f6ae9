/*
 * Plays the encyclopedia as a player does, by taps on captions and node paths: its filters, the
 * preview of a monster, the sets of totems and the box of books. One player is shared by all tests
 * and arrives home just once, so filters and open panels carry over from one test to the next.
 * `open` runs before each test and asks for the collection anew.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { Toggle } from '#engine';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { loadNode } from '../../core/common/loadNode';

const MAP = 'Canvas/loadNode/petMap';
const MONSTERS = `${MAP}/list/monsters/view/content`;
const TOTEMS = `${MAP}/list/totems/view/content`;
const INFO = 'Canvas/loadNode/totemInfoMap';
const BACK = `${MAP}/loadNodeB/headBarTemplate1/back_BT`;

let player: Player;

beforeAll(async () => {
  player = await arriveHome();
});

beforeEach(open);

async function open(): Promise<void> {
  const { Scut } = await import('../../core/net/Scut');
  await player.during(Scut.send({ ActionId: 2266 }));
  // The back button belongs to the currency bar, which the panel creates only when it loads; once
  // it shows, the panel is ready for taps.
  await player.until('the encyclopedia', () => player.isShown(BACK));
}

/**
 * Tiles that a row does not need are hidden and not removed, so only active nodes count as shown.
 */
const rows = (list: string) => player.node(list).children.filter(({ active }) => active);
const cells = (list: string) => rows(list).flatMap((row) => row.children.filter(({ active }) => active));

test('shows the monsters of the chosen kind and heights, and how many the player has', async () => {
  const { tables } = await import('../../core/tables/tables');
  const all = Object.values(tables.MonsterMAXData).length;
  // 500 is 100 times the five kinds that this player has collected. With 120 kinds in all it would
  // be 4.16, shown as 4%.
  expect(player.texts(player.node(`${MAP}/monsterMapTitle/progress`))).toContain(`${Math.floor(500 / all)}%`);

  // Reads the cards that the present filters let through. `getData([])` also replaces the title's
  // collection with an empty one and sets the share to 0%, which is why the percentage is checked
  // before.
  const kinds = async () => {
    const { monsterMapTitleNode } = await import('./monsterMapTitleNode');
    const title = player.node(`${MAP}/monsterMapTitle`).need(monsterMapTitleNode);
    return title.getData([]).flatMap((row) => row.map(({ cfg }) => cfg));
  };
  await player.tap('飞行');
  const flying = await kinds();
  expect(flying.length).toBeGreaterThan(0);
  expect(flying.every(({ flyheightype }) => flyheightype > 0)).toBe(true);
  expect(cells(MONSTERS)).toHaveLength(flying.length);
  // Height 0 stands for monsters that do not fly, and the chosen kind has left those out already,
  // so nothing changes. Without heights 1 and 2 no card remains.
  await player.tap(`${MAP}/monsterMapTitle/height0`);
  expect(await kinds()).toEqual(flying);
  for (const height of [1, 2]) await player.tap(`${MAP}/monsterMapTitle/height${height}`);
  expect(cells(MONSTERS)).toEqual([]);

  // The filters stay as they are for the next time.
  await player.tap(BACK);
  expect(player.isShown(MAP)).toBe(false);
});

test('a tap on a monster previews it, with how many the player has', async () => {
  await player.tap('全部');
  // The first test leaves the heights switched off. A tap flips a toggle, so only those that are
  // off get one.
  for (const height of [0, 1, 2]) {
    const path = `${MAP}/monsterMapTitle/height${height}`;
    if (!player.component<Toggle>(path, 'Toggle').on) await player.tap(path);
  }
  const have = async (monster: number) => {
    const { tables } = await import('../../core/tables/tables');
    const { CommonData } = await import('../../core/CommonData');
    // A card carries the number of an item, not of the monster itself: monster 10009 is found as
    // 7610009.
    await player.tap(
      cells(MONSTERS).find((cell) => Reflect.get(cell, '_itemData').Id === Number(`76${monster}`))!,
    );
    await player.sees(CommonData.set_lg_func(tables.MonsterData[monster]!.NameId));
    const isOwned = player.isShown('Canvas/loadNode/newPreviewLayer/newNode/monstetImg/haveLabel');
    await player.tap('Canvas/loadNode/newPreviewLayer/newNode/close');
    expect(player.isShown(MONSTERS)).toBe(true);
    return isOwned;
  };
  expect(await have(10009)).toBe(true);
  expect(await have(10022)).toBe(false);
});

test('tells about each totem of a set, and all six together', async () => {
  const { tables } = await import('../../core/tables/tables');
  await player.tap('图腾');
  await player.tap('灰色');
  // One quality has seven sets; more than seven further down therefore proves that the filter is
  // gone.
  expect(cells(TOTEMS)).toHaveLength(7);
  await player.tap(cells(TOTEMS)[0]!);
  await player.sees('灵眼套装');
  await player.wait(0.3);
  // Captions and values take turns, so the even places hold the captions.
  const lines = () => player.texts(player.node(`${INFO}/box/scrollView`));
  const one = tables.TotemMAXData[90811]!;
  expect(lines()).toEqual(['攻击 ', `${one.attack}`]);
  await player.tap(`${INFO}/box/ring/4`);
  expect(lines()[0]).toBe('生命 ');
  await player.tap(`${INFO}/box/all`);
  expect(lines().filter((_, index) => index % 2 === 0)).toEqual([
    '攻击 ',
    '物防 ',
    '魔防 ',
    '生命 ',
    '暴击 ',
    '急速 ',
  ]);

  await player.tap(`${INFO}/box/close`);
  await player.tap(cells(TOTEMS)[1]!);
  await player.sees('猛兽套装');
  // One caption and one value: the choice of all six, made for the set before, does not carry
  // over.
  expect(lines()).toHaveLength(2);
  await player.tap(`${INFO}/box/close`);
  await player.tap(BACK);

  // The next opening begins with the monsters, and the totems with all qualities.
  await open();
  expect(player.isShown(MONSTERS)).toBe(true);
  await player.tap('图腾');
  expect(cells(TOTEMS).length).toBeGreaterThan(7);
});

test('the box of books opens the one that the player chooses', async () => {
  // The map is open from `beforeEach`, so it is closed first; then the box is loaded and one of
  // its books tapped.
  const choose = async (book: string) => {
    await player.tap(BACK);
    player
      .component<loadNode>('Canvas/loadNode', 'loadNode')
      ._set_load_node_func('pokedexBox')!.active = true;
    await player.wait(1);
    await player.tap(`Canvas/loadNode/pokedexBox/bg/${book}`);
    await player.wait(1);
  };
  await choose('totems');
  expect(player.isShown(`${MAP}/list/totems`)).toBe(true);
  await choose('monsters');
  expect(player.isShown(`${MAP}/list/monsters`)).toBe(true);

  // What was refused is forgotten by the next time.
  player.world.refuse(2266, 'not now');
  await choose('totems');
  expect(player.isShown(MAP)).toBe(false);
  // Totems were asked for last, but the refused request must not decide what this opening shows.
  await open();
  expect(player.isShown(`${MAP}/list/monsters`)).toBe(true);
});
