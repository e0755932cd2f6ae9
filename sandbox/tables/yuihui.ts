import type { Rows, WriteText } from './write';
import { YuehuiData } from './YuehuiData';

/** What friends do on a date, as older screens read it. They never offer the last one. */
export function yuihui(text: WriteText): Rows<'yuihui'> {
  const rows = Object.values(YuehuiData(text)).map(({ Id, close, DesId, tim }) => [
    Id,
    { Id, close, DesId, tim, cont: '' },
  ]);
  return Object.fromEntries(rows);
}
