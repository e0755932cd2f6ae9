import type { Rows, Words, WriteText } from './write';

const lines: Words[] = [
  ['再来一次！', '再來一次！', 'Once more!'],
  ['我感觉更强壮了！', '我感覺更強壯了！', 'I feel stronger already!'],
  ['今天吃什么？', '今天吃什麼？', "What's for dinner?"],
  ['一、二、三……四是什么？', '一、二、三……四是什麼？', 'One, two, three… what comes next?'],
  ['看我的拳头！', '看我的拳頭！', 'Look at my fists!'],
  ['就休息一小会儿……', '就休息一小會兒……', 'Just a little rest…'],
  ['谁踩了我的尾巴？', '誰踩了我的尾巴？', 'Who stepped on my tail?'],
  ['我们什么时候出发？', '我們什麼時候出發？', 'When do we set out?'],
  ['汗水是勇士的勋章！', '汗水是勇士的勳章！', 'Sweat is a medal!'],
  ['部落由我来守护！', '部落由我來守護！', 'I will guard the tribe!'],
];

/** Its rows 1 to 10 are the lines of monsters in training. */
export function practiceRoomData(text: WriteText): Rows<'practiceRoomData'> {
  return Object.fromEntries(lines.map((line, index) => [index + 1, { desId: text(...line) }]));
}
