import { CommonData } from '../../core/CommonData';
import { skillIdsOf } from '../../core/tables/ids';
import type { MonsterRow } from '../../core/tables/rows';
import { allRows, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { PreviewRecord } from '../records';
import { MOST_STARS } from '../stars/star-energy';

const LAST_LEVEL = 100;
const LAST_SKILL_LEVEL = 5;

type Strength = Pick<PreviewRecord, 'Level' | 'CE' | 'Hp' | 'FAttack' | 'MAttack' | 'FDef' | 'MDef'>;

/** A monster with so many stars; with all of them it has its last level too, as far as the tables tell that. */
export function previewOf(row: MonsterRow, Star: number): PreviewRecord {
  return {
    ...strengthOf(row, Star),
    MonsterId: row.Id,
    Star,
    ...skillIdsOf(row, LAST_SKILL_LEVEL),
    AttackHeighType: row.attackheightype,
    AddValueList: [0, 0, 0, 0, 0],
    chipCount: -1,
    chipTotal: -1,
    haveItem: 0,
  };
}

function strengthOf(row: MonsterRow, stars: number): Strength {
  const highest = stars === MOST_STARS ? tables.MonsterMAXData[row.Id] : undefined;
  const { hp, fattack, mattack, fdef, mdef } = highest ?? row;
  return {
    Level: highest ? LAST_LEVEL : 1,
    CE: highest?.CE ?? powerOf(row),
    Hp: hp,
    FAttack: fattack,
    MAttack: mattack,
    FDef: fdef,
    MDef: mdef,
  };
}

/** About how strong a young monster is. */
function powerOf({ mattack, fattack, fdef, mdef, hp }: MonsterRow): number {
  return Math.floor((4.1 * (mattack + fattack)) / 10 + (26.6 * fdef) / 10 + (26.6 * mdef) / 10 + hp / 10);
}

/** What each level adds to a monster with so many stars, in the order of `AddValueList`. */
export function getGrowUpValues(row: MonsterRow, stars: number): string[] {
  const growth = allRows('MonsterGrowData').find((grow) => grow.MonsterId === row.Id && grow.Star === stars);
  if (!growth) return [];
  const values = [
    growth.HpStarAdd * row.hplvadd,
    growth.FAStarAdd * row.fattacklvadd,
    growth.FDStarAdd * row.fdeflvadd,
    growth.MAStarAdd * row.mattacklvadd,
    growth.MDStarAdd * row.mdeflvadd,
  ];
  const word = phrase(['成长', '成長', '+']);
  // Halves go up.
  const tenths = (value: number): number => Math.floor(value / CommonData.getUpLevelAtt() / 1000 + 0.5);
  return values.map((value) => `(${word}${(tenths(value) / 10).toFixed(1)})`);
}
