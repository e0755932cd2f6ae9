import { tables } from '../../core/tables/tables';

declare module '../../core/tables/rows' {
  interface Tables {
    AttrRatingsData: GradeRow;
  }
}

/** The four values that get a grade, in the order in which they are shown. */
export interface Stats {
  attack: number;
  hp: number;
  /** Physical and magic defence. */
  wulify: number;
  mofafy: number;
}

interface GradeRow extends Record<keyof Stats, number | string> {
  /** 1: values from this one on; 2: a range such as "100-200"; 3: values below this one. */
  type: number;
}

const stats = ['attack', 'hp', 'wulify', 'mofafy'] as const;

/**
 * The grade of each value, or 0. The last row that fits counts. Some boxes count the bound of the lowest grade to it
 * (`withBound`), others do not.
 */
export function gradesOf(values: Stats, withBound = false): number[] {
  const rows = Object.entries(tables.AttrRatingsData);
  return stats.map((stat) => {
    const fitting = rows.filter(([, row]) => row && fits(row, row[stat], values[stat], withBound));
    return Number(fitting.at(-1)?.[0] ?? 0);
  });
}

function fits({ type }: GradeRow, bound: number | string, value: number, withBound: boolean): boolean {
  if (type === 1) return value >= Number(bound);
  if (type === 3) return value < Number(bound) || (withBound && value === Number(bound));
  const [lower, upper] = String(bound).split('-').map(Number);
  return value >= lower! && value <= upper!;
}
