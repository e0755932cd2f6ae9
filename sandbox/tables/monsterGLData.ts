/*
 * Builds a table of six scan costs, one for each pair of kind 1 to 3 and count 1 or 2, keyed from
 * 1 on in the order of the list.
 */
import type { ScanCostRow } from '../../src/draws/radar/records';
import type { Rows } from './write';

/**
 * Rows spread these zeros first, so each names just the one cost that it has.
 */
const free = { liCost: 0, heCost: 0, diaCost: 0 };

/** Ten scans with diamonds are cheaper than ten times one. */
const costs: ScanCostRow[] = [
  { ...free, kinds: 1, count: 1, liCost: 1 },
  { ...free, kinds: 1, count: 2, liCost: 10 },
  { ...free, kinds: 2, count: 1, heCost: 1 },
  { ...free, kinds: 2, count: 2, heCost: 10 },
  { ...free, kinds: 3, count: 1, diaCost: 100 },
  { ...free, kinds: 3, count: 2, diaCost: 900 },
];

export function monsterGLData(): Rows<'monsterGLData'> {
  return Object.fromEntries(costs.map((row, index) => [index + 1, row]));
}
