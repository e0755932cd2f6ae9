/*
 * Keeps the bounty missions as records by row number and writes the table from that same map, so
 * that ids and targets agree in both. Names and descriptions come from the shared `deeds`. The
 * level stays in the records; the rows do not carry it.
 */
import { type Deed, deeds } from '../task-kinds';
import { filled, type Goods, goodsText, type Rows, type WriteText } from './write';

interface Bounty {
  deed: Deed;
  target: number;
  /** The player's level from which on it is offered. */
  level: number;
  pays: Goods;
}

/**
 * Deed, target, level and pay, in this order. Numbers count from 5001 by place, so 'rolls', the
 * third, is 5003, and an entry put in before it would renumber it.
 */
const list: readonly [Deed, number, number, Goods][] = [
  ['victories', 3, 1, { 10001: 10, 10004: 1500 }],
  ['harvests', 4, 1, { 10014: 600, 10015: 600 }],
  ['rolls', 5, 1, { 10001: 10, 10018: 20 }],
  ['constructions', 2, 1, { 10014: 500, 10018: 20 }],
  ['meals', 2, 5, { 10004: 2000, 10018: 20 }],
  ['sweeps', 3, 5, { 10004: 1500, 20101: 2 }],
  ['climbs', 2, 6, { 10023: 10, 10018: 30 }],
  ['lessons', 2, 8, { 10001: 10, 20101: 3 }],
  ['hunts', 2, 8, { 10014: 800, 10018: 30 }],
  ['carvings', 2, 12, { 10018: 30, 99731: 1 }],
];

/** What the older association's bounty missions are put together from, by the numbers of their rows. */
export const bountyTasks: ReadonlyMap<number, Bounty> = new Map(
  list.map(([deed, target, level, pays], index) => [5001 + index, { deed, target, level, pays }]),
);

export function MissionData(text: WriteText): Rows<'MissionData'> {
  const rows = [...bountyTasks].map(([Id, { deed, target, pays }]) => {
    const { name, about } = deeds[deed];
    const texts = { NameId: text(...filled(name, target)), DesId: text(...about) };
    return [Id, { Id, ...texts, tot: target, jl: goodsText(pays) }];
  });
  return Object.fromEntries(rows);
}
