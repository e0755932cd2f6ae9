/*
 * Makes a row for each kind of work. The place in the list sets id, level and time together: the
 * third kind gets id 3, level 11 and time 180, so reordering the kinds changes what each demands.
 */
import { keyed, type Rows, type Words, type WriteText } from './write';

/** From the easiest work to the hardest. */
const kinds: Words[] = [
  ['打扫', '打掃', 'Sweep the huts'],
  ['挑水', '挑水', 'Carry water'],
  ['采果子', '採果子', 'Pick berries'],
  ['砍柴', '砍柴', 'Chop wood'],
  ['喂怪兽', '餵怪獸', 'Feed the monsters'],
  ['种向日葵', '種向日葵', 'Plant sunflowers'],
  ['修围墙', '修圍牆', 'Mend the fence'],
  ['打磨石器', '打磨石器', 'Grind stone tools'],
  ['搬石头', '搬石頭', 'Haul stones'],
  ['雕刻图腾', '雕刻圖騰', 'Carve totems'],
];

export function slaves(text: WriteText): Rows<'slaves'> {
  const row = (name: Words, index: number) => ({
    id: index + 1,
    level: 1 + 5 * index,
    DesId: text(...name),
    time: 60 * (index + 1),
  });
  return keyed('id', kinds.map(row));
}
