import type { TotemRow, TotemStat } from '../../src/core/tables/rows';
import { range } from './write';

/** The columns of the attributes, from `TypeId` 1 on. */
const columns: readonly TotemStat[] = [
  'attack',
  'attackJC',
  'fdef',
  'fdefJC',
  'mdef',
  'mdefJC',
  'hp',
  'hpJC',
  'sbi',
  'mzhong',
  'bji',
  'bjijc',
  'rxing',
  'xxue',
  'pjia',
  'ctuo',
  'gdan',
  'jsu',
];

/** The main attribute of a totem by the place that it fits: attack, both defences, health, critical hits, haste. */
const main = [1, 3, 5, 7, 11, 18];

/** What good totems raise besides, one for each quality above grey. */
const more = [8, 2, 9, 14, 10, 12, 13, 4, 15, 16, 6, 17];

/** What a kind of totem raises, its main attribute first. Offerings raise nothing. */
export function attributesOf({ location, start, type }: TotemRow): number[] {
  if (type > 90) return [];
  const first = 2 * type + location;
  return [main[location - 1]!, ...range(1, start - 1).map((step) => more[(first + step) % more.length]!)];
}

export function columnOf(TypeId: number): TotemStat {
  return columns[TypeId - 1]!;
}

/** Whether it adds so many percent of what the monster has itself. */
export function isPercentage(TypeId: number): boolean {
  return columnOf(TypeId).endsWith('JC');
}

export function amountAt(row: TotemRow, TypeId: number, level: number): number {
  const column = columnOf(TypeId);
  return (row[column] + row[`${column}Add`] * (level - 1)) / 100;
}
