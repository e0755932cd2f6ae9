/*
 * Turns the entries of the activity plans into rows, with 0 or empty words for missing fields.
 */
import { type EntryPlan, firstEntry, plans, rewardText } from './activities';
import { keyed, type Rows, type WriteText } from './write';

export function actKData(text: WriteText): Rows<'actKData'> {
  const row = (rowid: number, entry: EntryPlan) => ({
    rowid,
    Type: entry.type ?? 0,
    DesId: text(...(entry.words ?? (['', '', ''] as const))),
    value1: entry.place ?? 0,
    value2: entry.amount ?? 0,
    value3: rewardText(entry),
    VipLevel: entry.vipLevel ?? 0,
  });
  // The third entry of activity 7 gets 7001 + 2 = 7003.
  return keyed(
    'rowid',
    plans.flatMap(({ id, entries = [] }) => entries.map((entry, at) => row(firstEntry(id) + at, entry))),
  );
}
