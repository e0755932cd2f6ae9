/*
 * Lists the lines of the player's statistics from two sources: the fixed counts, marked with
 * numType 1, and the research effects, marked with numType 2. Both share one set of row numbers,
 * so the kind of an effect must not be one of the numbers in statistics.
 */
import type { StatisticsRow } from '../../src/home/menu/records';
import { effects } from './NeiChengTecData';
import { keyed, type Rows, type Words, type WriteText } from './write';

/** Groups of the player's statistics. */
const group = { power: 1, conquest: 2, development: 3, monsters: 4, others: 5 } as const;

/** What is counted. What research has improved stands behind them, by the number of the effect. */
export const statistics = {
  monsterPower: 101,
  buildingPower: 102,
  researchPower: 103,
  buildingLevels: 104,
  researchLevels: 105,
  monsters: 106,
} as const;

/**
 * These carry their group with them, unlike the effects, whose group follows from their number.
 */
const counts: [id: number, group: number, name: Words][] = [
  [statistics.monsterPower, group.power, ['怪兽战力', '怪獸戰力', 'Power of the monsters']],
  [statistics.buildingPower, group.power, ['建筑战力', '建築戰力', 'Power of the buildings']],
  [statistics.researchPower, group.power, ['科技战力', '科技戰力', 'Power of research']],
  [statistics.buildingLevels, group.others, ['建筑总等级', '建築總等級', 'Building levels']],
  [statistics.researchLevels, group.others, ['科技总等级', '科技總等級', 'Research levels']],
  [statistics.monsters, group.others, ['怪兽数量', '怪獸數量', 'Monsters']],
];

export function InformationData(text: WriteText): Rows<'InformationData'> {
  return keyed('rowid', [
    ...counts.map(([rowid, nType, name]) => ({ rowid, nType, nameId: text(...name), numType: 1 })),
    ...Object.values(effects).map(
      ({ kind, name }): StatisticsRow => ({
        rowid: kind,
        nType: groupOf(kind),
        nameId: text(...name),
        numType: 2,
      }),
    ),
  ]);
}

function groupOf(effect: number): number {
  // The number of an effect decides its group: 9 is still development, 10 to 29 are monsters, and
  // 30 and above are conquest. A new effect must be numbered with this in mind.
  if (effect < 10) return group.development;
  return effect < 30 ? group.monsters : group.conquest;
}
