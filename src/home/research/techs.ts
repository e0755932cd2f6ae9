import { tables } from '../../core/tables/tables';
import type { TechRow } from './records';

const numbers = [
  'rowid',
  'bigtype',
  'index',
  'level',
  'lvlimit',
  'layer',
  'teclv',
  'costwood',
  'coststone',
  'costcoin',
  'needtime',
  'value',
  'smalltype',
  'addce',
] as const;

let source: unknown;
let rows: TechRow[] = [];

/** All levels of all techs, by their row ids. The table may hold numbers as text, or nothing for a 0: here they are numbers. */
export function techRows(): readonly TechRow[] {
  if (source !== tables.NeiChengTecData) {
    source = tables.NeiChengTecData;
    rows = Object.values(tables.NeiChengTecData).flatMap((row) => (row ? withNumbers(row) : []));
  }
  return rows;
}

export function techRow(branch: number, tech: number, level: number): TechRow | undefined {
  return techRows().find((row) => row.bigtype === branch && row.index === tech && row.level === level);
}

/** What the rows of one tech have in common. */
export function techOf(rowid: number): number {
  return Math.floor(rowid / 100);
}

function withNumbers(row: TechRow): TechRow {
  return { ...row, ...Object.fromEntries(numbers.map((name) => [name, Number(row[name] ?? 0)])) };
}
