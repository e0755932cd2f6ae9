import type { BattleData, FormationData, RivalRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { CopyEnemy, TileRow } from '../../src/core/tables/rows';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { type Fields, Refusal, wrongField } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { sweepRival } from './blade-arena';
import {
  adventurers,
  changes,
  currentTile,
  heal,
  healthOf,
  healthyPets,
  trainTeam,
  visit,
  worthOf,
} from './board';
import { use } from './board-tiles';
import { type Enemy, enemyBriefing, enemyUnits, leaderOf } from './enemies';
import { give, pay } from './goods';
import { meetLegionBoss } from './legion-boss';
import { neighbourPower, neighbourRecord, neighbourUnits, type Viewer } from './neighbours';
import { gainExperience, playerRecord } from './person';
import { relicSkillsOf } from './relics';
import { chosenTeam, teamUnits } from './teams';

const MONSTER = 8;
const BOSS = 10;
const BANDIT = 11;

const BOOK = 20101;

/** What the items of blessings raise. */
const RAISED: Record<number, ('FAttack' | 'MAttack' | 'FDef' | 'MDef' | 'Crit')[]> = {
  900002: ['FAttack', 'MAttack'],
  900004: ['FDef', 'MDef'],
  900005: ['Crit'],
};

export const game: GameHandlers = {
  /** Who waits on the tile, and whom the player can send. With `Type` 1 it is the boss of his legion. */
  2066: (call) => {
    const { player, fields } = call;
    if (fields.number('Type', 0) === 1) return meetLegionBoss(call);
    const tile = visit(call, MONSTER, 9, BOSS);
    player.board.battle = tile.Id;
    const enemies = enemyBriefing(enemiesOn(player, tile));
    const Items = enemies.Items.map((enemy, at) => ({
      ...enemy,
      CurHp: player.board.enemies[-1 - at] ?? enemy.Hp,
    }));
    return { ...ownSide(player), ...enemies, Items };
  },

  /** The battle begins. */
  2018: ({ fields, player, language }) => {
    const tile = monstersTile(player);
    if (!tile) throw new Refusal('这里没有怪兽');
    const enemies = enemiesOn(player, tile);
    const Items = enemyUnits(enemies)
      .map((unit) => ({ ...unit, CurHp: player.board.enemies[unit.Id] ?? unit.Hp }))
      .filter(({ CurHp }) => CurHp > 0);
    return {
      ...fighters(player, fields.numbers('MIds')),
      RoundItems: [{ Items }],
      ...leaderOf(enemies, language),
    };
  },

  /** The battle has ended. In a quick one nobody is hurt. */
  2019: (call) => {
    const { fields, player, time } = call;
    const { board } = player;
    const tile = monstersTile(player);
    if (tile?.Id !== fields.number('Id')) throw new Refusal('战斗已经结束');
    const isQuick = board.cleared.includes(board.copy);
    const team = isQuick
      ? adventurers(player).map(({ Id, CurHp }) => ({ Id, Hp: CurHp }))
      : reported(fields, 'Hps');
    for (const { Id, Hp } of team) keepHealth(player, Id, Hp);
    const IsDie = team.every(({ Hp }) => Hp === 0);
    // Where nobody is left to fight, they find new strength.
    const adventuring = adventurers(player);
    if (adventuring.every(({ CurHp }) => CurHp === 0))
      for (const { Id } of adventuring) heal(player, Id, 0.5);
    if (fields.number('Result') === 0) {
      for (const { Id, Hp } of reported(fields, 'DHpS')) board.enemies[Id] = Hp;
      return { ...changes(player, time), player: playerRecord(player, time), IsDie };
    }
    board.battle = 0;
    board.enemies = {};
    for (const buff of board.buffs) buff.Count -= 1;
    board.buffs = board.buffs.filter(({ Count }) => Count > 0);
    return { ...win(call, tile, team), IsDie };
  },

  /** A bandit asks for a toll. Nobody goes on before he has got it, or a fight. Off the board it is a sweep. */
  2123: (call) => {
    if (!call.fields.has('Pass')) return sweepRival(call);
    call.player.board.battle = visit(call, BANDIT).Id;
    return { Items: [bandit(call)], Cost: toll(call.player) };
  },

  /** The player pays him. */
  2125: (call) => {
    visit(call, BANDIT);
    pay(call.player, { Coin: toll(call.player) });
    call.player.board.battle = 0;
    return use(call);
  },

  /** The end of the fight against him: who loses pays twice. */
  2124: (call) => {
    const { fields, player, time } = call;
    visit(call, BANDIT);
    player.board.battle = 0;
    use(call);
    const isWin = fields.number('Result') === 1;
    const getGoods = isWin ? [{ Id: ItemId.sun, Count: 2 * toll(player) }] : [];
    if (!isWin) player.person.Coin -= Math.min(player.person.Coin, 2 * toll(player));
    give(call.state, player, getGoods);
    return { player: playerRecord(player, time), getGoods };
  },
};

export const deeds: DeedCounters = {
  2019: (fields) => ({ victories: Number(fields.number('Result') === 1) }),
  2124: (fields) => ({ victories: Number(fields.number('Result') === 1) }),
};

/** The bandit's team, and the own monsters to choose from. */
export function meetBandit(call: PlayerCall): FormationData {
  const { UserId, Name, Level } = bandit(call);
  const RivalCE = neighbourPower(call, UserId).monsters;
  return { ...ownSide(call.player), Items: neighbourUnits(call, UserId), Name, Level, RivalCE };
}

export function fightBandit(call: PlayerCall, team: readonly number[]): BattleData {
  const { UserId, Name, Level, HeadId, HeadPic } = bandit(call);
  return {
    ...fighters(call.player, team),
    RoundItems: [{ Items: neighbourUnits(call, UserId) }],
    Name,
    Level,
    HeadId,
    HeadPic,
  };
}

function bandit(viewer: Viewer): RivalRecord {
  const record = neighbourRecord(viewer, 1);
  if (!record) throw new Refusal('玩家不存在');
  return record;
}

function toll(player: Player): number {
  return 150 * worthOf(player);
}

function ownSide(player: Player): Pick<FormationData, 'pets' | 'saveList'> {
  const standing = adventurers(player).filter(({ CurHp }) => CurHp > 0);
  return { pets: healthyPets(player), saveList: standing.map(({ Id }) => Id) };
}

/** The chosen monsters with what is left of their health, and with the blessings of the board. */
function fighters(player: Player, chosen: readonly number[]): Pick<BattleData, 'Items' | 'HolyItems'> {
  const team = chosenTeam(player, chosen);
  if (team.some(({ Id }) => healthOf(player, Id) === 0)) throw new Refusal('倒下的怪兽不能上阵');
  const Items = teamUnits(player, team).map((unit) => {
    const stats: Partial<Record<(typeof RAISED)[number][number], number>> = {};
    for (const { Id, Level } of player.board.buffs) {
      for (const stat of RAISED[Id] ?? [])
        stats[stat] = Math.round((stats[stat] ?? unit[stat]) * (1 + Level / 100));
    }
    return { ...unit, ...stats, CurHp: Math.ceil(unit.Hp * healthOf(player, unit.Id)) };
  });
  return { Items, HolyItems: { HolySkills: relicSkillsOf(player) } };
}

/** Where the player stands, if monsters bar the way there. */
function monstersTile(player: Player): TileRow | undefined {
  const tile = currentTile(player);
  return tile?.Id === player.board.battle && tile.type !== BANDIT ? tile : undefined;
}

/** One monster fewer than the land has, but all of them around a boss. */
function enemiesOn({ board }: Player, { type }: TileRow): Enemy[] {
  const native: CopyEnemy[] = JSON.parse(table('CopyDetailsData')[board.copy]!.zr);
  const team = type === MONSTER ? native.slice(0, Math.max(1, native.length - 1)) : native;
  return team.map(({ id, start, level }) => ({ id, star: start, level }));
}

interface Fighter {
  Id: number;
  Hp: number;
}

/** Who has how much health left, as the client has seen it. */
function reported(fields: Fields, name: string): Fighter[] {
  if (!fields.has(name)) return [];
  const list: unknown = JSON.parse(fields.text(name, 2000));
  if (!Array.isArray(list)) throw wrongField(name);
  return list.map(({ Id, Hp }: Partial<Fighter>) => ({ Id: Number(Id), Hp: Math.max(0, Number(Hp)) }));
}

function keepHealth(player: Player, id: number, health: number): void {
  const pet = player.monsters.items.find(({ Id }) => Id === id);
  if (!pet) return;
  const [{ Hp } = pet] = teamUnits(player, [pet]);
  if (health === 0) player.board.fallen += 1;
  player.board.health[id] = Math.min(1, health / Hp);
}

function win(call: PlayerCall, { type }: TileRow, team: readonly Fighter[]) {
  const { state, player, time } = call;
  const { person } = player;
  const worth = worthOf(player) * (type === MONSTER ? 1 : 2);
  const level = person.Level;
  const Exp = 40 * worth;
  gainExperience(player, Exp);
  const getGoods = [
    { Id: ItemId.sun, Count: 200 * worth },
    ...(type === MONSTER ? [] : [{ Id: BOOK, Count: worth }]),
  ];
  give(state, player, getGoods);
  const UpExp = 110 * worth;
  const before = new Map(player.monsters.items.map(({ Id, Exp }) => [Id, Exp]));
  trainTeam(
    player,
    team.map(({ Id }) => Id),
    UpExp,
  );
  const pets = healthyPets(player)
    .filter(({ Id }) => team.some((fighter) => fighter.Id === Id))
    .map(({ Id, MonsterId, Star, Level, Exp, CurHp, Hp }) => ({
      Id,
      MonsterId,
      Star,
      Level,
      UpExp: Exp - (before.get(Id) ?? Exp),
      Exp,
      CurHp: CurHp ?? Hp,
      Hp,
    }));
  // The boss's own tile is used up with the end of the adventure.
  if (type === BOSS) player.board.isWon = true;
  else use(call);
  return {
    ...changes(player, time),
    player: playerRecord(player, time),
    Exp,
    IsLvUp: person.Level > level,
    getGoods,
    pets,
  };
}
