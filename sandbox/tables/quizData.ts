/*
 * Holds twenty quiz questions with their answers in three languages and turns each into a row of
 * text ids. The right answer stands first in its question and so lands in ansId1; nothing here
 * shuffles them. Questions may have fewer than four answers, and the fields left over then get the
 * id of an empty text.
 */
import { keyed, type Rows, type Words, type WriteText } from './write';

/**
 * Position alone marks the right answer, so it has to follow the question directly. The type
 * allows any number of wrong answers, but a row has room for three: a fourth would be dropped
 * silently.
 */
type Quiz = readonly [question: Words, right: Words, ...wrong: Words[]];

/** What the wise old tree asks. */
// biome-ignore format: one question a line reads like a table
const questions: readonly Quiz[] = [
  [['向日葵为什么叫向日葵？', '向日葵為什麼叫向日葵？', 'Why are sunflowers called that?'], ['花盘会朝着太阳转', '花盤會朝著太陽轉', 'They turn to the sun'], ['它们只在白天长大', '它們只在白天長大', 'They grow only by day'], ['它们是太阳种下的', '它們是太陽種下的', 'The sun has planted them'], ['它们晚上会发光', '它們晚上會發光', 'They glow at night']],
  [['熊猫最爱吃什么？', '熊貓最愛吃什麼？', 'What do pandas like best?'], ['竹子', '竹子', 'Bamboo'], ['小鱼', '小魚', 'Small fish'], ['蜂蜜', '蜂蜜', 'Honey'], ['坚果', '堅果', 'Nuts']],
  [['蜘蛛有几条腿？', '蜘蛛有幾條腿？', 'How many legs does a spider have?'], ['八条', '八條', 'Eight'], ['六条', '六條', 'Six'], ['四条', '四條', 'Four'], ['十条', '十條', 'Ten']],
  [['哪种动物会变颜色？', '哪種動物會變顏色？', 'Which animal changes its colour?'], ['变色龙', '變色龍', 'The chameleon'], ['斑马', '斑馬', 'The zebra'], ['企鹅', '企鵝', 'The penguin'], ['骆驼', '駱駝', 'The camel']],
  [['骆驼的驼峰里装着什么？', '駱駝的駝峰裡裝著什麼？', 'What is in the hump of a camel?'], ['脂肪', '脂肪', 'Fat'], ['清水', '清水', 'Water'], ['沙子', '沙子', 'Sand'], ['空气', '空氣', 'Air']],
  [['世界上最大的动物是谁？', '世界上最大的動物是誰？', 'Which is the largest animal of all?'], ['蓝鲸', '藍鯨', 'The blue whale'], ['大象', '大象', 'The elephant'], ['长颈鹿', '長頸鹿', 'The giraffe'], ['北极熊', '北極熊', 'The polar bear']],
  [['章鱼有几颗心脏？', '章魚有幾顆心臟？', 'How many hearts does an octopus have?'], ['三颗', '三顆', 'Three'], ['一颗', '一顆', 'One'], ['八颗', '八顆', 'Eight'], ['没有心脏', '沒有心臟', 'None at all']],
  [['企鹅住在哪里？', '企鵝住在哪裡？', 'Where do penguins live?'], ['南半球', '南半球', 'In the southern half of the earth'], ['北极点', '北極點', 'At the North Pole'], ['大沙漠', '大沙漠', 'In the desert']],
  [['数一数树的年轮，可以知道什么？', '數一數樹的年輪，可以知道什麼？', 'What do the rings of a tree tell you?'], ['树的年龄', '樹的年齡', 'How old it is'], ['树的高度', '樹的高度', 'How tall it is'], ['树的名字', '樹的名字', 'What it is called']],
  [['彩虹最外面是什么颜色？', '彩虹最外面是什麼顏色？', 'Which colour is on the outside of a rainbow?'], ['红色', '紅色', 'Red'], ['紫色', '紫色', 'Violet'], ['绿色', '綠色', 'Green'], ['蓝色', '藍色', 'Blue']],
  [['蝙蝠是鸟吗？', '蝙蝠是鳥嗎？', 'Is a bat a bird?'], ['不是，它是哺乳动物', '不是，牠是哺乳動物', 'No, it is a mammal'], ['是，它会飞', '是，牠會飛', 'Yes, because it can fly']],
  [['蜗牛的家在哪里？', '蝸牛的家在哪裡？', 'Where is the home of a snail?'], ['背在身上', '背在身上', 'On its back'], ['在树洞里', '在樹洞裡', 'In a hollow tree'], ['在水底', '在水底', 'Under water']],
  [['闪电和雷声，哪个先到？', '閃電和雷聲，哪個先到？', 'What comes first in a storm?'], ['闪电', '閃電', 'Lightning'], ['雷声', '雷聲', 'Thunder'], ['一起到', '一起到', 'Both at once']],
  [['蜜蜂用什么告诉同伴花在哪里？', '蜜蜂用什麼告訴同伴花在哪裡？', 'How do bees tell each other about flowers?'], ['跳舞', '跳舞', 'They dance'], ['唱歌', '唱歌', 'They sing'], ['画地图', '畫地圖', 'They draw maps'], ['敲鼓', '敲鼓', 'They drum']],
  [['火山喷出来的是什么？', '火山噴出來的是什麼？', 'What comes out of a volcano?'], ['熔化的岩石', '熔化的岩石', 'Molten rock'], ['烧开的海水', '燒開的海水', 'Boiling sea water'], ['红色的沙子', '紅色的沙子', 'Red sand']],
  [['乌龟最怕哪种姿势？', '烏龜最怕哪種姿勢？', 'How does a tortoise hate to lie?'], ['四脚朝天', '四腳朝天', 'On its back'], ['趴着睡觉', '趴著睡覺', 'On its belly'], ['缩进壳里', '縮進殼裡', 'In its shell']],
  [['哪里的冰最多？', '哪裡的冰最多？', 'Where is the most ice?'], ['南极洲', '南極洲', 'In Antarctica'], ['高山顶上', '高山頂上', 'On high mountains'], ['北极圈的村子里', '北極圈的村子裡', 'In northern villages']],
  [['猫头鹰什么时候最精神？', '貓頭鷹什麼時候最精神？', 'When are owls wide awake?'], ['晚上', '晚上', 'At night'], ['中午', '中午', 'At noon'], ['下午', '下午', 'In the afternoon']],
  [['一个星期有多少个小时？', '一個星期有多少個小時？', 'How many hours are there in a week?'], ['168个', '168個', '168'], ['124个', '124個', '124'], ['144个', '144個', '144'], ['240个', '240個', '240']],
  [['哪个东西越洗越脏？', '哪個東西越洗越髒？', 'What gets dirtier the more it washes?'], ['水', '水', 'Water'], ['石头', '石頭', 'A stone'], ['手', '手', 'Your hand'], ['猫', '貓', 'A cat']],
];

/**
 * Ids are places in the list, from 1 on. A question put in the middle shifts the ids of all that
 * follow, while one added at the end leaves them as they are.
 */
export function quizData(text: WriteText): Rows<'quizData'> {
  // A missing answer still goes through text, so that its field holds an id like the others and
  // the row keeps its shape. The bat question has just one wrong answer, so both ansId3 and ansId4
  // are filled this way.
  const answer = (words: Words | undefined) => text(...(words ?? ['', '', '']));
  // The rest pattern gathers right and wrong answers in one list, in the order written: for the
  // spider question answers[0] is Eight, followed by Six, Four and Ten.
  const rows = questions.map(([question, ...answers], index) => ({
    id: index + 1,
    queDesId: text(...question),
    ansId1: answer(answers[0]),
    ansId2: answer(answers[1]),
    ansId3: answer(answers[2]),
    ansId4: answer(answers[3]),
  }));
  return keyed('id', rows);
}
