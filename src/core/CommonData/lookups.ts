import { log, type TextKey } from '#engine';
import { phrase } from '../../texts/phrases';
import { ItemId, readMonsterItem } from '../tables/ids';
import type {
  ConstantName,
  ItemRow,
  ItemWay,
  LegionRightRow,
  MonsterRow,
  SlotLevel,
  StarEnergy,
  TextId,
} from '../tables/rows';
import { allRows, readList, tables } from '../tables/tables';
import { set_lg_func } from './language';
import { state } from './state';

/** The value of a named constant: a number or a JSON text, as its name in `ConstantName` says. */
export function getConstantData(name: ConstantName): string | undefined {
  const row = tables.ConstantData[name];
  if (!row) log.info('no valuse:', name);
  return row?.EnvValue;
}

// Items

/** The row of anything a player can own. */
export function getItemCfg(id: number | string): ItemRow | MonsterRow | undefined {
  const monster = tables.MonsterData[readMonsterItem(id).MonsterId];
  if (monster) return monster;
  const item = Number(id);
  return item >= 1000 && item <= 1100 ? tables.BuyMoneyData[item] : tables.PropsItemsData[item];
}

const currencyNames: Record<number, TextKey> = {
  [ItemId.diamonds]: 'AutoTrans.D3007001',
  [ItemId.stamina]: 'AutoTrans.D3007004',
  [ItemId.sun]: 'AutoTrans.D3007002',
  [ItemId.friendship]: 'AutoTrans.D3007006',
  [ItemId.wood]: 'AutoTrans.3dcb080',
  [ItemId.stone]: 'AutoTrans.D3007003',
  [ItemId.activity]: 'AutoTrans.D3007005',
  [ItemId.allianceCoins]: 'AutoTrans.D3007007',
  [ItemId.bladeCoins]: 'AutoTrans.D3007008',
  [ItemId.coupons]: 'AutoTrans.D3007010',
};

export function getCurrencyName(id: number): string | undefined {
  const name = currencyNames[id];
  return name && phrase(name);
}

/** What the ways to obtain an item are called; the text with this id lists them. */
export function getWayLables(id: TextId): string[] {
  return readList<ItemWay>(set_lg_func(id)).map(({ getway }) => {
    const jump = tables.SkipData[getway];
    return jump ? set_lg_func(jump.desid) : '';
  });
}

// Monsters

/** How much star energy is missing to the next star and to the last one; null at the last. */
export function getStarExp(star: number, held: number): { curExp: number; MaxExp: number } | null {
  const needs = readList<StarEnergy>(getConstantData('xingjiduiyingnengliang'));
  const next = needs.find(({ Star }) => Star === star);
  if (!next) return null;
  const all = needs.reduce((sum, { Star, energy }) => (Star >= star ? sum + energy : sum), 0);
  return { curExp: next.energy - held, MaxExp: all - held };
}

/** How many places the formation has at a player level. */
export function getMonsterBoxNum(level = playerLevel()): number {
  return Math.max(0, ...formationPlaces().flatMap(({ Id, Level }) => (Level <= level ? [Id] : [])));
}

/** The next place of the formation and the level that opens it; zeros when all are open. */
export function getNextMonsterBoxNum(level = playerLevel()): SlotLevel {
  return formationPlaces().find(({ Level }) => Level > level) ?? { Id: 0, Level: 0 };
}

function formationPlaces(): SlotLevel[] {
  return readList(getConstantData('Guaishouzhenwei'));
}

function playerLevel(): number {
  return state._playerInfo?.Level ?? 1;
}

/** How many monsters the player may keep. */
export function getMaxMonsterNum(): number {
  return tables.PlayerLevData[playerLevel()]?.putlimit ?? 0;
}

/** The highest level of a skill, by its base id. */
export function getSkillMaxLevel(skill: number): number {
  let highest = 0;
  for (const row of allRows('monsterNewSkillData')) {
    if (row.skilltype !== skill || row.level <= highest) continue;
    highest = row.level;
    if (row.IsLevUp === 0) break;
  }
  return highest;
}

// Legion and VIP

const legionRoles: Record<number, { column: keyof LegionRightRow; place: number }> = {
  101: { column: 'elite', place: 3 },
  102: { column: 'officer', place: 2 },
  103: { column: 'leader', place: 1 },
  104: { column: 'member', place: 4 },
};

export function checkLegionIsCanDo(right: number, role: number): boolean {
  const column = legionRoles[role]?.column;
  return column !== undefined && tables.GroupPowerData[right]?.[column] === 1;
}

/** The place of a role in lists of members, the leader's first. */
export function getRoleIndex(role: number): number | undefined {
  return legionRoles[role]?.place;
}

/** Which of the five VIP groups a level belongs to. */
export function getVipPeriod(level: number): number {
  return [3, 6, 9, 12].filter((last) => level > last).length;
}
