import { weekOf } from '../dates';
import { keyed, type Rows } from './write';

/** Days of a spreadsheet before those of the servers. */
const epoch = 25569;

/** The daily recharge and the small packs begin anew each week. The table tells the end of that in which it is written. */
export function actZX2Data(): Rows<'actZX2Data'> {
  const today = Math.floor((Date.now() / 1000 + 8 * 3600) / 86400);
  const enddate = epoch + 7 * (weekOf(today) + 1) - 3;
  return keyed(
    'rowid',
    [601, 701].map((actid, index) => ({ rowid: index + 1, actid, enddate })),
  );
}
