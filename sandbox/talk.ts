/*
 * Holds what neighbours say, in simplified Chinese, traditional Chinese and English, and sorts a
 * written message by topic so that a fitting reply can be looked up. The talks are fixed scripts
 * whose speakers are numbered anew in each one, so 0 in one talk has nothing to do with 0 in the
 * next. Replies take another path: `topicOf` turns a message into a `Topic`, and that key,
 * together with a `Mood`, leads to a list in `answers`. The nested records make the compiler
 * demand a list for each pair of mood and topic. Apart from `topicOf` there is only constant data,
 * and no state is kept.
 */
import type { Words } from '../src/texts/section';
import type { Mood } from './neighbours';

/** What a few neighbours, numbered from 0, say to each other. */
export type Talk = readonly (readonly [who: number, ...words: Words])[];

/** What neighbours talk about in the world, one thing after the other. */
// biome-ignore format: one line for each thing said reads like a talk
export const worldTalks: readonly Talk[] = [
  [
    [0, '有人看见我的小火龙吗？它说去散步了。', '有人看見我的小火龍嗎？牠說去散步了。', 'Has anybody seen my little dragon? It went for a walk.'],
    [1, '它在我的向日葵田里，很暖和，谢谢。', '牠在我的向日葵田裡，很暖和，謝謝。', 'It is in my sunflowers. Nice and warm there, thanks.'],
    [0, '别让它打喷嚏！', '別讓牠打噴嚏！', 'Do not let it sneeze!'],
  ],
  [
    [0, '新人提问：打不过首领怎么办？', '新人提問：打不過首領怎麼辦？', 'New here: what if a boss is too strong?'],
    [1, '先让怪兽吃饱，再学技能，再去。', '先讓怪獸吃飽，再學技能，再去。', 'Feed your monsters, teach them skills, then go again.'],
    [2, '或者像我一样，绕着他走。', '或者像我一樣，繞著他走。', 'Or do what I do: walk around him.'],
  ],
  [
    [0, '今天掷了六次骰子，六次都是一。', '今天擲了六次骰子，六次都是一。', 'Six dice today, and all of them a one.'],
    [1, '那你走得最稳。', '那你走得最穩。', 'So nobody walks as safely as you.'],
  ],
  [
    [0, '太阳是圆的，向日葵也是圆的，巧合？', '太陽是圓的，向日葵也是圓的，巧合？', 'The sun is round, sunflowers are round. By chance?'],
    [1, '你该去睡觉了。', '你該去睡覺了。', 'You should go to bed.'],
  ],
  [
    [0, '同一种怪兽不能一起上阵，我排了半天队！', '同一種怪獸不能一起上陣，我排了半天隊！', 'Two monsters of a kind cannot fight together. I had lined up five!'],
    [1, '它们会吵起来的，真的。', '牠們會吵起來的，真的。', 'They would only quarrel. Believe me.'],
  ],
  [
    [0, '谁往我家门口放了一束花？', '誰往我家門口放了一束花？', 'Who has left flowers at my door?'],
    [1, '不是我。', '不是我。', 'Not me.'],
    [2, '也不是我……好闻吗？', '也不是我……好聞嗎？', 'Not me either... Do they smell nice?'],
  ],
  [
    [0, '换二十块木头，用石头，谁来？', '換二十塊木頭，用石頭，誰來？', 'Twenty pieces of wood for stone, anybody?'],
    [1, '我有木头，可是我的猪正坐在上面。', '我有木頭，可是我的豬正坐在上面。', 'I have wood, but my pig is sitting on it.'],
    [0, '那我等等。', '那我等等。', 'I can wait.'],
  ],
  [
    [0, '刚打赢试炼塔新的一层！腿还在抖。', '剛打贏試煉塔新的一層！腿還在抖。', 'One more floor of the trial tower! My legs still shake.'],
    [1, '恭喜！风景怎么样？', '恭喜！風景怎麼樣？', 'Well done! How is the view?'],
    [0, '上面还有一层。', '上面還有一層。', 'It is of the next floor.'],
  ],
  [
    [0, '火山又冒烟了，大家注意收衣服。', '火山又冒煙了，大家注意收衣服。', 'The volcano is smoking again. Bring in your washing.'],
    [1, '那是我在烤鱼。', '那是我在烤魚。', 'That is me. I am grilling fish.'],
  ],
  [
    [0, '昨天被人抓去挖石头，晚饭倒是不错。', '昨天被人抓去挖石頭，晚飯倒是不錯。', 'I was caught and had to dig stones. The food was good, though.'],
    [1, '那家在哪里？我也想去。', '那家在哪裡？我也想去。', 'Which tribe was it? I want to go, too.'],
  ],
  [
    [0, '体力满了记得用，满了就不再涨了。', '體力滿了記得用，滿了就不再漲了。', 'Use your stamina before it is full. Then it stops growing.'],
    [1, '我的体力从来没满过。', '我的體力從來沒滿過。', 'Mine has never been full.'],
  ],
  [
    [0, '有没有人想组个乐队？我有鼓。', '有沒有人想組個樂隊？我有鼓。', 'Does anybody want to start a band? I have a drum.'],
    [1, '我会吹骨笛，会一首。', '我會吹骨笛，會一首。', 'I play the bone flute. One song.'],
    [2, '住在你们隔壁的是我。', '住在你們隔壁的是我。', 'I live next door to both of you.'],
  ],
  [
    [0, '蛋里有动静！先准备苹果还是鱼？', '蛋裡有動靜！先準備蘋果還是魚？', 'Something moves in my egg! Apples or fish?'],
    [1, '先准备跑。', '先準備跑。', 'Running shoes.'],
  ],
  [
    [0, '三颗星过关以后就能扫荡，省得再打一遍。', '三顆星過關以後就能掃蕩，省得再打一遍。', 'Win a stage with three stars, and you can sweep it later.'],
    [1, '我说怎么别人都那么快！', '我說怎麼別人都那麼快！', 'So that is why all the others are so fast!'],
  ],
  [
    [0, '我家城墙升级了，现在能挡住风。', '我家城牆升級了，現在能擋住風。', 'My new wall is done. It keeps out the wind.'],
    [1, '能挡住我吗？', '能擋住我嗎？', 'Does it keep me out, too?'],
    [0, '……明天再升一级。', '……明天再升一級。', '...One more level tomorrow, then.'],
  ],
  [
    [0, '雷达上那个一闪一闪的点是谁？', '雷達上那個一閃一閃的點是誰？', 'Who is the dot that blinks on my radar?'],
    [1, '是我，灯坏了。', '是我，燈壞了。', 'Me. My lamp is broken.'],
  ],
  [
    [0, '祭坛边的图腾刚才对我笑了。', '祭壇邊的圖騰剛才對我笑了。', 'The totem by the altar has just smiled at me.'],
    [1, '它对谁都笑，它是刻出来的。', '它對誰都笑，它是刻出來的。', 'It smiles at everybody. It was carved like that.'],
  ],
  [
    [0, '大家晚饭吃什么？', '大家晚飯吃什麼？', 'What does everybody have for dinner?'],
    [1, '石头汤，石头可以重复用。', '石頭湯，石頭可以重複用。', 'Stone soup. You can use the stone again.'],
  ],
  [
    [0, '求一个不咬人的坐骑。', '求一個不咬人的坐騎。', 'Looking for something to ride that does not bite.'],
    [1, '我的不咬人，只是不走路。', '我的不咬人，只是不走路。', 'Mine does not bite. It does not walk either.'],
  ],
  [
    [0, '好友多了真热闹，每天都有花收。', '好友多了真熱鬧，每天都有花收。', 'With many friends there are flowers every day.'],
    [1, '加我加我！', '加我加我！', 'Add me! Add me!'],
  ],
];

/** What the members of a legion talk about among themselves. */
// biome-ignore format: as above
export const legionTalks: readonly Talk[] = [
  [
    [0, '谁的建筑要帮忙？我有空。', '誰的建築要幫忙？我有空。', 'Whose building needs a hand? I have time.'],
    [1, '我的！已经盖歪了一点。', '我的！已經蓋歪了一點。', 'Mine! It leans a little already.'],
  ],
  [
    [0, '今天的兵团任务大家别忘了。', '今天的兵團任務大家別忘了。', 'Do not forget the tasks of the legion today.'],
    [1, '做完了，奖励是一身汗。', '做完了，獎勵是一身汗。', 'Done. I am all sweaty now.'],
  ],
  [
    [0, '我们的旗子上为什么没有我？', '我們的旗子上為什麼沒有我？', 'Why am I not on our flag?'],
    [1, '画不下你的帽子。', '畫不下你的帽子。', 'There was no room for your hat.'],
  ],
  [
    [0, '开会时间：太阳碰到树梢的时候。', '開會時間：太陽碰到樹梢的時候。', 'We meet when the sun touches the trees.'],
    [1, '哪棵树？', '哪棵樹？', 'Which tree?'],
  ],
  [
    [0, '有新成员来的话，我请大家喝汤。', '有新成員來的話，我請大家喝湯。', 'Soup for everybody when somebody new joins us.'],
    [1, '上次你也这么说。', '上次你也這麼說。', 'You said that last time, too.'],
    [0, '汤还在煮。', '湯還在煮。', 'It is still on the fire.'],
  ],
];

/** The first private words that a new player hears. */
export const welcome: Words = [
  '欢迎新邻居！有不懂的就问我，我就住在河对面。',
  '歡迎新鄰居！有不懂的就問我，我就住在河對面。',
  'Welcome, neighbour! Just ask me if you need help. I live across the river.',
];

/** What somebody has said in private, as neighbours understand it. Whatever is none of the others is news to them. */
export type Topic = 'greeting' | 'thanks' | 'question' | 'news';

/**
 * Runs through the patterns from top to bottom and returns at the first hit, so a message that
 * fits several topics gets the earliest. "Hi, thanks! How are you?" fits three of them and comes
 * out as 'thanks'; without the thanks it would be a 'question', and "Hi" alone is a 'greeting'.
 * Changing the order of the tests therefore changes the replies, even if no pattern is touched.
 * The result depends on the text alone: the patterns have no `g` flag, so `test` remembers no
 * position between calls.
 */
export function topicOf(text: string): Topic {
  // Both the simplified and the traditional character are listed, as a player may write either
  // script. One of them anywhere in the text is enough, and so is "thank" inside a longer word,
  // which covers "thanks" and "Thank you" without naming them. The `i` flag only matters for the
  // English part. Coming first, this test also claims polite questions: "谢谢，你好吗？" ends here and
  // never reaches the question mark.
  if (/谢|謝|thank/i.test(text)) return 'thanks';
  // Takes the question mark in its ASCII and its full-width form, since Chinese keyboards usually
  // type the latter, and the particles 吗, 嗎 and 呢, which mark a question even where the mark is
  // left out. This has to stay ahead of the greetings: "你好吗" contains 你好 and would otherwise be
  // answered with a mere hello. English has no such particle here, so "how are you" without a mark
  // passes on and ends up as 'news'.
  if (/[?？吗嗎呢]/.test(text)) return 'question';
  // The English words need `\b` on both sides, or the "hi" in "this" and "while" would count as a
  // greeting. The Chinese ones stand outside that group on purpose of the syntax: to `\b` a
  // Chinese character is no word character, so a boundary before 你好 at the start of a message
  // would not match. They are therefore found anywhere in the text, the single characters 嗨 and 早
  // included. Case is ignored, so "HELLO" and "Hey" both match.
  if (/你好|您好|嗨|早|晚上好|\b(hi|hey|hello)\b/i.test(text)) return 'greeting';
  // Whatever is left lands here, the empty string too, so a caller gets a valid key for `answers`
  // whatever the text. It is the broadest topic, and each mood has three replies for it, against
  // two for questions and one each for greetings and thanks.
  return 'news';
}

// biome-ignore format: as above
export const answers: Record<Mood, Record<Topic, readonly Words[]>> = {
  merry: {
    greeting: [['你好你好！今天也是好天气！', '你好你好！今天也是好天氣！', 'Hello, hello! Another fine day!']],
    thanks: [['小事一桩！下次唱首歌给我听。', '小事一樁！下次唱首歌給我聽。', 'No trouble at all! Sing me a song some day.']],
    question: [
      ['问得好！我也想知道，哈哈。', '問得好！我也想知道，哈哈。', 'Good question! I would like to know that, too, haha.'],
      ['我猜是的。我猜什么都是对的，有时候。', '我猜是的。我猜什麼都是對的，有時候。', 'I guess so. My guesses are always right, sometimes.'],
    ],
    news: [
      ['哈哈哈，笑得我的怪兽都醒了。', '哈哈哈，笑得我的怪獸都醒了。', 'Hahaha! Now I have woken up all my monsters.'],
      ['真的？快讲，后来呢！', '真的？快講，後來呢！', 'Really? And then? Tell me more!'],
      ['这个我要讲给全村听。', '這個我要講給全村聽。', 'I have to tell the whole village.'],
    ],
  },
  kind: {
    greeting: [['你好呀，吃过饭了吗？', '你好呀，吃過飯了嗎？', 'Hello, dear. Have you eaten yet?']],
    thanks: [['不客气，邻居就该互相帮忙。', '不客氣，鄰居就該互相幫忙。', 'You are welcome. That is what neighbours are for.']],
    question: [
      ['别着急，先把怪兽喂饱，办法就有了。', '別著急，先把怪獸餵飽，辦法就有了。', 'Take your time. Feed your monsters first, and you will see.'],
      ['我不太确定，不过我会帮你打听。', '我不太確定，不過我會幫你打聽。', 'I am not sure, but I will ask around for you.'],
    ],
    news: [
      ['你做得很好，慢慢来。', '你做得很好，慢慢來。', 'You are doing well. Take it easy.'],
      ['听你这么说，我真高兴。', '聽你這麼說，我真高興。', 'I am glad to hear that.'],
      ['记得早点休息。', '記得早點休息。', 'Do not stay up too late.'],
    ],
  },
  shy: {
    greeting: [['啊……你、你好。', '啊……你、你好。', 'Oh... h-hello.']],
    thanks: [['没、没什么……', '沒、沒什麼……', 'It was n-nothing...']],
    question: [
      ['嗯……可能吧。', '嗯……可能吧。', 'Um... perhaps.'],
      ['我也不知道，对不起。', '我也不知道，對不起。', 'I do not know either. Sorry.'],
    ],
    news: [
      ['嗯。', '嗯。', 'Mhm.'],
      ['很少有人跟我说这么多话。', '很少有人跟我說這麼多話。', 'Few people talk to me that much.'],
      ['谢谢你告诉我。', '謝謝你告訴我。', 'Thank you for telling me.'],
    ],
  },
  proud: {
    greeting: [['你好。是的，就是我本人。', '你好。是的，就是我本人。', 'Hello. Yes, it is really me.']],
    thanks: [['应该的，我一向这么出色。', '應該的，我一向這麼出色。', 'Of course. I am always that good.']],
    question: [
      ['这种事，强者自然知道。', '這種事，強者自然知道。', 'The strong simply know such things.'],
      ['打赢我就告诉你。', '打贏我就告訴你。', 'Beat me, and I will tell you.'],
    ],
    news: [
      ['不错，但还是比不上我。', '不錯，但還是比不上我。', 'Not bad. Not as good as me, though.'],
      ['我第一天就做到了。', '我第一天就做到了。', 'I did that on my first day.'],
      ['继续努力吧。', '繼續努力吧。', 'Keep trying.'],
    ],
  },
  fierce: {
    greeting: [['哼！你的城墙修好了吗？', '哼！你的城牆修好了嗎？', 'Hmph! Is your wall in order?']],
    thanks: [['别谢我，我还会来的。', '別謝我，我還會來的。', 'Do not thank me. I will be back.']],
    question: [
      ['问我的斧头去。', '問我的斧頭去。', 'Ask my axe.'],
      ['少问，多练！', '少問，多練！', 'Ask less, train more!'],
    ],
    news: [
      ['走着瞧！', '走著瞧！', 'We shall see about that!'],
      ['我的怪兽饿了，你那边有吃的吗？', '我的怪獸餓了，你那邊有吃的嗎？', 'My monsters are hungry. Any food over there?'],
      ['哈！有胆量，我喜欢。', '哈！有膽量，我喜歡。', 'Ha! You have courage. I like that.'],
    ],
  },
};
