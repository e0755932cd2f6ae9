/*
 * Gives each bargain a row under its own id, with its name.
 */
import { bargains } from '../packs';
import { keyed, type Rows, type WriteText } from './write';

export function actxdlbData(text: WriteText): Rows<'actxdlbData'> {
  return keyed(
    'rowid',
    bargains.map(({ id, name }) => ({ rowid: id, nameid: text(...name) })),
  );
}
