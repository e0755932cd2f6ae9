/*
 * Writes the experience that each level asks for: 58 at level 1, 0 at level 100, the last.
 */
import { keyed, type Rows, range } from './write';

const lastMonsterLevel = 100;

export function MonsterUpgradeData(): Rows<'MonsterUpgradeData'> {
  return keyed(
    'level',
    range(1, lastMonsterLevel).map((level) => ({
      level,
      exp: level < lastMonsterLevel ? 50 * level + 8 * level ** 2 : 0,
    })),
  );
}
