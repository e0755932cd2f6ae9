/*
 * Plays the board and its two popups by taps on a stage with a sandbox server behind it, and
 * checks both the texts on the screen and the state of the tribe. The stage and the tribe are made
 * once and shared, so each test starts from a reset, adds its totems, and only then calls `open`.
 * From there the answers to requests reach the board through listeners, and the popups follow from
 * the board.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { scenes } from '#engine';
import { addTotem, gainTotemExperience, wear } from '../../../../sandbox/features/totems';
import type { Player as Tribe } from '../../../../sandbox/state';
import { enterWorld } from '../../../../test/enter-world';
import { openStage, type Player } from '../../../../test/play';
import { CommonData } from '../../../core/CommonData';
import { dymaicLoader } from '../../../core/common/dymaicLoader';
import { Scut } from '../../../core/net/Scut';
import type { TotemRecord } from '../../../core/records';
import { Canvas, Game } from '../../../core/scene';
import { rightBoardTotem } from './rightBoardTotem';
import { TotemBoard, TotemBoardPopups } from './rightBoardTotem.layout';

/**
 * The popups are siblings of the board, not children of it, because the board looks for them from
 * the root.
 */
const SCREEN = 'Canvas/loadNode/Screen';
const BOARD = `${SCREEN}/rightBoardTotem`;
const CHOICE = `${SCREEN}/totemPopups/totemChooseLayer`;
const STRENGTHENING = `${SCREEN}/totemPopups/totemLevelUpLayer`;

/** Kinds of totems for the first place: by quality, and a purple offering. */
const [GREY, GREEN, BLUE, PURPLE, OFFERING] = [90211, 90121, 90131, 90141, 99841];

let player: Player;
let tribe: Tribe;

// The scene must be open before the tribe can enter the world.
beforeAll(async () => {
  player = await openStage({
    'Totems.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas />
          <Game />
        </node>
      ),
    }),
    'Screen.prefab.tsx': async () => ({
      default: (
        <node name="Screen">
          <TotemBoard />
          <TotemBoardPopups />
        </node>
      ),
    }),
  });
  await player.opens('Totems');
  tribe = await enterWorld(player);
});

// The tribe outlives a test, so totems, the six places of each monster and the coins are set anew.
// The list of requests is emptied because `eaten` counts what is in it.
beforeEach(() => {
  tribe.totems = [];
  for (const pet of tribe.monsters.items) pet.TotenList = [0, 0, 0, 0, 0, 0];
  tribe.person.Coin = 100_000;
  player.world.requests.length = 0;
});

function add(...kinds: number[]): TotemRecord[] {
  return kinds.map((kind) => addTotem(player.world.state, tribe, kind));
}

/** Shows the board for the first monster. What the server answers comes to it as through the monster detail. */
async function open(): Promise<void> {
  // Opening the scene again gives each test a fresh board with closed popups.
  await player.opens('Totems');
  await player.during(dymaicLoader.instance.load('prefabs/Screen', scenes.running));
  const board = player.node(BOARD).need(rightBoardTotem);
  // Not each of these answers carries a monster. Where one does, it is handed on before the
  // totems, so that the list is laid out for the monster as it is now.
  for (const action of [2035, 2036, 2040, 2041] as const) {
    Scut.events.add(action, (reply) => {
      if ('PetItems' in reply && reply.PetItems[0]) board.initData(reply.PetItems[0], []);
      board.initTotemAllList(reply.ItemZhu);
    });
  }
  const { Data } = await player.during(Scut.ask({ ActionId: 2002 }));
  CommonData.setPlayerInfo({ ...Data.Player!, VipLv: 0, CE: 0 });
  // The board is inactive in the layout, so it gets its monster first and is then shown.
  board.initData(Data.Items[0]!, []);
  board.node.active = true;
  await player.wait(0.1);
}

/** The totems that a popup lists, in their order. */
function listed(popup: string) {
  // Rows and icons that aren't in use stay in the tree as inactive nodes, so both are filtered.
  // The result is flat: index 4 is the first icon of the second row.
  const rows = player.node(`${popup}/content/scrollView/view/content`).children;
  return rows.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
}

/**
 * The kinds above all belong to the first place, which is why it is the default.
 */
async function choose(place = 1): Promise<void> {
  await player.tap(`${BOARD}/totems/${place}`);
  await player.wait(0.3);
}

/** Opens the strengthening of what stands at a place of the list. */
async function strengthen(at: number): Promise<void> {
  // The board strengthens what is selected in the choice, so the way leads through that popup.
  await choose();
  await player.tap(listed(CHOICE)[at]!);
  await player.tap(`${CHOICE}/content/strengthen`);
  await player.wait(0.3);
}

const about = () => player.texts(player.node(`${CHOICE}/content/info`));
const seen = () => player.texts(player.node(STRENGTHENING));
const eaten = () => player.world.requests.filter(({ ActionId }) => ActionId === 2041);

test('a totem is compared with the worn one, replaces it, and is taken off', async () => {
  const pet = tribe.monsters.items[0]!;
  const [worn, better] = add(GREEN, BLUE, OFFERING);
  wear(pet, worn!);
  await open();
  await choose(3);
  await player.sees('当前位置没有图腾');
  await choose();
  // Place 3 was empty and gave only a message. Here the worn green totem is selected by itself,
  // and its attack is +80.
  expect(about()).toEqual(['Lv.1  烈焰之角', '攻击', '+80', '命中', '+2.4%']);

  // The worn one stays first in every order; the others turn round.
  await player.tap(listed(CHOICE)[1]!);
  // High qualities stand first, so the icon after the worn one is the purple offering. It is
  // refused before a request is sent, and the popup stays open.
  await player.tap('替换');
  await player.sees('祭品无法穿戴');
  // Without its tick the quality rises instead, and the blue totem moves to index 1.
  await player.tap(`${CHOICE}/content/orders/1/box`);
  await player.tap(listed(CHOICE)[1]!);
  // The lines now show the difference: +40 attack on top of the 80 of the worn one.
  expect(about()).toEqual(['Lv.1  烈焰之角', '攻击', '+40', '命中', '+1.2%', '暴击伤害', '+7.2%']);
  await player.tap('替换');
  await player.wait(0.5);
  expect([player.isShown(CHOICE), pet.TotenList[0]]).toEqual([false, better!.Id]);

  await choose();
  await player.tap('卸下');
  await player.wait(0.5);
  // The green totem was set free when the blue one replaced it, so after taking off the blue one
  // all three are free.
  expect(tribe.totems.map(({ MonsterId }) => MonsterId)).toEqual([0, 0, 0]);
  expect(player.texts(player.node(`${BOARD}/gains`))).toContain('+0');
});

test('totems eat others, and what is open shows what has become of them', async () => {
  add(GREEN, GREY, GREY, BLUE, GREY);
  await open();
  // No totem is worn, so blue stands at index 0 and the green one, which is to eat, at 1.
  await strengthen(1);
  await player.tap(`${STRENGTHENING}/content/ok`);
  await player.sees('请至少选择一个图腾');
  for (const food of listed(STRENGTHENING).slice(0, 3)) await player.tap(food);
  // The three foods bring 90 experience where the level takes 80, so level 2 is shown as the one
  // it would reach.
  expect(seen()).toEqual(expect.arrayContaining(['Lv.1', 'Lv.2', '90/80', '80', '96', '150']));

  // Another quality begins a new choice.
  await player.tap(`${STRENGTHENING}/content/newChooseTotem/button`);
  await player.wait(0.2);
  await player.tap('蓝色');
  await player.wait(0.2);
  expect(seen()).toEqual(expect.arrayContaining(['0/80', '0']));
  await player.tap(listed(STRENGTHENING)[0]!);
  // Blue ones are eaten without a question, and a second tap comes too early.
  player.world.delay = 1;
  // The delay keeps the first request unanswered while the second tap arrives.
  for (let tap = 0; tap < 2; tap += 1) await player.tap(`${STRENGTHENING}/content/ok`);
  player.world.delay = 0;
  // This is longer than the delay of 1, so the answer has come and the popups are filled again.
  await player.wait(1.5);
  expect(eaten()).toHaveLength(1);
  // The menu still says blue, and there is none left.
  expect([listed(STRENGTHENING).length, tribe.totems.length]).toEqual([0, 4]);
  expect(seen()).toEqual(expect.arrayContaining(['Lv.3', '10/240', '蓝色']));
  await player.tap(`${STRENGTHENING}/content/close`);
  // The choice behind was refilled as well. The board finds the selected totem again by its `Id`,
  // so the selection survives the answer.
  expect(about()[0]).toBe('Lv.3  烈焰之角');
});

test('all are selected that the totem has room for, and precious food is asked about first', async () => {
  const [eater] = add(GREEN, PURPLE, OFFERING, GREY);
  // Its levels have room for 9600 in all.
  gainTotemExperience(eater!, 7600);
  await open();
  // Purple and the offering share a quality and a level, so the lower `TotemId` goes first, and
  // the green eater follows at index 2.
  await strengthen(2);
  await player.tap('一键添加');
  // There is room for 9600 - 7600 = 2000 more experience. The message tells that not everything
  // fits, but what does fit stays selected.
  await player.sees('超过等级上限');
  expect(seen()).toEqual(expect.arrayContaining(['Lv.14', 'Lv.15', '1150/1120', '1250', '取消全选']));

  await player.tap(`${STRENGTHENING}/content/ok`);
  await player.sees('合成材料中有高级图腾，是否确认吞噬？');
  // Nothing may be sent until the question is confirmed.
  expect(eaten()).toEqual([]);
  await player.tap('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
  await player.wait(0.5);
  // Two of the four totems were eaten. The eater and the one that found no room are left.
  expect([eater!.Level, tribe.totems.length]).toEqual([15, 2]);
  // The same message is expected again below, and the old one would satisfy that check if it were
  // still on the screen.
  await player.until('the end of the last refusal', () => !player.texts().includes('超过等级上限'));
  await player.tap(listed(STRENGTHENING)[0]!);
  await player.sees('超过等级上限');
  await player.tap(`${STRENGTHENING}/content/close`);
  await player.tap(`${CHOICE}/content/strengthen`);
  // At the last level the board answers with a message and leaves the popup closed.
  await player.sees('图腾已强化到最高级');
  expect(player.isShown(STRENGTHENING)).toBe(false);
});
