/*
 * Tests the feeding popup against the sandbox server, from the selection of food to the request
 * 2003 and its answer. `open` gives the tribe a new set of monsters, fetches them as the game
 * would, and shows the first as the eater. What a test changes about the person has to be set
 * before `open`, because the client gets its player data from the reply fetched there. The helpers
 * then read the cards, their marks and the texts from the nodes.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { Node } from '#engine';
import { addMonster } from '../../../sandbox/features/monsters';
import type { Player as Tribe } from '../../../sandbox/state';
import { enterWorld } from '../../../test/enter-world';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { PetRecord } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { levupLayer } from './levupLayer';
import { FeedingPopup } from './levupLayer.layout';

const POPUP = 'Canvas/PetScene/levup';
const BOARD = `${POPUP}/rightBorad`;
const ADD_ALL = `${BOARD}/info/foot/buttons/choose/all`;
const FEED = `${BOARD}/info/foot/buttons/feed`;

/**
 * The bear is the eater in every test. The popup keeps the gold slime, 30001, out of the food, but
 * not the slime 30003.
 */
const [BEAR, SLIME, GOLD_SLIME] = [10001, 30003, 30001];
/** From common to precious. */
const [PIG, KOALA, TIGER, PHOENIX] = [10036, 10008, 10004, 10027];

let player: Player;
let tribe: Tribe;
let popup: levupLayer;

beforeAll(async () => {
  player = await openStage({
    'Pets.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="PetScene" width={960} height={640}>
              <FeedingPopup />
            </node>
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  await player.opens('Pets');
  tribe = await enterWorld(player);
});

/** A tribe with these monsters, beside the one that eats. */
async function open(food: readonly [id: number, star: number][], change: Partial<PetRecord>[] = []) {
  await player.opens('Pets');
  popup = player.node(POPUP).need(levupLayer);
  // This plays the part of the screen behind the popup: it stores the new player data and shows
  // the monsters from the answer.
  Scut.events.add(2003, ({ Player, Items }) => {
    CommonData.setPlayerInfo(Player);
    show(Items);
  });
  tribe.monsters.items = [];
  // The bear is added first and so becomes item 0. The food follows from item 1, which is why
  // `change` is applied at `index + 1`.
  for (const [id, star] of [[BEAR, 3] as const, ...food]) addMonster(player.world.state, tribe, id, star);
  for (const [index, fields] of change.entries()) Object.assign(tribe.monsters.items[index + 1]!, fields);
  const { Data } = await player.during(Scut.send({ ActionId: 2002 }));
  CommonData.setPlayerInfo({ ...Data.Player!, VipLv: 0, CE: 0 });
  popup.node.active = true;
  show(Data.Items);
  await player.wait(0.1);
}

function show(pets: readonly PetRecord[]): void {
  popup.initData(pets[0]!, pets);
}

function food(): Node[] {
  const rows = player.node(`${BOARD}/ui_bg201/ui_bg201/viewRect/content`).children;
  return rows.flatMap((row) => (row.active ? row.children.filter((item) => item.active) : []));
}

const tap = (index: number): Promise<void> => player.tap(food()[index]!);

const selected = (): boolean[] =>
  food().map((item) => item.children[1]!.at('New Node/NewMItem/selSp').active);

const preview = (): string[] => player.texts(player.node(`${BOARD}/info`));

/**
 * The ids sent with each feeding request, so its length is also the number of requests.
 */
const fed = (): unknown[] =>
  player.world.requests.filter(({ ActionId }) => ActionId === 2003).map(({ fields }) => fields.Ids);

// Feeding spends coins and the requests pile up, so both are reset for each test.
beforeEach(() => {
  tribe.person.Level = 20;
  tribe.person.Coin = 5000;
  player.world.requests.length = 0;
});

test('a monster that eats gains the levels that the popup has promised', async () => {
  await open([
    [SLIME, 1],
    [PIG, 1],
  ]);
  await tap(0);
  await tap(1);
  expect(selected()).toEqual([true, true]);
  // The capitals matter: "LV." starts the level after the meal, and "Lv." the present one.
  const promised = preview().find((text) => text.startsWith('LV.'));
  // This is the way on which the tutorial finds the button.
  expect(player.node(BOARD).children[2]!.children[0]!.children[0]!.children[1]).toBe(player.node(FEED));
  // With a slow answer, the second tap comes while the first request is still under way, and must
  // not send another.
  player.world.delay = 0.5;
  await player.tap(FEED);
  await player.tap(FEED);
  await player.until('the answer', () => food().length === 0);
  player.world.delay = 0;
  expect(fed()).toHaveLength(1);
  const { Level, Exp } = tribe.monsters.items[0]!;
  expect(promised).toBe(`LV.${Level}`);
  expect(Exp).toBe(2000);
  expect(preview()).toContain(`Lv.${Level}`);
  expect(player.isShown(`${BOARD}/info/stage/risen`)).toBe(true);

  // The next monster that is shown has not risen.
  popup.onClose();
  // Closing has cleared the level shown last. Without that, the change to level 1 would count as a
  // rise and play the effect.
  popup.node.active = true;
  popup.initData({ ...tribe.monsters.items[0]!, Id: 99, Level: 1 }, []);
  expect(player.isShown(`${BOARD}/info/stage/risen`)).toBe(false);
});

test('only monsters that are free are eaten, and only up to the level cap', async () => {
  // That is 16 now, and 18,768 points would be too much.
  tribe.person.Level = 4;
  await open(
    [
      [PIG, 1],
      [PIG, 2],
      [PIG, 3],
      [KOALA, 1],
      [KOALA, 2],
      [KOALA, 3],
      [KOALA, 4],
      [GOLD_SLIME, 1],
    ],
    [{ ST: 2 }, { IsLock: true }, { ST: 3 }, { Exp: 9000 }, { ST: 4 }, { Exp: 12000 }, { ST: 5 }],
  );
  // Eight were added. The locked one, the defending one and the gold slime are no food, while
  // monsters that are busy otherwise are listed but refused when tapped.
  expect(food()).toHaveLength(5);
  await tap(0);
  await player.sees('怪兽正在工作中，无法被添加');
  await tap(1);
  await tap(3);
  // The monster at 3 is too much on top of the one already picked at 1.
  await player.sees('超过等级上限');
  expect(selected()).toEqual([false, true, false, false, false]);
  await player.tap(ADD_ALL.replace('all', 'none'));
  // Adding all passes over the busy ones and stops short of the cap, so it arrives at the same
  // choice as the taps.
  await player.tap(ADD_ALL);
  expect(selected()).toEqual([false, true, false, false, false]);
});

test('precious food is asked about, twice where it is of both kinds', async () => {
  await open([
    [PIG, 1],
    [TIGER, 1],
    [PHOENIX, 1],
  ]);
  await player.tap(ADD_ALL);
  await player.tap(FEED);
  await player.sees('合成材料中有SSR怪兽');
  await player.tap('确定');
  // The first question needs time to go away before the second one comes.
  await player.wait(0.8);
  expect(player.isShown('Canvas/loadNodeT/PromptBox')).toBe(false);
  await player.sees('合成材料中有高级怪兽', 0.5);
  await player.tap('取消');
  // Long enough for a request to show up if the refusal had not held it back.
  await player.wait(2);
  expect(fed()).toEqual([]);
});

test('without enough sun nothing is eaten', async () => {
  tribe.person.Coin = 100;
  await open([
    [PIG, 1],
    [PIG, 2],
  ]);
  await tap(0);
  await tap(1);
  await player.tap(FEED);
  await player.sees('阳光不足');
  // One pig costs 100, exactly what the person has. A price equal to the coins is allowed, and
  // leaves 0.
  await tap(1);
  await player.tap(FEED);
  await player.until('the answer', () => food().length === 1);
  expect(tribe.person.Coin).toBe(0);
});

test('a monster at the last level takes nothing more', async () => {
  await open([[SLIME, 1]]);
  const { items } = tribe.monsters;
  // Only the popup is told of level 100; the tribe's own monster stays as it is.
  popup.initData({ ...items[0]!, Level: 100 }, items);
  expect(preview()).toContain('已满级');
  await tap(0);
  await player.tap(ADD_ALL);
  expect(selected()).toEqual([false]);
  // One can still look through the others.
  await player.tap(`${BOARD}/rarities/3`);
  expect(food()).toHaveLength(0);
});
