import type { Rows, Words, WriteText } from './write';

/** The tasks that the bosses of adventures set. */
const tasks: Record<number, Words> = {
  800001: ['没有怪兽倒下', '沒有怪獸倒下', 'No monster falls'],
  800002: ['掷骰子不超过{0}次', '擲骰子不超過{0}次', 'Roll at most {0} times'],
  800003: ['掷骰子不超过{0}次', '擲骰子不超過{0}次', 'Roll at most {0} times'],
};

export function MissonBassData(text: WriteText): Rows<'MissonBassData'> {
  return Object.fromEntries(
    Object.entries(tasks).map(([id, name]) => [id, { nameid: text(...name), gotoid: 0 }]),
  );
}
