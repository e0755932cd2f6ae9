/*
 * For player levels 1 to 80, writes limits that rise with the level: at 10, `monlv` is 25 and
 * `putlimit` 75.
 */
import { keyed, type Rows, range } from './write';

const lastPlayerLevel = 80;

export function PlayerLevData(): Rows<'PlayerLevData'> {
  return keyed(
    'rowid',
    range(1, lastPlayerLevel).map((level) => ({
      rowid: level,
      monlv: Math.min(10 + Math.ceil(level * 1.5), 100),
      putlimit: 50 + 5 * Math.floor(level / 2),
      getsp: 20,
    })),
  );
}
