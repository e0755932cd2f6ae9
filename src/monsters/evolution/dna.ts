import type { DnaNode } from '../../core/records';
import { allRows, readList } from '../../core/tables/tables';
import type { DnaCost, DnaRow, DnaValue } from '../tables';

/** The nodes of a page: four small ones, and then a big one. */
export const PAGE = 5;
/** Where small nodes end. */
export const LAST_LEVEL = 5;

export function dnaRow({ EvolveId }: DnaNode): DnaRow | undefined {
  return allRows('monsterJinHuaData').find((row) => row.jinId2 === EvolveId);
}

/** What a node does at its level and at the next one. */
export function valuesOf(row: DnaRow, level: number): { now: DnaValue; next: DnaValue; isLast: boolean } {
  const values = readList<DnaValue>(row.desValue1);
  const last = values.at(-1) ?? { Lv: 0, Value: 0, Type: 2 };
  return { now: values[level] ?? last, next: values[level + 1] ?? last, isLast: level >= last.Lv };
}

/** What a small node costs at a level. */
export function costOf(row: DnaRow, level: number): number | undefined {
  return readList<DnaCost>(row.needexpList)[level]?.Cost;
}

/** The level that a big node has with so much experience, what is left, and what the next level takes. */
export function levelWith(row: DnaRow, experience: number): { level: number; rest: number; need: number } {
  const needs = readList<DnaCost>(row.needexpList2).map(({ Cost }) => Cost);
  let [level, rest] = [0, experience];
  // What stands for the last level is never taken.
  while (level < needs.length - 1 && rest >= needs[level]!) {
    rest -= needs[level]!;
    level += 1;
  }
  return { level, rest, need: needs[level] ?? 0 };
}

/** Whether all nodes of a page have come to their end. */
export function isComplete(page: readonly DnaNode[]): boolean {
  return (
    page.length === PAGE && page.every(({ EvolveLv }, index) => EvolveLv >= (index < 4 ? LAST_LEVEL : 1))
  );
}
