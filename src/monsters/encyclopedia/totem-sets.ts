import type { TotemRow } from '../../core/tables/rows';
import { allRows } from '../../core/tables/tables';
import { inRows } from '../../ui/lists/in-rows';

/** The totems of one set and one quality. */
export interface TotemSetGroup {
  /** The set. */
  Id: number;
  /** The quality. */
  Star: number;
  Items: TotemRow[];
}

/** The level at which they are shown: the last one. */
export const SHOWN_LEVEL = 15;

const TILES = 3;
const GREY = 1;
/** Not part of the collection, and neither are offerings, whose numbers begin above 90. */
const BEGINNERS_SET = 1;
const LAST_SET = 90;

/** The sets of a quality in rows, the latest first; 0 shows all but the grey ones. */
export function setsOf(quality: number): TotemSetGroup[][] {
  const groups = new Map<string, TotemSetGroup>();
  for (const row of allRows('TotemData')) {
    if (row.type === BEGINNERS_SET || row.type > LAST_SET) continue;
    if (quality === 0 ? row.start === GREY : row.start !== quality) continue;
    const key = `${row.type} ${row.start}`;
    const group = groups.get(key) ?? { Id: row.type, Star: row.start, Items: [] };
    group.Items.push(row);
    groups.set(key, group);
  }
  const sets = [...groups.values()].sort((one, other) => other.Id - one.Id);
  return inRows(sets, TILES);
}
