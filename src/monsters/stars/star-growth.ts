import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { allRows, tables } from '../../core/tables/tables';

/**
 * What each level adds with so many stars: attack, health and both defences, as players see them, in
 * ten-thousandths.
 */
export function growthOf({ MonsterId }: Pick<PetRecord, 'MonsterId'>, star: number): number[] {
  const row = tables.MonsterData[MonsterId];
  const growth = allRows('MonsterGrowData').find(
    (grow) => grow.MonsterId === MonsterId && grow.Star === star,
  );
  if (!row || !growth) return [0, 0, 0, 0];
  const attack = row.fattack > 0 ? growth.FAStarAdd * row.fattacklvadd : growth.MAStarAdd * row.mattacklvadd;
  return [
    attack,
    growth.HpStarAdd * row.hplvadd,
    growth.FDStarAdd * row.fdeflvadd,
    growth.MDStarAdd * row.mdeflvadd,
  ].map((value) => value / CommonData.getUpLevelAtt());
}
