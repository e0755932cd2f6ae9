import type { PetRecord } from '../../core/records';
import type { MonsterRow } from '../../core/tables/rows';
import { monsterRow } from './line-up';

/** So many monsters of one kind. */
export interface KindCount {
  /** From 1 on. */
  Type: number;
  Count: number;
}

/** What a team is made of, by the height at which its monsters move. */
export interface BriefingRecord {
  Title: string;
  /** Its power. */
  Value: number;
  High: KindCount[];
  Mid: KindCount[];
  Low: KindCount[];
}

export function brief(
  Title: string,
  Value: number,
  team: readonly Pick<PetRecord, 'MonsterId'>[],
  typeOf: (row: MonsterRow) => number,
): BriefingRecord {
  const rows = team.flatMap((monster) => monsterRow(monster) ?? []);
  const count = (isHere: (height: number) => boolean): KindCount[] => {
    const types = rows.filter((row) => isHere(row.flyheightype)).map(typeOf);
    return [1, 2, 3]
      .map((Type) => ({ Type, Count: types.filter((type) => type === Type).length }))
      .filter(({ Count }) => Count > 0);
  };
  return {
    Title,
    Value,
    High: count((height) => height >= 2),
    Mid: count((height) => height === 1),
    Low: count((height) => height === 0),
  };
}
