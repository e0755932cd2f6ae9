/*
 * Lists the activities under their own ids, with names and the numbers of their tags.
 */
import { plans, tags } from './activities';
import { keyed, type Rows, type WriteText } from './write';

export function actZXData(text: WriteText): Rows<'actZXData'> {
  return keyed(
    'rowid',
    plans.map(({ id, name, tag }) => ({ rowid: id, TitleId: text(...name), stat: tags[tag] })),
  );
}
