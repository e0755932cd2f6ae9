/*
 * Prepares a battle in the shared state and reads it back for the battle itself. A screen sets the
 * type and the units, from a server reply or from a console command; both ways go through
 * setUnits, which keeps the order of ids apart from the data stored at each id. The getters then
 * serve units, buff, defender and title from that state. For a console battle, setTmpTestData has
 * to run before setTestData, which uses what it has read.
 */
import { log } from '#engine';
import { phrase } from '../../texts/phrases';
import { battleKind } from '../battles';
import type { BattleData, BattleUnitData } from '../records';
import { skillId } from '../tables/ids';
import { tables } from '../tables/tables';
import { initLanguageFunc, set_lg_func } from './language';
import { type BattleMonsterData, type DefenderInfo, state } from './state';

// What a screen sets before it asks for scene "Battle"

export function setBattleType(type: number): void {
  state._BattleType = type;
  // Replaces any earlier buff value, with 0 for an unknown type, so a value for setBattleBuffValue
  // has to be set after the type.
  state._battleBuffValue = battleKind(type)?.buffValue ?? 0;
}

export function setBattleData(battle: BattleData): void {
  setUnits(
    battle.Items,
    battle.RoundItems.map(({ Items }) => Items),
    fromServer,
  );
  const { Level, Name, HeadId, HeadPic = null } = battle;
  // Taken over as a whole or not at all: if Level, Name or HeadId is missing, 0 or empty, the last
  // defender stays. The attacker's record below follows the same rule.
  if (Level && Name && HeadId) state._defendInfo = { Level, Name, HeadId, HeadPic };
  if (battle.WLevel && battle.WName && battle.WHeadId) state._attackInfo = battle;
  // Unlike the two records above, energy and holy skills are reset by each reply, so nothing
  // carries over from the last battle.
  state._savedEnergy = battle.Energy ?? null;
  state._holySkills = battle.HolyItems?.HolySkills ?? [];
  state._dholySkills = battle.HolyItems?.DHolySkills ?? [];
  log.info('battle units', state._MonsterDatas, state._holySkills, state._dholySkills);
}

/**
 * Stores ids in order of appearance and builds each unit's data at its id. Own units and waves
 * share one array, so ids must differ between the sides; where an id repeats, the unit built last
 * stands for all of them.
 */
function setUnits<Unit extends { Id: number }>(
  own: Unit[],
  waves: Unit[][],
  build: (unit: Unit) => BattleMonsterData,
): void {
  state._attackids = own.map(({ Id }) => Id);
  state._emenyKids = waves.map((wave) => wave.map(({ Id }) => Id));
  state._MonsterDatas = [];
  for (const unit of [...own, ...waves.flat()]) state._MonsterDatas[unit.Id] = build(unit);
}

/** A monster that the tables lack has the values of this battle alone. */
function fromServer(unit: BattleUnitData): BattleMonsterData {
  const row = tables.MonsterData[unit.MonsterId];
  // Copies the row into a new object, so battle values never change the table. A missing row is
  // undefined, which Object.assign skips.
  const monster = Object.assign({}, row, {
    Id: unit.Id,
    MonsterId: unit.MonsterId,
    level: unit.Level,
    hp: unit.Hp,
    curhp: unit.CurHp || unit.Hp,
    fattack: unit.FAttack,
    fdef: unit.FDef,
    mattack: unit.MAttack,
    mdef: unit.MDef,
    miss: unit.Miss,
    hit: unit.Hit,
    crit: unit.Crit,
    skill1id: unit.Skill1Id,
    skill2id: unit.Skill2Id,
    skill3id: unit.Skill3Id,
    damagereduction: unit.DamageReduction,
    totemlist: unit.TotemSkills,
    _attackheightype: row?.attackheightype ?? 0,
  });
  // The table's value holds where the server gives none.
  monster.attackheightype = unit.AttackHeighType ?? monster.attackheightype;
  // From here on 0 counts as not given, unlike attackheightype above: Critdamage 0 with 150 in the
  // table gives 150, while AttackHeighType 0 stays 0.
  monster.critDamage = unit.Critdamage || monster.critDamage;
  monster.toughness = unit.Tenacity || monster.toughness;
  monster.bloodsucking = unit.Suckblood || monster.bloodsucking;
  monster.sunderArmor = unit.Breakarmor || monster.sunderArmor;
  monster.penetrate = unit.Penetration || monster.penetrate;
  monster.rapidly = unit.Overspeed || monster.rapidly;
  monster.block = unit.Block || monster.block;
  monster.attackspeed = unit.AttackSpeed || monster.attackspeed;
  monster.range = unit.Range || monster.range;
  return monster;
}

// What the battle reads

export function getMonsterData(): (BattleMonsterData | undefined)[] | null {
  // Indexed by unit id, not by position: ids 1, 2 and 12 leave holes between them.
  return state._MonsterDatas;
}

export function setBattleBuffValue(value: number): void {
  state._battleBuffValue = value;
}

export function getBattleBuffValue(): number {
  return state._battleBuffValue;
}

export function getDefendInfo(): DefenderInfo {
  state._defendInfo ??= { Level: 1, Name: phrase('Copy.littleM'), HeadId: 1, HeadPic: null };
  return state._defendInfo;
}

/** Whether the battle is one of the adventure board. */
export function isInCopyBattle(): boolean {
  return battleKind(state._BattleType)?.isOnBoard ?? false;
}

/** Battles without a title of their own are called after the board. */
export function getCopyName(): string {
  if (state._isInBattleTest) initLanguageFunc(0);
  const title = battleKind(state._BattleType)?.title;
  if (title) return phrase(title);
  // Reached when the kind has no title. A board battle takes the name of the current board;
  // without a row for it, a fixed phrase is chosen by the id.
  const board = isInCopyBattle() ? tables.CopyDetailsData[state._curcopyId ?? 0] : undefined;
  if (board) return set_lg_func(board.NameId);
  return phrase(state._curcopyId === 9999 ? 'Copy.name1' : 'Copy.noName');
}

// Battles of the developer console

/**
 * Reads "Battle 10003,10004 x 30": monsters and, in the fourth word, totem skills. The console's text comes
 * percent-encoded. Tells whether it was such a command.
 */
export function setTmpTestData(command: string): boolean {
  // "Battle%2010035%2C10001%20x%2031%2C32" gives monsters 10035 and 10001 and totem skills 31 and
  // 32; the third word is skipped.
  const [word, monsters, , totemSkills] = command.split('%20');
  if (word !== 'Battle') return false;
  // Missing words give null, which makes setTestData use its own monsters and no totem skills.
  state._tmpTestData = monsters?.split('%2C') ?? null;
  state._tmpTestTotemData = totemSkills?.split('%2C') ?? null;
  log.info('battle test', state._tmpTestData, state._tmpTestTotemData);
  return true;
}

export function setTestData(): void {
  const totemlist = (state._tmpTestTotemData ?? []).map(Number);
  // Own units count up from 101, so two monsters become 101 and 102. They stay apart from the
  // enemies as long as they do not reach 202.
  const own = (state._tmpTestData ?? [10001, 10002]).map((monster, index) => ({
    Id: 101 + index,
    MonsterId: Number(monster),
    totemlist,
  }));
  // The wave has three places but two ids, and it is used twice, so the places with 204 share one
  // record.
  const wave = [202, 204, 204].map((Id) => ({ Id, MonsterId: 10035, totemlist: [30] }));
  setUnits(own, [wave, wave], forTest);
  state._holySkills = [];
  state._dholySkills = [];
  state._isInBattleTest = true;
}

function forTest(unit: Pick<BattleMonsterData, 'Id' | 'MonsterId' | 'totemlist'>): BattleMonsterData {
  const row = tables.MonsterData[unit.MonsterId];
  // The unit comes after the row, so its Id replaces the monster's own. The row holds skills
  // without a level, which skillId turns into ids as a server reply has them.
  return Object.assign({}, row, unit, {
    level: 1,
    hp: 1000,
    curhp: 1000,
    damagereduction: 0,
    skill1id: skillId(row?.skill1id ?? 0),
    skill2id: skillId(row?.skill2id ?? 0),
    skill3id: skillId(row?.skill3id ?? 0),
    _attackheightype: row?.attackheightype ?? 0,
  });
}
