import { type Look, looks } from './buffs';
import type { Rows } from './write';

/** From this number on they harm the unit. */
const firstHarm = 90101;

/** Arrows that tell of a change once. All others show as long as they last. */
const changes = /^(attack|defence|magicDefence|healing|health|aim)(Up|Down)$|^(haste|slow|armourBreak)$/;

/** The middle of a body, as a share of the height of its bar. */
const middle = 0.36;

export function battleBuffData(): Rows<'battleBuffData'> {
  const names = Object.keys(looks) as Look[];
  return Object.fromEntries(
    names.map((name) => [
      looks[name],
      {
        isnegative: looks[name] >= firstHarm ? 1 : 0,
        ename: `buff_${name}`,
        height: middle,
        playtime: changes.test(name) ? 1 : 0,
        textname: name,
        icon: name,
        rowid: looks[name],
      },
    ]),
  );
}
