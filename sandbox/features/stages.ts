import { stageId } from '../../src/adventure/stages/places';
import {
  BOSS_STAGE,
  type ChapterReply,
  type ChapterRow,
  type ChestGoods,
} from '../../src/adventure/stages/records';
import type { BattleResultReply, FoughtPet, GoodsEntry, PetRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { StageRow } from '../../src/core/tables/rows';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, table } from '../rows';
import type { Player, State } from '../state';
import { type Enemy, enemyBriefing, enemyUnits, leaderOf } from './enemies';
import { give, pay } from './goods';
import { gainExperience, playerRecord } from './person';
import { chosenTeam, defence, teach, teamUnits } from './teams';
import { petRecords } from './totems';

declare module '../state' {
  interface Player {
    stages: Stages;
  }
}

interface Stages {
  /** The stages that were won, with the most stars that the player got there. */
  stars: Record<number, number>;
  /** Tries used on `day`, by stage. */
  tries: Record<number, number>;
  day: number;
  /** Chapters whose star chest was taken. */
  chests: number[];
  /** The team that fought last. */
  team: number[];
  /** The stage that the player has asked about, and his battle there. */
  next: number;
  battle: { id: number; stage: number; team: number[] } | null;
}

export const newPlayer = (): { stages: Stages } => ({
  stages: { stars: {}, tries: {}, day: 0, chests: [], team: [], next: 0, battle: null },
});

/** Elite chapters have the number of their normal side and this. */
const ELITE = 100;

/** A star for the victory, one for a quick one, and one when nobody has fallen. */
const quickSeconds = 50;
const allStars = 3;

export const game: GameHandlers = {
  2260: ({ player, time }) => ({
    Player: playerRecord(player, time),
    CurSecionId: openChapters(player).findLast(({ Type }) => Type === 0)?.rowid ?? 1,
    Items: openChapters(player).map((chapter) => ({
      SectionId: chapter.rowid,
      StarCount: starsIn(player, chapter),
      IsRed: hasChest(player, chapter),
      IsClear: isCleared(player, chapter),
    })),
  }),

  2261: ({ fields, player }): ChapterReply => {
    const chapter = openChapter(player, fields.number('SectionId'));
    const open = stagesOf(chapter).filter((stage) => isOpen(player, stage));
    const { stars, tries } = player.stages;
    return {
      CurMissionId: open.at(-1)?.Id ?? 0,
      Items: open.map(({ Id, Type }) => ({
        Id,
        StarCount: Type === BOSS_STAGE ? (stars[Id] ?? 0) : 0,
        BattleCount: tries[Id] ?? 0,
      })),
      ClearList: open.map(({ Id }) => Id).filter((id) => id in stars),
    };
  },

  2262: ({ fields, player }) => {
    const stage = openStage(player, fields.number('Id'));
    checkEntry(player, stage, 1);
    player.stages.next = stage.Id;
    const pets = petRecords(player);
    return {
      pets,
      saveList: player.stages.team.filter((id) => pets.some(({ Id }) => Id === id)),
      ...enemyBriefing(enemiesOf(stage)),
      GetGoods: JSON.parse(stage.wp).map(({ Item }: { Item: number }) => Item),
    };
  },

  2263: ({ fields, state, player, language }) => {
    const stage = openStage(player, player.stages.next);
    checkEntry(player, stage, 1);
    const team = chosenTeam(player, fields.numbers('MIds'));
    const ids = team.map(({ Id }) => Id);
    player.stages.team = ids;
    player.stages.battle = { id: ++state.lastId, stage: stage.Id, team: ids };
    return {
      BattleId: player.stages.battle.id,
      Items: teamUnits(player, team),
      RoundItems: [{ Items: enemyUnits(enemiesOf(stage)) }],
      ...leaderOf(enemiesOf(stage), language),
    };
  },

  /** The end of a battle. Only a victory costs stamina and a try. */
  2264: (call): BattleResultReply => {
    const { fields, player, time } = call;
    const { battle, stars } = player.stages;
    if (!battle || battle.id !== fields.number('BattleId')) throw new Refusal('战斗已经结束');
    player.stages.battle = null;
    if (fields.number('Result') === 0) return { player: playerRecord(player, time) };
    const stage = openStage(player, battle.stage);
    checkEntry(player, stage, 1);
    const isQuick = fields.number('Time') <= quickSeconds;
    const StarCount = 1 + Number(isQuick) + Number(fields.number('IsDie') === 0);
    const team = player.monsters.items.filter(({ Id }) => battle.team.includes(Id));
    const { level, pets, fights } = win(call, stage, team, 1);
    stars[stage.Id] = Math.max(StarCount, stars[stage.Id] ?? 0);
    return {
      ...fights[0],
      player: playerRecord(player, time),
      IsLvUp: player.person.Level > level,
      StarCount,
      pets,
    };
  },

  2265: ({ fields, state, player }) => {
    const chapter = openChapter(player, fields.number('SectionId'));
    if (!hasChest(player, chapter)) throw new Refusal('星星还不够');
    const chest: ChestGoods[] = JSON.parse(chapter.getgoods);
    const GetGoods = chest.map(({ id, Count }) => ({ Id: id, Count }));
    player.stages.chests.push(chapter.rowid);
    give(state, player, GetGoods);
    return { GetGoods };
  },

  2267: (call) => {
    const { fields, player, time } = call;
    const { stages, person } = player;
    const stage = openStage(player, fields.number('Id'));
    const count = fields.number('Count');
    if (stage.Type !== BOSS_STAGE || stages.stars[stage.Id] !== allStars) {
      throw new Refusal('三星通关后才能扫荡');
    }
    if (count < 1 || count > 10) throw new Refusal('扫荡次数不对');
    checkEntry(player, stage, count);
    const { level, pets, fights } = win(call, stage, defence(player), count);
    return { Items: fights, player: playerRecord(player, time), IsLvUp: person.Level > level, pets };
  },
};

export const deeds: DeedCounters = {
  2264: (fields) => ({ victories: Number(fields.number('Result') === 1) }),
  2267: (fields) => ({ sweeps: fields.number('Count') }),
};

/** Three chapters are behind them, the first with all its stars. */
export function equip(_state: State, { stages }: Player): void {
  for (const { Id, CapId } of allRows('newStageCopyDetailData')) {
    if (CapId <= 3 && Id !== stageId(3, 9)) stages.stars[Id] = CapId === 1 ? allStars : 2;
  }
}

/** Tries come back with the day. */
export function letTimePass({ stages, person }: Player): void {
  if (person.day !== stages.day) Object.assign(stages, { day: person.day, tries: {} });
}

// How far the player has come

function openChapter(player: Player, id: number): ChapterRow {
  const chapter = openChapters(player).find(({ rowid }) => rowid === id);
  if (!chapter) throw new Refusal('章节还没有开启');
  return chapter;
}

function openStage(player: Player, id: number): StageRow {
  const stage = table('newStageCopyDetailData')[id];
  if (!stage) throw new Refusal('关卡不存在');
  openChapter(player, stage.CapId);
  if (!isOpen(player, stage)) throw new Refusal('请先通关上一关');
  return stage;
}

/** Each chapter waits for the one before it, and an elite one for its normal side too. */
function openChapters(player: Player): ChapterRow[] {
  const isBehind = (id: number): boolean => {
    const chapter = table('newStageCopyData')[id];
    return !chapter || isCleared(player, chapter);
  };
  return allRows('newStageCopyData').filter(
    ({ rowid, Type, Lvlimit }) =>
      player.person.Level >= Lvlimit && isBehind(rowid - 1) && (Type === 0 || isBehind(rowid - ELITE)),
  );
}

function stagesOf({ rowid }: ChapterRow): StageRow[] {
  return allRows('newStageCopyDetailData').filter(({ CapId }) => CapId === rowid);
}

function isOpen({ stages }: Player, { Id, CapId }: StageRow): boolean {
  const before = table('newStageCopyDetailData')[Id - 1];
  return before?.CapId !== CapId || before.Id in stages.stars;
}

function isCleared({ stages }: Player, chapter: ChapterRow): boolean {
  return stagesOf(chapter).every(({ Id }) => Id in stages.stars);
}

function starsIn({ stages }: Player, chapter: ChapterRow): number {
  const bosses = stagesOf(chapter).filter(({ Type }) => Type === BOSS_STAGE);
  return bosses.reduce((sum, { Id }) => sum + (stages.stars[Id] ?? 0), 0);
}

function hasChest(player: Player, chapter: ChapterRow): boolean {
  return starsIn(player, chapter) === chapter.maxstar && !player.stages.chests.includes(chapter.rowid);
}

function checkEntry({ person, stages }: Player, { Id, CostSp, FightCount }: StageRow, fights: number): void {
  if (FightCount && (stages.tries[Id] ?? 0) + fights > Number(FightCount)) {
    throw new Refusal('今日挑战次数已用完');
  }
  if (person.Sp < fights * CostSp) throw new Refusal('体力不足');
}

// Battles

function enemiesOf({ zrId }: StageRow): Enemy[] {
  const { m1, m2, m3, m4, m5, Star, Level, tutenids } = table('newStageCopyZrData')[zrId]!;
  const common = { star: Star, level: Level, totems: JSON.parse(tutenids || '[]') };
  return [m1, m2, m3, m4, m5].filter(Boolean).map((place) => ({ id: JSON.parse(place)[0].id, ...common }));
}

interface Win {
  /** The player's level before. */
  level: number;
  fights: { Exp: number; getGoods: GoodsEntry[] }[];
  pets: FoughtPet[];
}

/** Takes what so many victories cost, and hands out what they bring. */
function win(call: PlayerCall, stage: StageRow, team: readonly PetRecord[], count: number): Win {
  const { state, player, random } = call;
  const { stages, person } = player;
  const level = person.Level;
  const chapter = stage.CapId % ELITE;
  const isFirst = !(stage.Id in stages.stars);
  pay(player, { Sp: count * stage.CostSp });
  stages.tries[stage.Id] = (stages.tries[stage.Id] ?? 0) + count;

  const fights = Array.from({ length: count }, () => ({
    Exp: (stage.Type === BOSS_STAGE ? 150 : 100) * chapter,
    getGoods: loot(stage, isFirst, random),
  }));
  for (const { Exp, getGoods } of fights) {
    gainExperience(player, Exp);
    give(state, player, getGoods);
  }
  return { level, fights, pets: teach(player, team, count * (70 * chapter + 43 * chapter ** 2)) };
}

/** Sun always; what else is to be found there surely comes with the first victory. */
function loot({ wp, CapId, CostSp }: StageRow, isFirst: boolean, random: () => number): GoodsEntry[] {
  const finds = (JSON.parse(wp) as { Item: number }[]).slice(2).map(({ Item }) => Item);
  const found = finds.flatMap((Id) => {
    if (isFirst) return [{ Id, Count: 5 }];
    return random() < 0.6 ? [{ Id, Count: 1 + Math.floor(2 * random()) }] : [];
  });
  return [{ Id: ItemId.sun, Count: CostSp * (40 + 10 * (CapId % ELITE)) }, ...found];
}
