import type {
  CopyBoardState,
  CopyBuffEntry,
  CopyMonsterEntry,
  GoodsEntry,
  PetRecord,
} from '../../src/core/records';
import type { ChallengeTask, TileRow } from '../../src/core/tables/rows';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, constant, table } from '../rows';
import type { Player } from '../state';
import { boards } from '../tables/CopyGridData';
import { endSweep, noteEnd, setOut } from './copies';
import { give, pay } from './goods';
import { gainMonsterExperience } from './monsters';
import { gainExperience, playerRecord } from './person';
import { spendStamina } from './stamina';
import { ADVENTURE, savedTeam } from './teams';
import { petRecords } from './totems';
import { endBossFight } from './world-boss';

declare module '../state' {
  interface Player {
    board: Board;
  }
}

/** The adventure that a player is on. */
interface Board {
  /** The board, and those that were cleared. */
  copy: number;
  cleared: number[];
  isOver: boolean;
  /** The tile under the figure, 0 at the start; those it came over, and those that have been used up. */
  position: number;
  path: number[];
  done: number[];
  /** The tile with a battle that is still to be won, or 0. */
  battle: number;
  /** What its enemies have left of their health, for the next try. */
  enemies: Record<number, number>;
  /** Its boss is beaten: the player can end the adventure. */
  isWon: boolean;
  /** Where the player camped. */
  camp: { position: number; path: number[] } | null;
  /** How much of its health each monster has left, from 0 to 1; the others have all of it. */
  health: Record<number, number>;
  buffs: CopyBuffEntry[];
  /** What the challenge tasks count. */
  rolls: number;
  fallen: number;
  freeRolls: number;
  /** Resets on `day`. */
  resets: number;
  day: number;
}

function newBoard(copy: number) {
  return {
    copy,
    isOver: false,
    position: 0,
    path: [],
    done: [],
    battle: 0,
    enemies: {},
    isWon: false,
    camp: null,
    health: {},
    buffs: [],
    rolls: 0,
    fallen: 0,
    freeRolls: 0,
  };
}

export const newPlayer = (): { board: Board } => ({
  board: { ...newBoard(1), cleared: [], resets: 0, day: 0 },
});

const SWEEP = 1;
const NO_STAMINA = 10002;
const diePrice = 20;

/** The kind of tile whose question names a price. */
const WELL = 205;

/** The elite side of the chapters, on which the boards lie the other way round. */
const ELITE = 2;

export const game: GameHandlers = {
  2011: ({ fields, player, time }) => {
    const { board } = player;
    const copy = fields.number('Id', board.isOver ? nextCopy(board.copy) : board.copy);
    // The tutorial has a board of its own, on which nobody goes on later.
    const tile = table('CopyGridData')[board.position];
    if (!player.tutorial.done || (tile && tile.mapid !== mapOf(player))) Object.assign(board, newBoard(copy));
    if (copy !== board.copy || board.isOver) {
      setOut(player, copy);
      Object.assign(board, newBoard(copy));
    }
    return boardState(player, time);
  },

  /** Begins anew. */
  2100: ({ player, time }) => {
    const { board } = player;
    if (board.resets >= Number(constant('shenmikongjianchongzhicishu')))
      throw new Refusal('今日重置次数已用完');
    Object.assign(board, newBoard(board.copy));
    board.resets += 1;
    return boardState(player, time);
  },

  2012: ({ fields, player, time, random }) => {
    const { board, person } = player;
    if (board.battle) throw new Refusal('先打败挡路的怪兽');
    const face = fields.number('Id', 0);
    if (face > 6) throw new Refusal('骰子没有这一面');
    const isUniversal = face > 0 && !fields.has('GuideId');
    if (isUniversal && person.DiceNum === 0) throw new Refusal('没有万能骰子');
    if (board.freeRolls > 0) board.freeRolls -= 1;
    else if (person.Sp === 0) throw new Refusal('体力不足', NO_STAMINA);
    else spendStamina(player, 1);
    if (isUniversal) person.DiceNum -= 1;
    board.rolls += 1;
    return { Rand: face || 1 + Math.floor(6 * random()), player: playerRecord(player, time) };
  },

  2098: ({ player, time }) => {
    pay(player, { Money: diePrice });
    player.person.DiceNum += 1;
    return { player: playerRecord(player, time) };
  },

  /** Back to the camp, or with `Result` the end of a fight with the world boss. */
  2135: (call) => {
    if (call.fields.has('Result')) return endBossFight(call);
    const { board } = call.player;
    if (!board.camp) throw new Refusal('还没有扎过营');
    Object.assign(board, structuredClone(board.camp), { battle: 0 });
    return null;
  },

  /** The adventure ends where its boss was. With `Type` 1 it is one that was swept. */
  2032: (call) => {
    const { fields, state, player, time } = call;
    const { board, person } = player;
    if (fields.number('Type', 0) === SWEEP) return endSweep(call);
    if (!board.isWon) throw new Refusal('首领还没有被打败');
    if (board.isOver) throw new Refusal('这次冒险已经结束');
    const level = person.Level;
    const Exp = 60 * worthOf(player);
    const isFirst = !board.cleared.includes(board.copy);
    if (isFirst) board.cleared.push(board.copy);
    board.isOver = true;
    board.done.push(board.position);
    const progress = taskProgress(player);
    noteEnd(player, board.copy, progress);
    gainExperience(player, Exp);
    if (isFirst) give(state, player, prizes(player));
    return {
      Player: playerRecord(player, time),
      IsLvUp: person.Level > level,
      Exp,
      CurMopUpId: board.copy,
      CurMapTask: progress,
    };
  },
};

export const deeds: DeedCounters = {
  2012: () => ({ rolls: 1 }),
};

/** Resets come back with the day. */
export function letTimePass({ board, person }: Player): void {
  if (board.day !== person.day) Object.assign(board, { day: person.day, resets: 0 });
}

function nextCopy(copy: number): number {
  return table('CopyDetailsData')[copy + 1] ? copy + 1 : copy;
}

/** What the challenge tasks bring that were done. */
function prizes(player: Player): GoodsEntry[] {
  const tasks: ChallengeTask[] = JSON.parse(table('CopyDetailsData')[player.board.copy]!.chgTask);
  return taskProgress(player).flatMap(({ Reward }, index) => {
    const { reward, count } = tasks[index]!;
    return Reward ? [{ Id: reward, Count: count }] : [];
  });
}

// What the client hears of the board

function boardState(player: Player, time: number): CopyBoardState {
  const { copy, position, path, done, resets } = player.board;
  const MapId = mapOf(player);
  return {
    CurPos: position,
    Items: done,
    PassWays: path,
    MapId,
    PosItems: isElite(copy) ? turnedOver(MapId) : [],
    ResetCount: resets,
    CoinCfg: 5 * worthOf(player),
    ExpCfg: 2 * worthOf(player),
    CopyValueCfg: JSON.stringify([{ Type: WELL, Value: JSON.stringify([wishPrice(player)]) }]),
    ...changes(player, time),
  };
}

/** What every reply on the board tells. */
export function changes(player: Player, time: number) {
  const { battle, camp, copy, cleared, buffs } = player.board;
  const CurMapTask = taskProgress(player);
  return {
    Player: playerRecord(player, time),
    IsBattleEnd: battle ? 1 : 0,
    QuickBattle: cleared.includes(copy) ? 1 : 0,
    BackGrid: camp !== null,
    SaveData: adventurers(player),
    ToolAddBuff: buffs,
    ...(CurMapTask.length > 0 && { CurMapTask }),
  };
}

function mapOf({ board, tutorial }: Player): number {
  return tutorial.done ? 1 + ((board.copy - 1) % (boards.length - 1)) : boards.length;
}

function isElite(copy: number): boolean {
  return Math.floor((table('CopyDetailsData')[copy]?.secId ?? 0) / 10000) === ELITE;
}

/** The same board with its last row on top. */
function turnedOver(map: number): CopyBoardState['PosItems'] {
  const tiles = allRows('CopyGridData').filter(({ mapid }) => mapid === map);
  const last = boards[map - 1]!.length - 1;
  const isStart = ({ GridType }: TileRow): number => (GridType === 0 ? 3 : GridType);
  return tiles
    .toSorted((one, other) => isStart(one) - isStart(other))
    .map(({ Id, posx, posy }) => ({ Id, Pos: `${posx},${last - posy}` }));
}

/** The price of a wish, and what rewards are measured by: both grow with the chapters. */
export function wishPrice(player: Player): number {
  return 100 * worthOf(player);
}

export function worthOf({ board }: Player): number {
  return Math.max(1, table('CopyDetailsData')[board.copy]?.secIdx ?? 1) * (isElite(board.copy) ? 2 : 1);
}

/** What the board asks of those who want all of its stars. */
function taskProgress({ board }: Player) {
  const tasks: ChallengeTask[] = JSON.parse(table('CopyDetailsData')[board.copy]?.chgTask ?? '[]');
  const counts = [board.fallen === 0 ? 1 : 0, board.rolls, board.rolls];
  return tasks.map(({ taskid, target }, index) => {
    const Process = counts[index] ?? 0;
    const isDone = board.isOver && (index === 0 ? Process >= target : Process <= target);
    return { TaskId: taskid, Process, Reward: isDone ? 1 : 0 };
  });
}

// The way over the board

export function currentTile({ board }: Player): TileRow | undefined {
  return table('CopyGridData')[board.position];
}

/** The player has come to the tile `Id` on the way `Pass`. One that has been used up only lets him pass. */
export function visit({ fields, player }: PlayerCall, ...kinds: number[]): TileRow {
  const { board } = player;
  const tile = tileOn(player, fields.number('Id'));
  const path = fields.numbers('Pass');
  for (const id of path) tileOn(player, id);
  const isDone = board.done.includes(tile.Id);
  if (kinds.length > 0 && (isDone || !kinds.includes(tile.type))) throw new Refusal('这里什么也没有');
  if (board.battle && board.battle !== tile.Id) throw new Refusal('先打败挡路的怪兽');
  board.position = tile.Id;
  board.path = path;
  return tile;
}

function tileOn(player: Player, id: number): TileRow {
  const tile = table('CopyGridData')[id];
  if (tile?.mapid !== mapOf(player) || tile.GridType === 1) throw new Refusal('没有这个格子');
  return tile;
}

// The team

/** The team that set out, with its health. */
export function adventurers(player: Player): CopyMonsterEntry[] {
  const saved = savedTeam(player, player.teams[ADVENTURE] ?? []).map(({ Id }) => Id);
  return healthyPets(player)
    .filter(({ Id }) => saved.includes(Id))
    .map(({ Id, MonsterId, Star, Level, CurHp, Hp }) => ({
      Id,
      MonsterId,
      Star,
      Level,
      CurHp: CurHp ?? Hp,
      Hp,
    }));
}

/** All monsters, with what the adventure has left of their health. */
export function healthyPets(player: Player): PetRecord[] {
  return petRecords(player).map((pet) => ({ ...pet, CurHp: Math.ceil(pet.Hp * healthOf(player, pet.Id)) }));
}

/** Monsters gain experience. */
export function trainTeam(player: Player, ids: readonly number[], amount: number): void {
  const cap = table('PlayerLevData')[player.person.Level]?.monlv;
  for (const pet of player.monsters.items) if (ids.includes(pet.Id)) gainMonsterExperience(pet, amount, cap);
}

export function healthOf({ board }: Player, id: number): number {
  return board.health[id] ?? 1;
}

export function heal({ board }: Player, id: number, share: number): void {
  board.health[id] = Math.min(1, (board.health[id] ?? 1) + share);
}
