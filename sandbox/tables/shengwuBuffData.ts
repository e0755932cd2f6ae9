import type { Rows, Words, WriteText } from './write';

const names: readonly Words[] = [
  ['攻击', '攻擊', 'Attack'],
  ['生命', '生命', 'Health'],
  ['物防', '物防', 'Physical Defense'],
  ['魔防', '魔防', 'Magic Defense'],
  ['攻击加成', '攻擊加成', 'Attack bonus'],
  ['生命加成', '生命加成', 'Health bonus'],
];

export function shengwuBuffData(text: WriteText): Rows<'shengwuBuffData'> {
  return Object.fromEntries(names.map((name, index) => [index + 1, { buffNameId: text(...name) }]));
}
