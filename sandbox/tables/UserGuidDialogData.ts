import type { GuideDialogLine } from '../../src/newGuide/records';
import type { Rows, Words, WriteText } from './write';

type Line = [speaker: keyof typeof roles, action: string, words: Words, background?: string];

const roles = { player: 0, T: 1, doctor: 2 } as const;

/** All that is said in the tutorials. */
// biome-ignore format: one line a line reads like a play
export const talks = {
  // How it begins
  theft: [
    ['player', 'jingtan', ['什么声音？……蛋呢？昨晚这里还有满满一窝怪兽蛋！', '什麼聲音？……蛋呢？昨晚這裡還有滿滿一窩怪獸蛋！', 'What was that noise? And where are the eggs? The nest was full last night!']],
    ['T', 'laugh', ['哈哈哈！早上好，{NickName}！你们部落的怪兽蛋，现在全都姓T啦！', '哈哈哈！早上好，{NickName}！你們部落的怪獸蛋，現在全都姓T啦！', 'Ha ha ha! Good morning, {NickName}! From today on, all monster eggs belong to the great T!']],
    ['T', 'talk', ['煎蛋、炒蛋、蛋炒饭……啊不对，是怪兽大军！后会无期！', '煎蛋、炒蛋、蛋炒飯……啊不對，是怪獸大軍！後會無期！', 'Fried eggs, scrambled eggs… no, wait: an army of monsters! Farewell for ever!']],
    ['doctor', 'think', ['呼……呼……那家伙跑得真快。我是阿尔法博士，专门研究怪兽。', '呼……呼……那傢伙跑得真快。我是阿爾法博士，專門研究怪獸。', 'Phew… that fellow can run. I am Dr. Alpha, and monsters are my field.']],
    ['doctor', 'cheer', ['不过他跑得太急，掉了三颗蛋！{NickName}，我们还有机会！', '不過他跑得太急，掉了三顆蛋！{NickName}，我們還有機會！', 'But in his hurry he has dropped three of them! {NickName}, we still have a chance!']],
  ],
  question: [
    ['doctor', 'talk', ['你是第一次当领主吗？我可以带你认认路。', '你是第一次當領主嗎？我可以帶你認認路。', 'Is this your first time as a chief? I could show you around.']],
  ],
  hatched: [
    ['doctor', 'cheer', ['孵出来了！它一睁眼就看见了你，从今天起你就是它的家人。', '孵出來了！牠一睜眼就看見了你，從今天起你就是牠的家人。', 'It has hatched! You are the first thing it has seen, so now you are its family.']],
    ['player', 'idle1', ['你好，小家伙！我们一起把你的兄弟姐妹找回来！', '你好，小傢伙！我們一起把你的兄弟姐妹找回來！', 'Hello, little one! Together we will bring your brothers and sisters home!']],
    ['doctor', 'talk', ['那可需要一个像样的部落。先把主城修高一点吧。', '那可需要一個像樣的部落。先把主城修高一點吧。', 'For that you need a proper tribe. Let us begin with the main city.']],
  ],

  // A monster grows
  hungry: [
    ['doctor', 'cheer', ['好气派的主城！咦，什么声音？咕噜噜……', '好氣派的主城！咦，什麼聲音？咕嚕嚕……', 'What a splendid city! But what is that rumbling?']],
    ['player', 'jingtan', ['是它的肚子！博士，怪兽吃什么？', '是牠的肚子！博士，怪獸吃什麼？', 'It is a stomach! Doctor, what do monsters eat?']],
    ['doctor', 'talk', ['雪球怪！冰凉香甜，越吃越壮。我带了几只来。', '雪球怪！冰涼香甜，越吃越壯。我帶了幾隻來。', 'Snowlobs! Cool and sweet, and they make you strong. I have brought some.']],
  ],

  // The first fight
  alarm: [
    ['T', 'rage', ['喂喂喂！谁把我的蛋孵出来了？小的们，把它抢回来！', '喂喂喂！誰把我的蛋孵出來了？小的們，把牠搶回來！', 'Hey! Who has hatched one of my eggs? Get it back, boys!']],
    ['player', 'jingtan', ['他的手下已经到村口了！', '他的手下已經到村口了！', 'His gang is at the gate already!']],
    ['doctor', 'talk', ['别慌，派三只怪兽迎战，让他们瞧瞧星技能的厉害！', '別慌，派三隻怪獸迎戰，讓他們瞧瞧星技能的厲害！', 'Keep calm. Send three monsters, and show them what a star skill can do!']],
  ],

  // The story tasks
  chronicle: [
    ['player', 'idle1', ['赢啦！我们把他们赶跑了！', '贏啦！我們把他們趕跑了！', 'We have won! Look how they run!']],
    ['doctor', 'cheer', ['这么精彩的事，我都写进了部落的故事书。每写完一件，就有奖励。', '這麼精彩的事，我都寫進了部落的故事書。每寫完一件，就有獎勵。', 'I have put it all down in the book of your tribe. Every deed in it brings a reward.']],
  ],

  // The first draw
  hatchery: [
    ['player', 'idle1', ['家里热闹多了，可是还有空床呢。', '家裡熱鬧多了，可是還有空床呢。', 'It is lively here now. But some beds are still empty.']],
    ['doctor', 'cheer', ['雷达下面的孵化室里全是蛋！电池我充好了，去孵一颗吧！', '雷達下面的孵化室裡全是蛋！電池我充好了，去孵一顆吧！', 'The room below the radar is full of eggs! The battery is charged. Go and hatch one!']],
  ],

  // The adventure board
  door: [
    ['player', 'jingtan', ['咦，T的手下怎么一下子就不见了？', '咦，T的手下怎麼一下子就不見了？', 'But where has the gang gone so fast?']],
    ['doctor', 'think', ['他们钻进了时空之门……门后的路，要靠骰子来走。', '他們鑽進了時空之門……門後的路，要靠骰子來走。', 'Through the time door… and behind it, dice decide how far you get.']],
    ['doctor', 'talk', ['这颗骰子我摸过了，手气正好。出发吧！', '這顆骰子我摸過了，手氣正好。出發吧！', 'I have breathed on this die for luck. Off you go!']],
  ],

  // The way home
  farewell: [
    ['T', 'laugh', ['哼！就算你捡回了我的行囊，蛋还在我手里！我们时空尽头见！', '哼！就算你撿回了我的行囊，蛋還在我手裡！我們時空盡頭見！', 'Ha! You may have my backpack, but I have the eggs! We meet at the end of time!']],
    ['doctor', 'think', ['他往更远的地方去了。想追上他，部落还得更强。', '他往更遠的地方去了。想追上他，部落還得更強。', 'He is off to faraway lands. To catch him, your tribe has to grow.']],
    ['doctor', 'cheer', ['从现在起你来带路，{NickName}领主！', '從現在起你來帶路，{NickName}領主！', 'From here on you lead the way, Chief {NickName}!']],
  ],

  // A building is repaired
  part: [
    ['doctor', 'cheer', ['快看T的行囊里有什么！这是科研中心的零件，我找了它好多年！', '快看T的行囊裡有什麼！這是科研中心的零件，我找了它好多年！', "Look what was in T's backpack: a part of the research centre! I have been looking for it for years!"]],
    ['doctor', 'talk', ['它在你的背包里。用了它，科研中心就能重新开门。', '它在你的背包裡。用了它，科研中心就能重新開門。', 'It is in your bag now. Use it, and the research centre can open again.']],
  ],
} satisfies Record<string, Line[]>;

export type Talk = keyof typeof talks;

const lines = Object.entries<Line[]>(talks).flatMap(([talk, said]) => said.map((line) => ({ talk, line })));

/** The ids of the lines of a talk, as step tables list them. */
export function linesOf(talk: Talk): string {
  return JSON.stringify(lines.flatMap((line, index) => (line.talk === talk ? index + 1 : [])));
}

export function UserGuidDialogData(text: WriteText): Rows<'UserGuidDialogData'> {
  const rows = lines.map(
    ({ line: [speaker, action, words, talkBg = ''] }, index): [number, GuideDialogLine] => [
      index + 1,
      { role: roles[speaker], action, DialogId: text(...words), talkBg },
    ],
  );
  return Object.fromEntries(rows);
}
