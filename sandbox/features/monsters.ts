import { type BattleUnitData, type GoodsEntry, type PetRecord, PetState } from '../../src/core/records';
import { skillIdsOf } from '../../src/core/tables/ids';
import type { MonsterRow } from '../../src/core/tables/rows';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { growthRowId } from '../tables/MonsterGrowData';
import { canCombine } from './fragment-stacks';
import { powerIn } from './paths';
import { playerRecord } from './person';
import { petRecords } from './totems';

declare module '../state' {
  interface Player {
    monsters: Monsters;
  }
}

export interface Monsters {
  items: PetRecord[];
  /** Ids of the monsters that the player has not looked at. */
  unseen: number[];
}

export const skillBooks = [20101, 20102, 20103];

export function newPlayer(): { monsters: Monsters } {
  return { monsters: { items: [], unseen: [] } };
}

export const game: GameHandlers = {
  /** All monsters. `ItemList` names those that the player has looked at since; -1 means every one. */
  2002: ({ fields, player, time }) => {
    const { monsters } = player;
    const seen = fields.numbers('ItemList');
    monsters.unseen = seen.includes(-1) ? [] : monsters.unseen.filter((id) => !seen.includes(id));
    return {
      ...roster(player, time),
      SkillBookItems: ownBooks(player),
      RedItems: monsters.unseen,
      IsHecDb: canCombine(player),
    };
  },

  /** Sells the monsters `MIds`. */
  2166: ({ fields, player, time }) => {
    const sold = [...new Set(fields.numbers('MIds'))].map((id) => ownedMonster(player, id));
    if (sold.some(({ ST }) => ST === PetState.defending)) throw new Refusal('无法出售在防守阵型中的怪兽');
    if (sold.some(({ ST }) => ST === PetState.gathering)) throw new Refusal('这只怪兽正忙着');
    letGo(player, sold);
    player.person.Coin += sold.reduce((sum, pet) => sum + priceOf(pet), 0);
    return roster(player, time);
  },

  /** Locks the monster `PetId`, so that nobody eats it, or with `Type` 0 unlocks it. */
  2172: ({ fields, player }) => {
    ownedMonster(player, fields.number('PetId')).IsLock = fields.number('Type') === 1;
    return null;
  },

  /** How many the player has of each kind. */
  2266: ({ player }) => {
    const counts = new Map<number, number>();
    for (const { MonsterId } of player.monsters.items) {
      counts.set(MonsterId, (counts.get(MonsterId) ?? 0) + 1);
    }
    return [...counts].map(([MonsterId, Count]) => ({ MonsterId, Count }));
  },
};

/** Every kind, from little ones to grown ones, and some slimes to eat. */
export function equip(state: State, player: Player): void {
  const kinds = Object.values(table('MonsterData')).flatMap((row) => (row && row.Id < 40000 ? [row.Id] : []));
  for (const [index, kind] of kinds.entries()) {
    gainMonsterExperience(addMonster(state, player, kind, 1 + (index % 5)), 900 * (index % 20) ** 2);
  }
  for (let slime = 0; slime < 10; slime += 1) addMonster(state, player, 30003, 1 + (slime % 3));
  // Others of their kind, to be eaten for their stars.
  for (const kind of [10001, 10008, 10015]) {
    for (const stars of [1, 1, 2, 4]) addMonster(state, player, kind, stars);
  }
}

/** What replies tell about the player's monsters. */
export function roster(player: Player, time: number) {
  return { Player: playerRecord(player, time), Items: petRecords(player) };
}

export function ownBooks({ bag }: Player): GoodsEntry[] {
  return bag.items.filter(({ Id }) => skillBooks.includes(Id));
}

export function addMonster(state: State, player: Player, MonsterId: number, Star: number): PetRecord {
  const monster = newMonster(++state.lastId, MonsterId, Star);
  player.monsters.items.push(monster);
  player.monsters.unseen.push(monster.Id);
  return monster;
}

/** Monsters leave the tribe. Their totems stay. */
export function letGo({ monsters, totems }: Player, gone: readonly PetRecord[]): void {
  monsters.items = monsters.items.filter((pet) => !gone.includes(pet));
  for (const totem of totems) if (gone.some(({ Id }) => Id === totem.MonsterId)) totem.MonsterId = 0;
}

function priceOf({ MonsterId, Star, Level }: PetRecord): number {
  return Math.trunc(500 * (Star ** (rowOf(MonsterId).pro + 1) + Level / 5));
}

export function ownedMonster({ monsters }: Player, id: number): PetRecord {
  const pet = monsters.items.find(({ Id }) => Id === id);
  if (!pet) throw new Refusal('没有这只怪兽');
  return pet;
}

/** A monster of level 1. */
export function newMonster(Id: number, MonsterId: number, Star: number): PetRecord {
  const row = rowOf(MonsterId);
  const monster: PetRecord = {
    Id,
    MonsterId,
    Level: 1,
    Exp: 0,
    CurExp: 0,
    NextExp: 0,
    Star,
    StarEnergy: 0,
    CE: 0,
    Hp: 0,
    FAttack: 0,
    MAttack: 0,
    FDef: 0,
    MDef: 0,
    AddValueList: Array(15).fill(0),
    AttackHeighType: row.attackheightype,
    ...skillIdsOf(row),
    Skill1Exp: 0,
    Skill2Exp: 0,
    Skill3Exp: 0,
    TotenList: [0, 0, 0, 0, 0, 0],
    ST: 0,
    State: 0,
    IsLock: false,
  };
  gainMonsterExperience(monster, 0);
  return monster;
}

/** Adds experience. Level and strength rise by it, up to the level `cap`; there the rest is lost. */
export function gainMonsterExperience(monster: PetRecord, amount: number, cap = Infinity): void {
  const levels = table('MonsterUpgradeData');
  monster.Exp += amount;
  monster.CurExp += amount;
  while (monster.Level < cap && levels[monster.Level + 1] && monster.CurExp >= needOf(monster.Level)) {
    monster.CurExp -= needOf(monster.Level);
    monster.Level += 1;
  }
  const lost = monster.Level < cap ? 0 : Math.max(0, monster.CurExp - needOf(monster.Level));
  monster.CurExp -= lost;
  monster.Exp -= lost;
  monster.NextExp = needOf(monster.Level);
  Object.assign(monster, strengthOf(monster));
  monster.CE = powerIn(monster);
}

function needOf(level: number): number {
  return table('MonsterUpgradeData')[level]?.exp ?? 0;
}

function strengthOf({ MonsterId, Star, Level }: PetRecord) {
  const row = rowOf(MonsterId);
  const growth = table('MonsterGrowData')[growthRowId(MonsterId, Star)];
  // The tables hold a hundred times what players see.
  const stat = (base: number, perLevel: number, grow = 0) =>
    Math.floor((base + Level * (grow / 10000) * perLevel) / 100);
  return {
    Hp: stat(row.hp, row.hplvadd, growth?.HpStarAdd),
    FAttack: stat(row.fattack, row.fattacklvadd, growth?.FAStarAdd),
    MAttack: stat(row.mattack, row.mattacklvadd, growth?.MAStarAdd),
    FDef: stat(row.fdef, row.fdeflvadd, growth?.FDStarAdd),
    MDef: stat(row.mdef, row.mdeflvadd, growth?.MDStarAdd),
  };
}

function rowOf(MonsterId: number): MonsterRow {
  const row = table('MonsterData')[MonsterId] ?? table('MonsterDataForCopy')[MonsterId];
  if (!row) throw new Refusal('没有这种怪兽');
  return row;
}

/** How a monster goes into battle. */
export function battleUnit(monster: PetRecord): BattleUnitData {
  const row = rowOf(monster.MonsterId);
  return {
    Id: monster.Id,
    MonsterId: monster.MonsterId,
    Hp: monster.Hp,
    AttackHeighType: monster.AttackHeighType,
    FAttack: monster.FAttack,
    FDef: monster.FDef,
    MAttack: monster.MAttack,
    MDef: monster.MDef,
    Level: monster.Level,
    Skill1Id: monster.Skill1Id,
    Skill2Id: monster.Skill2Id,
    Skill3Id: monster.Skill3Id,
    DamageReduction: 0,
    TotemSkills: [],
    Miss: row.miss,
    Hit: row.hit,
    Crit: row.crit,
  };
}
