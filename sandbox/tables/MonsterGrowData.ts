/*
 * Writes a row for each star of each monster and boss twin, with one share for all five stats.
 */
import { monsters } from '../monsters';
import { bossOf } from './MonsterData';
import { keyed, type Rows } from './write';

/** Growth by stars, in ten-thousandths of what a level adds. */
export const growth = [10000, 11500, 13500, 16000, 19000, 23000];

/**
 * The star is the last digit, so it must stay below 10: 10019 with 3 stars is 100193.
 */
export function growthRowId(monster: number, star: number): number {
  return monster * 10 + star;
}

export function MonsterGrowData(): Rows<'MonsterGrowData'> {
  // The Set drops the doubles of monsters that are their own boss.
  return keyed(
    'Id',
    [...new Set([...monsters.keys()].flatMap((id) => [id, bossOf(id)]))].flatMap((MonsterId) =>
      growth.map((grown, index) => ({
        Id: growthRowId(MonsterId, index + 1),
        MonsterId,
        Star: index + 1,
        HpStarAdd: grown,
        FAStarAdd: grown,
        MAStarAdd: grown,
        FDStarAdd: grown,
        MDStarAdd: grown,
      })),
    ),
  );
}
