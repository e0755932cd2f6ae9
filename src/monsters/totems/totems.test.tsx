import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { clock, Sprite } from '#engine';
import { addTotem, gainTotemExperience } from '../../../sandbox/features/totems';
import type { Player as Tribe } from '../../../sandbox/state';
import { enterWorld } from '../../../test/enter-world';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';
import type { TotemRecord } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { newMonsterTotem } from './newMonsterTotem';
import { TotemsTab } from './newMonsterTotem.layout';
import { totemLevelUp } from './totemLevelUp';

const TAB = 'Canvas/monsterTotem';
const CHOICE = 'Canvas/loadNode/totemChoose';
const STRENGTHENING = 'Canvas/loadNode/totemLevelUp';

/** Kinds of totems for the first place: grey, green, blue, and an offering. */
const [GREY, GREEN, BLUE, OFFERING] = [90211, 90121, 90131, 99951];

let player: Player;
let tribe: Tribe;

beforeAll(async () => {
  player = await openStage({
    'Totems.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <TotemsTab />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  await player.opens('Totems');
  tribe = await enterWorld(player);
});

beforeEach(async () => {
  tribe.totems = [];
  for (const pet of tribe.monsters.items) pet.TotenList = [0, 0, 0, 0, 0, 0];
  tribe.person.Coin = 10_000;
  player.world.requests.length = 0;
});

function add(...kinds: number[]): TotemRecord[] {
  return kinds.map((kind) => addTotem(player.world.state, tribe, kind));
}

/** Shows the tab for the first monster. Its replies come back to it as the monsters' scene brings them. */
async function open(): Promise<void> {
  await player.opens('Totems');
  const tab = player.node(TAB).need(newMonsterTotem);
  for (const action of [2035, 2036, 2040, 2041] as const) {
    Scut.events.add(action, (reply) => {
      if ('PetItems' in reply && reply.PetItems[0]) tab.initData({ info: reply.PetItems[0] });
      tab.initTotemAllList(reply.ItemZhu);
      if (action !== 2036) tab.updateLayers();
    });
  }
  const { Data } = await player.during(Scut.ask({ ActionId: 2002 }));
  CommonData.setPlayerInfo({ ...Data.Player!, VipLv: 0, CE: 0 });
  tab.node.active = true;
  tab.initData({ info: Data.Items[0]! });
  await player.wait(0.1);
}

const slot = (place: number) => `${TAB}/tutengdiwen/${place}`;
const eaten = () => player.world.requests.filter(({ ActionId }) => ActionId === 2041);

/** The cells of the list of a popup. */
function cells(popup: string) {
  const rows = player.node(`${popup}/content/sv/view/content`).children;
  return rows.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
}

/** Opens a place of the monster, and there the strengthening of what it wears or could wear. */
async function strengthen(place = 1): Promise<void> {
  await player.tap(slot(place));
  await player.wait(0.3);
  await player.tap(player.node(`${CHOICE}/content`).children[10]!);
  await player.wait(0.3);
}

test('a totem is put on, compared, replaced and taken off', async () => {
  const [worn, better] = add(GREEN, BLUE, 90122, OFFERING);
  await open();
  await player.tap(slot(3));
  await player.sees('当前位置没有图腾');
  await player.tap(slot(1));
  await player.wait(0.3);
  // The offering comes first, as the most precious.
  await player.tap('佩戴');
  await player.sees('祭品无法穿戴');
  await player.tap(cells(CHOICE)[2]!);
  await player.tap('佩戴');
  await player.wait(0.5);
  expect(player.isShown(CHOICE)).toBe(false);
  expect(tribe.monsters.items[0]!.TotenList).toEqual([worn!.Id, 0, 0, 0, 0, 0]);

  const about = () => player.texts(player.node(`${CHOICE}/content/info`));
  await player.tap(slot(1));
  await player.wait(0.3);
  const [, , ...own] = about();
  expect(own).toEqual(['攻击', '+80', '命中', '+2.4']);
  // A second tap goes back to the worn one.
  for (let tap = 0; tap < 3; tap += 1) await player.tap(cells(CHOICE)[1]!);
  const [, , ...gain] = about();
  expect(gain).toEqual(['攻击', '+40', '命中', '+1.2', '暴击伤害', '+7.2']);
  await player.tap('替换');
  await player.wait(0.5);
  expect(tribe.monsters.items[0]!.TotenList[0]).toBe(better!.Id);

  await player.tap(slot(1));
  await player.wait(0.3);
  await player.tap('卸下');
  await player.wait(0.5);
  expect(tribe.totems.map(({ MonsterId }) => MonsterId)).toEqual([0, 0, 0, 0]);
});

test('the ring shows what is worn, what it adds, and the bonuses of whole sets', async () => {
  const pet = tribe.monsters.items[0]!;
  const worn = add(90131, 90132, 90133, 90134, 90235, 90236);
  pet.TotenList = worn.map(({ Id }) => Id);
  for (const totem of worn) totem.MonsterId = pet.Id;
  await open();
  const tab = player.node(TAB);
  const bonuses = [0, 1, 2].map((index) => tab.at(`bonuses/${index}/icon`, Sprite).picture !== null);
  expect(bonuses).toEqual([true, true, true]);
  await player.hold(`${TAB}/bonuses/1`, () => player.sees('烈焰 4件套属性'));
  expect(player.isShown(`${TAB}/detailDialog`)).toBe(false);

  const list = tab.at('gains/view/list/lines');
  const top = () => list.toWorld().y;
  const closed = top();
  await player.tap(`${TAB}/gains/arrow`);
  await player.wait(0.2);
  expect(top()).toBeGreaterThan(closed);
  await player.tap('一键卸下');
  await player.wait(0.2);
  // Nothing is left but what is always listed, and no arrow to close it with.
  expect([top(), player.isShown(`${TAB}/gains/arrow`)]).toEqual([closed, false]);
  expect(player.texts(list)).toHaveLength(10);
});

test('totems eat others: the next level, what it takes and what it brings are seen before', async () => {
  add(GREEN, GREY, GREY, BLUE, GREY, GREY);
  await open();
  await player.tap(slot(1));
  await player.wait(0.3);
  await player.tap(cells(CHOICE)[1]!);
  await player.tap(player.node(`${CHOICE}/content`).children[10]!);
  await player.wait(0.3);
  const popup = player.node(STRENGTHENING).need(totemLevelUp);
  const seen = () => player.texts(popup.node);
  expect(seen()).toEqual(expect.arrayContaining(['LV.1', '0/80', '80']));
  expect(seen()).not.toContain('强化');

  // 30 each: the third one is enough.
  await player.tap('提升一级');
  expect(seen()).toEqual(expect.arrayContaining(['2', '90/80', '96.00', '150']));
  await player.tap('全部选择');
  expect(seen()).toEqual(expect.arrayContaining(['370/80', '600', '取消全选']));

  // What the list does not show does not count.
  await player.tap(`${STRENGTHENING}/content/qualities/button`);
  await player.wait(0.2);
  await player.tap('灰色');
  expect(seen()).toEqual(expect.arrayContaining(['120/80', '200']));
  await player.tapAt(5, 5);
  await player.wait(0.2);
  // What he has marked stays so where the server tells anew of the totems, as after a refusal.
  await player.during(Scut.send({ ActionId: 2040 }));
  expect(seen()).toEqual(expect.arrayContaining(['120/80', '200']));
  await player.tap(`${STRENGTHENING}/content/btnLayout/okBtn`);
  await player.wait(0.2);
  expect(seen()).toEqual(expect.arrayContaining(['LV.2', '40/160']));
  expect([popup.allList.length, tribe.totems.length, tribe.person.Coin]).toEqual([1, 2, 9800]);
  // Nor is it left marked for the next meal.
  await player.tap(`${STRENGTHENING}/content/qualities/button`);
  await player.wait(0.2);
  await player.tap('全部');
  await player.wait(0.2);
  expect(seen()).toEqual(expect.arrayContaining(['LV.2', '40/160', '全部选择']));
});

test('what cannot be strengthened is said, and precious food is asked about first', async () => {
  const [worn] = add(GREEN, BLUE);
  tribe.monsters.items[0]!.TotenList[0] = worn!.Id;
  worn!.MonsterId = tribe.monsters.items[0]!.Id;
  tribe.person.Coin = 399;
  await open();
  await strengthen();
  const confirm = `${STRENGTHENING}/content/btnLayout/okBtn`;
  await player.tap(cells(STRENGTHENING)[0]!);
  await player.tap(confirm);
  await player.sees('阳光不足');

  CommonData.getPlayerInfo()!.Coin = 400;
  tribe.person.Coin = 400;
  await player.tap(confirm);
  await player.sees('合成材料中有高级图腾，是否确认吞噬？');
  expect(eaten()).toEqual([]);
  await player.tap('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
  await player.wait(0.5);
  expect(eaten()).toHaveLength(1);

  gainTotemExperience(worn!, 1e6);
  await open();
  await strengthen();
  await player.sees('图腾已强化到最高级');
  expect(player.isShown(STRENGTHENING)).toBe(false);
});

test('whoever closes the choice before the strengthening has come stays where he is', async () => {
  add(GREEN);
  await open();
  await player.tap(slot(1));
  await player.wait(0.3);
  const { instance } = dymaicLoader;
  const load = instance.load.bind(instance);
  vi.spyOn(instance, 'load').mockImplementationOnce(async (...panel) => {
    await clock.wait(1);
    return load(...panel);
  });
  await player.tap('强化');
  await player.tap(`${CHOICE}/content/close`);
  await player.wait(2);
  expect(player.isShown(STRENGTHENING)).toBe(false);
});

test('no more than 201 totems are eaten at once', async () => {
  add(GREEN, ...Array.from({ length: 250 }, () => GREY));
  tribe.person.Coin = 20_000;
  await open();
  await strengthen();
  for (let tap = 0; tap < 2; tap += 1) await player.tap('全部选择');
  await player.tap(`${STRENGTHENING}/content/btnLayout/okBtn`);
  await player.wait(0.3);
  expect(tribe.totems).toHaveLength(50);
});
