import { monsterItem } from '../../src/core/tables/ids';
import { type ItemRow, ItemType, type ItemWay } from '../../src/core/tables/rows';
import { type Item, items, pictureOf } from '../items';
import { type Monster, monsters } from '../monsters';
import { isOwnable, rarityOf } from './MonsterData';
import { jump, jumpToStage } from './SkipData';
import { chapters } from './stage-chapters';
import { type Totem, totems } from './TotemData';
import { keyed, type Rows, range, type Words, type WriteText } from './write';

/** Where to get an item, by its id. What is not listed here is sold in the shops or found in packs. */
const ways: Record<number, readonly number[]> = {
  10001: [jump.missions, jump.ticketShop],
  10002: [jump.missions, jump.signIn],
  10003: [jump.stages, jump.missions],
  10004: [jump.sunflower, jump.stages, jump.altar],
  10006: [jump.missions, jump.diamondShop],
  10007: [jump.signIn, jump.diamondShop],
  10008: [jump.friends],
  10014: [jump.lumberYard, jump.radar],
  10015: [jump.quarry, jump.radar],
  10016: [jump.missions],
  10018: [jump.legion, jump.warMap],
  10020: [jump.arena],
  10023: [jump.tower, jump.adventure],
  10024: [jump.ticketShop],
  10025: [jump.activities, jump.diamondShop],
  20101: [jump.stages, jump.goodsShop],
  20102: [jump.stages, jump.adventure],
  20103: [jump.worldBoss, jump.bladeShop],
};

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
  const [value1 = 0, value2 = 0, value3 = 0] = item.values ?? [];
  const where = ways[item.id] ?? (item.type === ItemType.currency ? [] : [jump.goodsShop, jump.activities]);
  return {
    ...plain(text, item.id, item.type, where),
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
  const list = (language: 0 | 1 | 2, comma: string) =>
    holds.map(({ Id, Count }) => `${items.get(Number(Id))!.name[language]} ×${Count}`).join(comma);
  return [`打开后获得${list(0, '、')}。`, `打開後獲得${list(1, '、')}。`, `Holds ${list(2, ', ')}.`];
}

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
    ...plain(text, id, ItemType.totem, [jump.tower, jump.legionShop]),
    NameId: text(...name),
    DesId: about,
    pic: `wztotem/tut${id}`,
    value5: Math.max(quality - 2, 0),
  };
}

function fragmentRow(text: WriteText, { id, name }: Monster): ItemRow {
  const stages = chapters.flatMap(({ bosses }, chapter) =>
    bosses.flatMap((boss, at) => (boss === id ? [jumpToStage(chapter + 1, 3 * at + 3)] : [])),
  );
  return {
    ...plain(text, 800000 + id, ItemType.fragment, [...stages, jump.draw, jump.friendShop]),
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
function monsterRow(text: WriteText, { id, name }: Monster, stars: number): ItemRow {
  return {
    ...plain(text, monsterItem(id, stars), ItemType.monster, [jump.draw]),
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

/** An item without words and values. */
function plain(text: WriteText, Id: number, type: number, where: readonly number[]): ItemRow {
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
