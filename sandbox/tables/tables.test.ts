/*
 * Checks the finished tables against each other, chiefly by following the numbers in one table to
 * the rows, texts or pictures they stand for. Rows come from rowsOf, and fields that hold JSON are
 * parsed on the way. Items, monsters and texts are loaded once and shared by the tests, which only
 * read them. Failures either carry a message that names the row, or are gathered in a list that
 * must be empty, so that one run shows them all.
 */
import { expect, test } from 'vitest';
import { Activity } from '../../src/activities/records';
import type { ChestGoods } from '../../src/adventure/stages/records';
import type { FloorPrize } from '../../src/adventure/tower/records';
import {
  type BuffConfig,
  type ChallengeTask,
  type CopyEnemy,
  type GoodsText,
  ItemType,
  type ItemWay,
  type TableName,
  type Tables,
  type TileRow,
} from '../../src/core/tables/rows';
import { Shop } from '../../src/shops/records';
import type { HelpSection } from '../../src/ui/information/helpItem';
import { bargains, smallPacks } from '../packs';
import { pictures } from '../resources/pictures';
import { shops } from '../shops';
import { activityOf } from './activities';
import { boards, portals } from './CopyGridData';
import { rowsOf, tables } from './index';
import { jump } from './SkipData';

const items = rowsOf('PropsItemsData');
/**
 * Joined because a monster named by a row may stand in either table. For an id in both, the second
 * one counts.
 */
const monsters = { ...rowsOf('MonsterData'), ...rowsOf('MonsterDataForCopy') };
const texts = rowsOf('globalData');

/**
 * The type is the caller's claim about the text and is not checked at run time.
 */
function read<Value>(text: string): Value {
  return JSON.parse(text);
}

test('each table is a part of their file', () => {
  for (const [path, entry] of Object.entries(tables.index())) {
    if (entry.kind !== 'json') throw new Error(`${path} is no table`);
    // A file can hold several tables, and part names the one meant. A missing file or part ends up
    // as no rows or a parse error, and fails either way.
    const all = read<Record<string, object>>(String(tables.file(entry.file)?.body));
    expect(Object.keys(all[entry.part ?? ''] ?? {}).length, path).toBeGreaterThan(0);
  }
  // The bare name of a table is not the name of a file, so asking for it has to give null.
  expect(tables.file('MonsterData')).toBeNull();
});

test('every text of a row is there in three languages', () => {
  // Fields are chosen by name: any that ends in NameId or DesId, and a few exact ones. A text
  // field named otherwise, such as ansId1, has to be added here to be looked up.
  const textFields = /^(\w*NameId|\w*DesId|nameid|desid|makeid|SId|TitleId|dialog)$/;
  const names = Object.keys(tables.index()).map((path) => path.slice('jsonconfig/'.length) as TableName);
  const missing = names.flatMap((name) =>
    Object.entries(rowsOf(name)).flatMap(([id, row]) =>
      Object.entries(row)
        .filter(([field, text]) => textFields.test(field) && !texts[Number(text)])
        .map(([field]) => `${name} ${id} ${field}`),
    ),
  );
  expect(missing).toEqual([]);

  for (const { chinese, ft, english } of Object.values(texts)) {
    // With Chinese words, both other languages must be filled; without them, they must not both
    // be.
    expect(Boolean(ft) && Boolean(english), chinese).toBe(Boolean(chinese));
    // Chinese characters in an English text mean that it was left untranslated.
    expect(english, chinese).not.toMatch(/\p{Script=Han}/u);
    // Sorted because word order differs between languages, and {1} may come before {0}. Texts
    // without places give undefined on both sides, which is equal.
    const places = (text: string) => text.match(/\{\d\}/g)?.sort();
    expect(places(ft), chinese).toEqual(places(chinese));
    expect(places(english), chinese).toEqual(places(chinese));
  }
});

test('rows name only items, monsters, skills and jumps that exist', () => {
  const jumps = rowsOf('SkipData');
  const skills = rowsOf('monsterNewSkillData');
  const item = (id: number, where: string) => expect(items[id], `item ${id} of ${where}`).toBeDefined();

  for (const { Id, way, getWayId, content } of Object.values(items)) {
    const ways = read<ItemWay[]>(way);
    for (const { getway } of ways) expect(jumps[getway], `way ${getway} of item ${Id}`).toBeDefined();
    // The ways stand twice, in the item itself and as JSON in the text of getWayId, and the two
    // must agree. An item without that text must have no ways.
    expect(getWayId ? read<ItemWay[]>(texts[getWayId]!.english) : [], `item ${Id}`).toEqual(ways);
    for (const held of content ? read<GoodsText[]>(content) : []) item(held.Id, `pack ${Id}`);
  }
  for (const { Id, skill1id, skill2id, skill3id, EvolIds } of Object.values(monsters)) {
    for (const skill of [skill1id, skill2id, skill3id].filter(Boolean)) {
      for (let level = 0; level <= 5; level++) {
        // Battle rows are keyed by ten times the skill plus the level, so each skill needs six of
        // them, level 0 included.
        expect(skills[10 * skill + level], `skill ${skill} of monster ${Id}`).toBeDefined();
      }
    }
    for (const next of EvolIds ? read<number[]>(EvolIds) : []) expect(monsters[next]).toBeDefined();
  }
  for (const { Id, wp, zrId } of Object.values(rowsOf('newStageCopyDetailData'))) {
    for (const { Item } of read<{ Item: number }[]>(wp)) item(Item, `stage ${Id}`);
    // A stage finds its enemies through zrId. If the team is missing, the destructuring throws and
    // the test fails.
    const { m1, m2, m3, m4, m5 } = rowsOf('newStageCopyZrData')[zrId]!;
    // Places that nobody fills are empty strings, which JSON.parse would refuse.
    for (const place of [m1, m2, m3, m4, m5].filter(Boolean)) {
      expect(monsters[read<{ id: number }[]>(place)[0]!.id], `stage ${Id}`).toBeDefined();
    }
  }
  for (const [floor, { wp, wp2 }] of Object.entries(rowsOf('TestTowerDetailData'))) {
    for (const { id } of read<{ id: number }[]>(wp)) item(id, `floor ${floor}`);
    // A prize in wp2 may have 0 as its Item, and then there is nothing to look up.
    for (const { Item } of read<FloorPrize[]>(wp2)) if (Item) item(Item, `floor ${floor}`);
  }
  for (const { zrid, monsterId } of Object.values(rowsOf('TestTowerMonsterData'))) {
    expect(monsters[monsterId], `floor ${zrid}`).toBeDefined();
  }
  for (const { rowid, getgoods } of Object.values(rowsOf('newStageCopyData'))) {
    for (const { id } of read<ChestGoods[]>(getgoods)) item(id, `the chest of chapter ${rowid}`);
  }
  for (const { id, wp, zr, chgTask } of Object.values(rowsOf('CopyDetailsData'))) {
    for (const reward of read<{ id: number }[]>(wp)) item(reward.id, `board ${id}`);
    for (const { reward } of read<ChallengeTask[]>(chgTask)) item(reward, `a task of board ${id}`);
    for (const enemy of read<CopyEnemy[]>(zr)) expect(monsters[enemy.id], `board ${id}`).toBeDefined();
  }
  const tasks = (['JuqingMissionData', 'MeiRiMissionData', 'ChengjiuMissionData'] as const).map(rowsOf);
  for (const [id, { typeid, jl }] of tasks.flatMap((rows) => Object.entries(rows))) {
    for (const { Id } of read<GoodsText[]>(jl)) item(Id, `task ${id}`);
    // A task without a row for its typeid is treated like one that leads nowhere, with 0 as its
    // gotoid.
    const { gotoid } = rowsOf('MissonBassData')[typeid] ?? { gotoid: 0 };
    expect(typeid === 999 || gotoid === 0 || jumps[gotoid], `the way to task ${id}`).toBeTruthy();
  }
  for (const { rowid, items: goods } of Object.values(rowsOf('taskHybxData'))) {
    for (const { Id } of read<GoodsText[]>(goods)) item(Id, `chest ${rowid}`);
  }
  const techs = rowsOf('NeiChengTecData');
  for (const { rowid, tecguide } of Object.values(techs)) {
    // These are keys of the same table, so each must lead to another row of it.
    for (const before of read<number[]>(tecguide)) expect(techs[before], `tech ${rowid}`).toBeDefined();
  }
  for (const { DesId } of Object.values(rowsOf('helpInfoData'))) {
    // A help text is itself JSON, a list of sections, and none may be empty.
    for (const { Content } of read<HelpSection[]>(texts[DesId]!.english)) expect(Content).not.toHaveLength(0);
  }
});

test('each way to an item leads to where players get it', () => {
  const all = <Name extends TableName>(name: Name, field: keyof Tables[Name]) =>
    Object.values(rowsOf(name)).map((row) => row[field]);
  // Gathers value3 from the rows of one activity; activityOf tells from the row's id which
  // activity it belongs to.
  const entries = (activity: number) =>
    Object.entries(rowsOf('actKData')).flatMap(([id, { value3 }]) =>
      activityOf(Number(id)) === activity ? value3 : [],
    );
  /** What is paid or sold there, as far as tables tell it. */
  const places: Partial<Record<number, unknown>> = {
    [jump.missions]: [all('MeiRiMissionData', 'jl'), all('taskHybxData', 'items')],
    [jump.signIn]: entries(Activity.signIn),
    [jump.activities]: [entries(Activity.dailyRecharge), smallPacks, bargains],
    [jump.stages]: all('newStageCopyDetailData', 'wp'),
    [jump.tower]: [
      all('TestTowerData', 'wp'),
      all('TestTowerDetailData', 'wp'),
      all('TestTowerDetailData', 'wp2'),
    ],
    [jump.adventure]: [all('CopyDetailsData', 'chgTask'), rowsOf('copyTresureData'), shops[Shop.mystery]],
    [jump.arena]: all('bladeRankData', 'content'),
    [jump.warMap]: all('StationBossRewardData', 'reward'),
    [jump.draw]: [all('newChouKaData', 'getgoods'), all('ChouKaWeightData', 'getgoods')],
    [jump.diamondShop]: shops[1],
    [jump.goodsShop]: shops[2],
    [jump.friendShop]: shops[3],
    [jump.legionShop]: shops[4],
    [jump.bladeShop]: shops[5],
  };
  // Each place is flattened to one JSON text and searched for the number of the item, so the many
  // shapes of rewards and shop goods need no code of their own. An item that gets reported occurs
  // nowhere in that text.
  const texts = new Map(Object.entries(places).map(([way, goods]) => [Number(way), JSON.stringify(goods)]));
  const untrue = Object.values(items).flatMap(({ Id, type, way }) => {
    // The fragments of a monster, and itself with any stars, end with its number.
    const isMonster = type === ItemType.monster || type === ItemType.fragment;
    // Fragment 801234 is looked for as 1234, because a place may hand out the monster, with or
    // without stars, instead of its fragment.
    const name = String(isMonster ? Id % 100_000 : Id);
    // Compared with false on purpose: a way that has no entry in places gives undefined and is
    // passed over, as nothing is known about it.
    const wrong = read<ItemWay[]>(way).filter(({ getway }) => texts.get(getway)?.includes(name) === false);
    return wrong.map(({ getway }) => `${Id}: ${getway}`);
  });
  expect(untrue).toEqual([]);
});

test('no skill keeps the effects of another one out', () => {
  const skills = Object.values(rowsOf('monsterNewSkillData')).map((row) => ({
    ...row,
    owner: row.skilltype,
  }));
  const bonuses = Object.values(rowsOf('TutenSkillData')).map((row) => ({ ...row, owner: row.Id }));
  // Remembers which skill or totem bonus was first to use an effect. The rows of a skill for its
  // levels share a skilltype and may use the same effect again; a different owner may not.
  const owners = new Map<number, number>();
  for (const { owner, buffaddvalue, buffsubvalue } of [...skills, ...bonuses]) {
    for (const list of [buffaddvalue, buffsubvalue].filter(Boolean)) {
      for (const { Buffid, Lasttime } of read<BuffConfig[]>(list)) {
        expect(Lasttime, `an effect of ${owner}`).toBeGreaterThan(0);
        expect(rowsOf('battleBuffData')[Buffid], `an effect of ${owner}`).toBeDefined();
        // At the first use there is no owner yet, so the effect is compared with itself and
        // passes.
        expect(owners.get(Buffid) ?? owner, `effect ${Buffid}`).toBe(owner);
        owners.set(Buffid, owner);
      }
    }
  }
});

test('every way over a board ends at its boss, or at a portal that leads on', () => {
  const rows = Object.values(rowsOf('CopyGridData'));
  for (const map of boards.keys()) {
    // Boards count from 0 in the map and from 1 in the rows.
    const tiles = rows.filter(({ mapid }) => mapid === map + 1);
    // A board has exactly one start, and it must share its posy with the first tile of GridType 2,
    // where the walk begins.
    const [start, ...more] = tiles.filter(({ GridType }) => GridType === 1);
    const [first] = tiles.filter(({ GridType }) => GridType === 2);
    expect([start?.posy, more.length], `board ${map + 1}`).toEqual([first?.posy, 0]);
    // Neighbours touch along an edge: their distances in posx and posy add up to 1, which leaves
    // out diagonals and the tile itself.
    const next = (tile: TileRow) =>
      tiles.filter((other) => Math.abs(tile.posx - other.posx) + Math.abs(tile.posy - other.posy) === 1);

    const ends = new Set<number>();
    // Gathers tiles over all walks, while passed belongs to a single one. Two ways may therefore
    // cross the same tile, but no way steps on a tile twice.
    const seen = new Set([start!.Id]);
    const walk = (tile: TileRow, passed: readonly number[]): void => {
      seen.add(tile.Id);
      const ways = next(tile).filter(({ Id }) => !passed.includes(Id));
      for (const way of ways) walk(way, [...passed, tile.Id]);
      // Only a tile with no way onward counts as an end; its portal, if it has one, is looked at
      // after this.
      if (ways.length > 0) return;
      const goal = tiles.find(({ Id }) => Id === portals.get(tile.Id));
      ends.add(tile.type);
      // A goal that was already reached is not entered again, which keeps two portals that lead to
      // each other from sending the walk back and forth for ever.
      if (goal && !seen.has(goal.Id)) walk(goal, [...passed, tile.Id]);
    };
    walk(first!, [start!.Id]);
    // Type 6 marks portals, which may end a way. All other ends must be of type 10, and at least
    // one such end has to be reached.
    expect(
      [...ends].filter((type) => type !== 6),
      `board ${map + 1}`,
    ).toEqual([10]);
    // Tiles that no walk has reached would be cut off from the start.
    expect(seen.size, `board ${map + 1}`).toBe(tiles.length);
    // A portal tile without an entry in portals would be a dead end.
    const lost = tiles.filter(({ Id, type }) => type === 6 && !portals.has(Id));
    expect(lost, `board ${map + 1}`).toEqual([]);
  }
});

test('the pictures that rows name are drawn', () => {
  const drawn = pictures.index();
  // Each table stores just a part of the path, so the folder is put in front here, spelled exactly
  // as in the index of pictures.
  const paths = [
    ...Object.values(items).map(({ pic }) => pic),
    ...Object.values(rowsOf('BuyMoneyData')).map(({ pic }) => pic),
    ...Object.values(monsters).flatMap(({ pic, infoPic }) => [pic, `evo/${infoPic}`]),
    ...Object.values(monsters).flatMap(({ skill1id, skill2id, skill3id }) =>
      [skill1id, skill2id, skill3id].filter(Boolean).map((id) => `monsterKill/${id}`),
    ),
    ...Object.values(rowsOf('CopyGridData')).map(({ picid }) => `copyGrid/${picid}`),
    ...Object.values(rowsOf('SkipData')).map(({ spname }) => `getWayBg/${spname}`),
    ...Object.values(rowsOf('MainOpenData')).flatMap(({ icon, pic }) => [
      `LevelActivity/Icon/${icon}`,
      `LevelActivity/${pic}`,
    ]),
    ...Object.values(rowsOf('homeBtnData')).map(({ pic }) => `ui_SeneBtn/${pic}`),
    ...Object.values(rowsOf('NeiChengTecData')).map(({ path }) => `techSkill/${path}`),
    ...Object.values(rowsOf('taskHybxData')).map(({ bxspname }) => bxspname),
  ];
  // Many rows share a picture; the Set makes sure that a missing one is listed once.
  expect([...new Set(paths)].filter((path) => !drawn[path])).toEqual([]);
});
