/*
 * Builds one table of what players can get: items, totems, fragments of monsters, and monsters by
 * their stars. Each row begins with `plain`, which fills in empty defaults and works out the ways
 * to get the thing; the fields after it replace the defaults, so the spread has to come first. The
 * ways come from the fixed list, the tower's prizes, boss stages, eggs and the shelves of the
 * shops.
 */
import { monsterItem } from '../../src/core/tables/ids';
import { type ItemRow, ItemType, type ItemWay } from '../../src/core/tables/rows';
import { Shop } from '../../src/shops/records';
import { type Item, items, pictureOf } from '../items';
import { type Monster, monsters } from '../monsters';
import { type Assortment, shops } from '../shops';
import { hatches } from './egg-pools';
import { isOwnable, rarityOf } from './MonsterData';
import { jump, jumpToStage } from './SkipData';
import { chapters } from './stage-chapters';
import { prizeOf } from './TestTowerDetailData';
import { type Totem, totems } from './TotemData';
import { floors } from './tower-floors';
import { keyed, type Rows, range, type Words, type WriteText } from './write';

/** Where else than in shops players get an item, by its id. */
const ways: Record<number, readonly number[]> = {
  10001: [jump.missions, jump.signIn, jump.arena],
  10003: [jump.stages, jump.missions],
  10004: [jump.sunflower, jump.stages, jump.altar],
  10005: [jump.worldBoss],
  10006: [jump.missions, jump.signIn],
  10007: [jump.activities],
  10008: [jump.friends],
  10014: [jump.lumberYard, jump.radar],
  10015: [jump.quarry, jump.radar],
  10018: [jump.legion, jump.warMap],
  10020: [jump.arena],
  10023: [jump.tower, jump.adventure],
  10024: [jump.ticketShop, jump.signIn],
  10025: [jump.signIn, jump.activities],
  20101: [jump.stages, jump.missions],
  20102: [jump.stages, jump.adventure],
  20103: [jump.worldBoss],
  20401: [jump.missions],
  20402: [jump.activities],
  20403: [jump.activities],
  20411: [jump.missions],
  20413: [jump.activities],
  20502: [jump.activities],
  20503: [jump.activities],
  20504: [jump.activities],
  20505: [jump.activities],
  21001: [jump.tower],
  21002: [jump.tower],
  21003: [jump.tower],
  21004: [jump.tower],
  21005: [jump.tower],
  21006: [jump.tower],
  21010: [jump.tower],
  99611: [jump.missions],
  99731: [jump.missions],
  511101: [jump.missions],
  900001: [jump.adventure],
  900002: [jump.adventure],
  900003: [jump.adventure],
  900004: [jump.adventure],
  900005: [jump.adventure],
};

/**
 * Ids of the prizes of all floors, by which `totemRow` knows the totems that the tower gives.
 */
const towerPrizes = new Set(floors.map((floor) => prizeOf(floor).Item));

/** By the shops' numbers. The stranger waits on adventures. */
const shopWays: Record<number, number> = {
  [Shop.mall]: jump.diamondShop,
  2: jump.goodsShop,
  3: jump.friendShop,
  [Shop.alliance]: jump.legionShop,
  5: jump.bladeShop,
  [Shop.mystery]: jump.adventure,
};

/** The shops that can have an item on their shelves. */
function shopsWith(item: number): number[] {
  // A shop without an assortment, or without one of its two lists, counts as selling nothing.
  const sells = (shop: Assortment | undefined) =>
    [...(shop?.staples ?? []), ...(shop?.others ?? [])].some(({ Id }) => Id === item);
  return Object.entries(shopWays).flatMap(([shop, way]) => (sells(shops[Number(shop)]) ? way : []));
}

/**
 * Items with ids up to 1100 get no row. Each monster that can be owned adds one fragment and seven
 * rows of its own, for 0 to 6 stars. All share one table, so their ids must differ.
 */
export function PropsItemsData(text: WriteText): Rows<'PropsItemsData'> {
  const owned = [...monsters.values()].filter(isOwnable);
  return keyed('Id', [
    ...[...items.values()].filter(({ id }) => id > 1100).map((item) => itemRow(text, item)),
    ...totems.map((totem) => totemRow(text, totem)),
    ...owned.map((monster) => fragmentRow(text, monster)),
    ...owned.flatMap((monster) => range(0, 6).map((stars) => monsterRow(text, monster, stars))),
  ]);
}

export function itemRow(text: WriteText, item: Item): ItemRow {
  // Missing values become 0: [5] gives 5, 0, 0.
  const [value1 = 0, value2 = 0, value3 = 0] = item.values ?? [];
  return {
    ...plain(text, item.id, item.type, ways[item.id]),
    NameId: text(...item.name),
    DesId: text(...aboutOf(item)),
    SId: item.corner ? text(...item.corner) : text(''),
    duce: item.about[0],
    pic: pictureOf(item),
    value1,
    value2,
    value3,
    value5: item.quality,
    iscanuse: item.usable ? 1 : 0,
    content: item.holds ? JSON.stringify(item.holds) : '',
  };
}

/** Packs tell what is in them. */
function aboutOf({ id, about, holds }: Item): Words {
  if (!holds || id <= 1100) return about;
  // Every `Id` in a pack must be in `items`, as one that is missing has no name and throws. The
  // map's keys are numbers, hence the `Number`.
  const list = (language: 0 | 1 | 2, comma: string) =>
    holds.map(({ Id, Count }) => `${items.get(Number(Id))!.name[language]} ×${Count}`).join(comma);
  return [`打开后获得${list(0, '、')}。`, `打開後獲得${list(1, '、')}。`, `Holds ${list(2, ', ')}.`];
}

/**
 * Sets from 90 on are material for strengthening and are described so; the lower ones are worn. A
 * prize of the tower shows the tower in place of what `ways` has for it. Quality 5 becomes 3 in
 * `value5`, and qualities up to 2 become 0.
 */
function totemRow(text: WriteText, { id, set, quality, name }: Totem): ItemRow {
  const about =
    set < 90
      ? text(
          '佩戴在怪兽身上，集齐同套图腾有额外加成。',
          '佩戴在怪獸身上，集齊同套圖騰有額外加成。',
          'Worn by a monster. A whole set gives a bonus.',
        )
      : text('强化图腾的优质材料。', '強化圖騰的優質材料。', 'Fine food for strengthening a totem.');
  return {
    ...plain(text, id, ItemType.totem, towerPrizes.has(id) ? [jump.tower] : ways[id]),
    NameId: text(...name),
    DesId: about,
    pic: `wztotem/tut${id}`,
    value5: Math.max(quality - 2, 0),
  };
}

function fragmentRow(text: WriteText, monster: Monster): ItemRow {
  const { id, name } = monster;
  // Bosses stand at every third stage: the first of a chapter at 3, the second at 6. A monster
  // that is the boss of several stages gets a jump to each.
  const stages = chapters.flatMap(({ bosses }, chapter) =>
    bosses.flatMap((boss, at) => (boss === id ? [jumpToStage(chapter + 1, 3 * at + 3)] : [])),
  );
  // Shops that sell the whole monster count as a way to its fragment too; `plain` adds those that
  // sell the fragment.
  return {
    // The card of the monster shows these ways, too.
    ...plain(text, 800000 + id, ItemType.fragment, [
      ...stages,
      ...eggsOf(monster),
      ...shopsWith(monsterItem(id, 0)),
    ]),
    NameId: text(`${name[0]}碎片`, `${name[1]}碎片`, `${name[2]} fragment`),
    DesId: text(
      `集齐碎片，就能合成${name[0]}。`,
      `集齊碎片，就能合成${name[1]}。`,
      `Collect enough of these to get ${name[2]}.`,
    ),
    SId: text('碎片', '碎片', 'Fragment'),
    pic: `head/monster_head${id}`,
    value5: rarityOf(id),
  };
}

/** A monster as a reward. */
function monsterRow(text: WriteText, monster: Monster, stars: number): ItemRow {
  // The stars go into the id alone; name, picture and rarity are the same for all of them.
  const { id, name } = monster;
  return {
    ...plain(text, monsterItem(id, stars), ItemType.monster, eggsOf(monster)),
    NameId: text(...name),
    DesId: text(
      '一只愿意加入部落的怪兽。',
      '一隻願意加入部落的怪獸。',
      'A monster that wants to join your tribe.',
    ),
    pic: `head/monster_head${id}`,
    value5: rarityOf(id),
  };
}

/**
 * Empty if no egg holds the monster, so that callers can spread it.
 */
function eggsOf(monster: Monster): number[] {
  return hatches(monster) ? [jump.draw] : [];
}

/** An item without words and values, which players get in these ways and in the shops that sell it. */
function plain(text: WriteText, Id: number, type: number, others: readonly number[] = []): ItemRow {
  // The given ways come first, then the shops. The Set keeps a place from showing twice, as
  // adventures would for an item that is found there and also sold by the stranger.
  const where = [...new Set([...others, ...shopsWith(Id)])];
  // The list is written both as it is and through `text`. Without any way, `way` is '[]' and
  // `getWayId` 0.
  const way = JSON.stringify(where.map((getway): ItemWay => ({ getway })));
  return {
    Id,
    type,
    NameId: text(''),
    DesId: text(''),
    SId: text(''),
    duce: '',
    pic: '',
    value1: 0,
    value2: 0,
    value3: 0,
    value5: 0,
    getWayId: where.length ? text(way) : 0,
    way,
    iscanuse: 0,
    content: '',
  };
}
