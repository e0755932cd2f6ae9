import { beforeEach, expect, test } from 'vitest';
import { addTotem, gainTotemExperience } from '../../../sandbox/features/totems';
import { triesLeft } from '../../../sandbox/features/towers';
import type { Player as Owner } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import { Building } from '../../home/town/records';

const BAG = 'Canvas/BagScene';
const USE = `${BAG}/right/node1/use`;

const [HOURGLASS, PACK, BOOK, PART, TICKET, OTHER_TICKET] = [20401, 20501, 20101, 800008, 50124, 50125];

let player: Player;
let owner: Owner;

beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
});

async function enter(): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('BagScene'));
  await player.wait(0.3);
}

/** A bag with nothing but this, all of it seen. */
function holds(items: Record<number, number>, unseen: number[] = []): void {
  owner.totems = [];
  owner.bag = {
    items: Object.entries(items).map(([Id, Count]) => ({ Id: Number(Id), Count })),
    unseen,
    unseenTotems: [],
  };
}

const bag = async () => player.component<import('./BagScene').BagScene>(BAG, 'BagScene');
const cells = () =>
  player
    .node(`${BAG}/list/scrollView/view/content`)
    .children.flatMap((row) => (row.active ? row.children.filter(({ active }) => active) : []));
const shown = () =>
  cells().map((place) => place.need<import('./bagItem').bagItem>('bagItem').cell!.getData().Id);
const dots = () => player.node(`${BAG}/leftRect`).children.map((tab) => tab.at('new').active);
const title = () => player.texts(player.node(`${BAG}/right/name`))[0];
const sent = (action: number) =>
  player.world.requests.findLast(({ ActionId }) => ActionId === action)?.fields;

test('a new player finds a part in his bag, and a building stands when he comes home', async () => {
  await player.wait(1);
  await player.tap('背包');
  await player.arrivesIn('BagScene');
  await player.wait(0.3);
  expect(shown()[0]).toBe(PART);
  const cell = (await bag()).getItemNodeById(PART);
  expect(cell?.getData()).toMatchObject({ Id: PART, bagSelect: true });

  await player.tap(USE);
  await player.wait(0.5);
  expect((await bag()).getItemNodeById(PART)).toBeNull();
  expect(owner.town.buildings.find(({ Id }) => Id === Building.camp)?.Level).toBe(1);
  // The next thing has taken its place.
  expect(title()).toBe('建造沙漏（5分钟）');

  await player.tap(`${BAG}/OVER`);
  await player.arrivesIn('Home_tribal_scene');
});

test('parts come first, then what is new, then tools, materials and totems', async () => {
  holds({ [BOOK]: 2, [PACK]: 1, [HOURGLASS]: 3, 800003: 1, 21001: 1 }, [21001]);
  const strong = addTotem(player.world.state, owner, 90131);
  gainTotemExperience(strong, 500);
  addTotem(player.world.state, owner, 90211);
  owner.totems.reverse();
  owner.bag.unseenTotems = [];
  await enter();
  expect(shown()).toEqual([800003, 21001, HOURGLASS, PACK, BOOK, 90131, 90211]);
});

test('what the player has looked at is not new any more, nor what he leaves behind', async () => {
  holds({ [TICKET]: 1, [HOURGLASS]: 1, 20402: 1, [BOOK]: 1 }, [TICKET, HOURGLASS, 20402, BOOK]);
  await enter();
  expect(dots()).toEqual([true, true, true, false, false]);

  await player.tap('材料');
  await player.wait(0.2);
  // He sees the first one at once, and it was the only one.
  expect(dots()).toEqual([true, true, false, false, false]);
  await player.tap('道具');
  await player.tap('资源');
  await player.wait(0.2);
  expect(dots()).toEqual([false, false, false, false, false]);

  await player.tap('道具');
  await player.tap(cells()[2]!);
  await player.tap(USE);
  const { Tab, ItemList } = sent(2236)!;
  expect(JSON.parse(Tab!)).toEqual(['0', '1', '2', '3']);
  // Of the tools the tab tells it all.
  expect(JSON.parse(ItemList!).map(({ List }: { List: string[] }) => List)).toEqual([
    [],
    [`${BOOK}`],
    [],
    [],
  ]);

  await player.wait(0.5);
  await player.tap(`${BAG}/OVER`);
  await player.arrivesIn('Home_tribal_scene');
  expect(sent(2169)).toMatchObject({ Tab: '[0]' });
  expect(owner.bag.unseen).toEqual([]);
});

test('a double tap uses up one ticket, not the one that takes its place too', async () => {
  holds({ [TICKET]: 1, [OTHER_TICKET]: 1 });
  owner.person.Level = 50;
  for (const building of owner.town.buildings) building.Level ||= 1;
  await enter();
  await player.tap(USE);
  await player.wait(0.15);
  await player.tap(USE);
  await player.wait(0.5);
  expect(shown()).toEqual([OTHER_TICKET]);
  await player.tap(USE);
  await player.wait(0.5);
  expect(shown()).toEqual([]);
});

test('packs are opened one by one or several at a time, and stay selected until the last', async () => {
  holds({ [HOURGLASS]: 1, [PACK]: 7, [BOOK]: 1 }, [PACK]);
  await enter();
  expect(title()).toBe('新手礼包');
  await player.tap('批量使用');
  const box = 'Canvas/loadNodeT/itemMultiUse';
  await player.sees('7/7');
  await player.tap(`${box}/box/amount/add`);
  await player.tap(`${box}/box/amount/minus`);
  await player.sees('6/7');
  await player.tap(`${box}/box/close`);
  expect(sent(2236)).toBeUndefined();

  await player.tap('批量使用');
  await player.sees('7/7');
  await player.tap(`${box}/box/amount/minus`);
  await player.tap(`${box}/box/use`);
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(sent(2236)).toMatchObject({ Id: `${PACK}`, Count: '6' });
  expect(owner.bag.items.find(({ Id }) => Id === PACK)?.Count).toBe(1);
  expect(title()).toBe('新手礼包');
  expect(player.isShown(USE)).toBe(true);
});

test('whoever goes home before the answer sees there what was in a pack', async () => {
  holds({ [PACK]: 1 });
  await enter();
  player.world.delay = 1;
  await player.tap(USE);
  player.world.delay = 0;
  await player.tap(`${BAG}/OVER`);
  await player.arrivesIn('Home_tribal_scene');
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('a ticket gives one more try, and a refusal changes nothing', async () => {
  holds({ [TICKET]: 1 });
  owner.person.Level = 50;
  for (const building of owner.town.buildings) building.Level ||= 1;
  await enter();
  player.world.refuse(2236, '今日使用次数已满');
  await player.tap(USE);
  await player.sees('今日使用次数已满');
  await player.wait(0.5);
  expect(shown()).toEqual([TICKET]);

  const tries = triesLeft(owner, 3);
  // However often the player taps, the last one is used once.
  player.world.delay = 0.3;
  for (let tap = 0; tap < 4; tap += 1) {
    await player.tap(USE);
    await player.wait(0.1);
  }
  await player.sees('天空之城挑战次数+1');
  await player.wait(1);
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2236)).toHaveLength(2);
  expect(triesLeft(owner, 3)).toBe(tries + 1);
  expect(shown()).toEqual([]);
  expect(player.isShown(`${BAG}/right`)).toBe(false);
});

test('after a refusal the bag shows what is left, and the list stays where the player looks', async () => {
  holds({ [PACK]: 1, [TICKET]: 1, [BOOK]: 1, 21001: 1 }, [BOOK, 21001]);
  for (let count = 0; count < 60; count += 1) addTotem(player.world.state, owner, 90211);
  owner.bag.unseenTotems = [];
  await enter();
  await player.tap('材料');
  await player.tap('全部');
  await player.wait(0.5);
  expect([title(), dots()]).toEqual(['新手礼包', [false, false, false, false, false]]);
  await player.drag(`${BAG}/list/scrollView`, 0, 300);
  await player.wait(3);
  const { offset } = (await bag()).scrollView;
  expect(offset.y).toBeGreaterThan(100);

  // Opened on another device.
  owner.bag.items = owner.bag.items.filter(({ Id }) => Id !== PACK);
  owner.person.Money += 5;
  await player.tap(USE);
  await player.sees('道具不足');
  await player.wait(0.5);
  expect([title(), dots()]).toEqual(['天空之城挑战券', [false, false, false, false, false]]);
  expect((await bag()).scrollView.offset).toEqual(offset);
  expect(player.texts()).toEqual(expect.arrayContaining(['道具不足', String(owner.person.Money)]));
});

test('totems are seen by level, quality, place and set, and grow stronger', async () => {
  holds({ [BOOK]: 1 });
  // Sets 1 to 3, qualities 5 to 1, places 1 to 3; and food.
  const [fire] = [90151, 90232, 90313, 99611, 99611].map((kind, index) => {
    const totem = addTotem(player.world.state, owner, kind);
    gainTotemExperience(totem, 300 * index);
    return totem;
  });
  const { MissionCommon } = await import('../../core/MissionCommon');
  const { tables } = await import('../../core/tables/tables');
  MissionCommon._skipcfgData = Object.values(tables.SkipData).find((row) => row?.jmId === 5)!;
  await enter();
  expect(MissionCommon._skipcfgData).toBeNull();
  await player.sees('图腾数量:5');

  const choose = async (view: string, choice?: string) => {
    await player.tap(`${BAG}/totems/chooseNode/button`);
    await player.wait(0.2);
    await player.tap(view);
    await player.wait(0.2);
    if (choice) await player.tap(choice);
    await player.wait(0.5);
  };
  const top = () => player.node(`${BAG}/list/scrollView`).worldBox;
  const { height } = top();
  await choose('类型');
  expect(shown()).toEqual([90151, 90232, 90313, 99611, 99611]);
  await choose('品质', '蓝色');
  expect(shown()).toEqual([90232]);
  expect(top().height).toBe(height - 30);
  await choose('位置', '1');
  expect(shown()).toEqual(expect.arrayContaining([90151, 99611]));
  expect(shown()).not.toContain(90232);
  await choose('等级');
  expect(top().height).toBe(height);

  await player.tap(cells().find((_, index) => shown()[index] === fire!.TotemId)!);
  await player.tap('详情');
  await player.sees('2件套');
  await player.tap(`${BAG}/totemContentBox/box/close`);

  await player.tap('强化');
  await player.wait(0.5);
  const popup = 'Canvas/loadNode/totemLevelUp/content';
  await player.tap(`${popup}/btnLayout/oneLevel`);
  await player.tap(`${popup}/btnLayout/okBtn`);
  await player.wait(0.5);
  expect(fire!.Level).toBeGreaterThan(1);
  expect(player.texts(player.node(`${popup}/info`))).toContain(`LV.${fire!.Level}`);
  expect(title()).toBe('烈焰之角');

  // Closed before the reply has come it stays closed.
  player.world.delay = 0.5;
  await player.tap(`${popup}/btnLayout/oneLevel`);
  await player.tap(`${popup}/btnLayout/okBtn`);
  await player.tap(`${popup}/closeBtn`);
  await player.wait(1);
  expect(player.isShown(popup)).toBe(false);
});
