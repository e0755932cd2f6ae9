import { StageState } from '../../src/adventure/stages/records';
import type { BattleResultReply, CopyMapReply, TaskProgress } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { CopyRow } from '../../src/core/tables/rows';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, table } from '../rows';
import type { Player } from '../state';
import { buyBladeTry } from './blade-arena';
import { give, pay } from './goods';
import { gainExperience, playerRecord } from './person';
import { spendStamina } from './stamina';

declare module '../state' {
  interface Player {
    copies: Copies;
  }
}

/** The adventures as the older map shows them; `board` keeps the one that the player is on. */
interface Copies {
  unlocked: number[];
  /** What the challenge tasks of each had come to when it was cleared last. */
  tasks: Record<number, TaskProgress[]>;
  /** Tries used and bought on `day`. */
  used: Record<number, number>;
  bought: Record<number, number>;
  day: number;
  /** The one that was swept, until the player has seen what that has brought. */
  swept: number;
}

const firstCopy = 1;
/** The elite side of an adventure has its number and this. */
const ELITE = 100;
/** What comes back of the stamina for an adventure that is given up. */
const refund = 0.6;

export const newPlayer = (): { copies: Copies } => ({
  copies: { unlocked: [firstCopy], tasks: {}, used: {}, bought: {}, day: 0, swept: 0 },
});

export const game: GameHandlers = {
  2010: ({ player, time }) => copyMap(player, time),

  /** Unlocks the adventure `Id`. */
  2167: ({ fields, player, time }) => {
    const { id } = copyRow(fields.number('Id'));
    if (stateOf(player, id) === StageState.locked) throw new Refusal('请先通关上一关');
    player.copies.unlocked.push(id);
    return copyMap(player, time);
  },

  /** One more try today: of an adventure, or of the blade arena. */
  2235: ({ fields, player }) => {
    if (!fields.has('CopyId')) return buyBladeTry(player);
    const row = copyRow(fields.number('CopyId'));
    const { bought } = player.copies;
    const count = bought[row.id] ?? 0;
    if (count >= row.buyTimes) throw new Refusal('今日购买次数已用完');
    pay(player, { Money: row.buyMoney });
    bought[row.id] = count + 1;
    return { LeftCount: triesLeft(player, row) };
  },
};

/** Tries come back with the day. */
export function letTimePass({ copies, person }: Player): void {
  if (copies.day !== person.day) Object.assign(copies, { day: person.day, used: {}, bought: {} });
}

/** The player sets out for another adventure, and gives up the one that he is on. */
export function setOut(player: Player, id: number): void {
  const { board, copies } = player;
  const row = copyRow(id);
  if (stateOf(player, id) === StageState.locked) throw new Refusal('请先通关上一关');
  if (row.chgTimes > 0 && triesLeft(player, row) < 1) throw new Refusal('今日挑战次数已用完');
  pay(player, { Sp: row.CostSp });
  if (!board.isOver) spendStamina(player, -Math.floor(refund * copyRow(board.copy).CostSp));
  if (!copies.unlocked.includes(id)) copies.unlocked.push(id);
}

/** The player has come to the end of an adventure. */
export function noteEnd(player: Player, id: number, tasks: TaskProgress[]): void {
  const { copies } = player;
  const known = copies.tasks[id];
  copies.tasks[id] = tasks.map((task, at) => (known?.[at]?.Reward ? known[at] : task));
  copies.used[id] = (copies.used[id] ?? 0) + 1;
}

/** Sweeps the adventure `Id`, whose tasks are all done. Its end, 2032, tells the rest. */
export function sweepCopy({ fields, state, player, time }: PlayerCall): BattleResultReply {
  const row = copyRow(fields.number('Id'));
  const tasks = player.copies.tasks[row.id] ?? [];
  if (tasks.length === 0 || !tasks.every(({ Reward }) => Reward)) throw new Refusal('完成全部挑战后才能扫荡');
  useTry(player, row);
  pay(player, { Sp: row.CostSp });
  const getGoods = [{ Id: ItemId.sun, Count: 1000 * row.secIdx }];
  give(state, player, getGoods);
  player.copies.swept = row.id;
  return { player: playerRecord(player, time), getGoods };
}

/** What a sweep has brought beside its loot. */
export function endSweep({ player, time }: PlayerCall) {
  const { copies, person } = player;
  if (copies.swept === 0) throw new Refusal('还没有扫荡');
  const { id, secIdx } = copyRow(copies.swept);
  const level = person.Level;
  const Exp = 60 * secIdx;
  copies.swept = 0;
  gainExperience(player, Exp);
  return {
    Player: playerRecord(player, time),
    IsLvUp: person.Level > level,
    Exp,
    CurMopUpId: id,
    CurMapTask: copies.tasks[id] ?? [],
  };
}

function copyMap(player: Player, time: number): CopyMapReply {
  const { board, copies } = player;
  return {
    player: playerRecord(player, time),
    CurId: board.copy,
    CurPos: board.position,
    GiveUp: 0,
    UserCopyCost: board.isOver ? 1 : 0,
    Items: allRows('CopyDetailsData').map((row) => ({
      Id: row.id,
      State: stateOf(player, row.id),
      CurMapTask: copies.tasks[row.id] ?? [],
      LeftCount: triesLeft(player, row),
      BuyCount: copies.bought[row.id] ?? 0,
    })),
    ClearList: board.cleared,
  };
}

/** Each adventure waits for the one before it, and its elite side for itself. */
function stateOf({ board, copies }: Player, id: number): number {
  if (copies.unlocked.includes(id) || board.cleared.includes(id)) return StageState.open;
  const before = id > ELITE ? id - ELITE : id - 1;
  return board.cleared.includes(before) ? StageState.unlockable : StageState.locked;
}

function copyRow(id: number): CopyRow {
  const row = table('CopyDetailsData')[id];
  if (!row) throw new Refusal('关卡不存在');
  return row;
}

function triesLeft({ copies }: Player, { id, chgTimes }: CopyRow): number {
  return chgTimes + (copies.bought[id] ?? 0) - (copies.used[id] ?? 0);
}

function useTry(player: Player, row: CopyRow): void {
  if (triesLeft(player, row) < 1) throw new Refusal('今日挑战次数已用完');
  player.copies.used[row.id] = (player.copies.used[row.id] ?? 0) + 1;
}
