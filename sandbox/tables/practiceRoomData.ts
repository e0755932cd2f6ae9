import type { Rows, WriteText } from './write';

export function practiceRoomData(text: WriteText): Rows<'practiceRoomData'> {
  return { 1: { desId: text('再来一次！', '再來一次！', 'Once more!') } };
}
