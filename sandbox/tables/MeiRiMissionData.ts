/*
 * Builds the rows of the daily missions from a short list. An entry names a deed, whose id and
 * words come from the shared `deeds`, and adds target, activity, level and pay. The number of a
 * row comes from its place in the list.
 */
import { deeds } from '../task-kinds';
import { filled, type Goods, goodsText, type Rows, type WriteText } from './write';

type Mission = [deed: keyof typeof deeds, target: number, activity: number, level: number, pays: Goods];

/**
 * Id of the first mission. The others follow in order, so 'harvests', the third, is 2003; a
 * mission put in anywhere but at the end shifts the ids behind it.
 */
const first = 2001;

/** What is asked of the player each day. */
const missions: readonly Mission[] = [
  ['visits', 1, 10, 1, { 10004: 1000 }],
  ['victories', 3, 25, 1, { 10003: 60, 10004: 1000 }],
  ['harvests', 3, 15, 1, { 10014: 500, 10015: 500 }],
  ['rolls', 6, 15, 1, { 10001: 10 }],
  ['constructions', 2, 20, 1, { 10014: 800, 20401: 1 }],
  ['meals', 2, 10, 5, { 10004: 1500 }],
  ['sweeps', 3, 10, 5, { 10004: 2000 }],
  ['climbs', 3, 15, 6, { 10023: 10 }],
  ['lessons', 2, 10, 8, { 20101: 2 }],
  ['researches', 2, 10, 9, { 20411: 1 }],
  ['carvings', 2, 10, 12, { 99731: 1 }],
  ['hunts', 2, 10, 8, { 10014: 1000, 10015: 1000 }],
  ['prayers', 1, 10, 18, { 511101: 1 }],
  ['bossFights', 1, 10, 22, { 20102: 1 }],
];

export function MeiRiMissionData(text: WriteText): Rows<'MeiRiMissionData'> {
  return Object.fromEntries(
    missions.map(([deed, tot, active, openlev, pays], index) => {
      const { id, name, about } = deeds[deed];
      const texts = { nameid: text(...filled(name, tot)), desid: text(...about) };
      return [first + index, { ...texts, tot, active, openlev, jl: goodsText(pays), typeid: id }];
    }),
  );
}
