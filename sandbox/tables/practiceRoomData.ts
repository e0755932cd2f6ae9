import type { Rows, Words, WriteText } from './write';

const lines: Words[] = [
  // Monsters in training.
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
  // An adventurer on the way with his team.
  ['跟紧我，别掉队！', '跟緊我，別掉隊！', 'Stay close to me!'],
  ['前面好像有宝箱！', '前面好像有寶箱！', 'Is that a chest up there?'],
  ['谁带了地图？', '誰帶了地圖？', 'Who has brought the map?'],
  ['再走一层就休息。', '再走一層就休息。', 'One more floor, then we rest.'],
  ['部落等着我们的好消息！', '部落等著我們的好消息！', 'The tribe waits for good news!'],
  // The monsters of his team.
  ['我闻到了晚饭的味道。', '我聞到了晚飯的味道。', 'I smell dinner.'],
  ['台阶怎么这么多？', '臺階怎麼這麼多？', 'Why are there so many steps?'],
  ['守卫在哪里？我不怕！', '守衛在哪裡？我不怕！', 'Where are the guards? I am not afraid!'],
  ['能不能背我一会儿？', '能不能背我一會兒？', 'Can you carry me for a bit?'],
  ['这块石头可以吃吗？', '這塊石頭可以吃嗎？', 'Can I eat this stone?'],
  // The monsters of a friend, at home.
  ['欢迎来我们部落！', '歡迎來我們部落！', 'Welcome to our tribe!'],
  ['你带好吃的了吗？', '你帶好吃的了嗎？', 'Have you brought snacks?'],
  ['我们的城墙最漂亮！', '我們的城牆最漂亮！', 'Our walls are the prettiest!'],
  ['常来玩呀！', '常來玩呀！', 'Come again soon!'],
  ['散步最舒服了。', '散步最舒服了。', 'Nothing beats a walk.'],
];

/** What monsters and adventurers say, five or ten lines for each occasion. */
export function practiceRoomData(text: WriteText): Rows<'practiceRoomData'> {
  return Object.fromEntries(lines.map((line, index) => [index + 1, { desId: text(...line) }]));
}
