import type { NoticeList } from '../../src/core/records';
import type { Words } from '../../src/texts/section';
import { wordsIn } from '../protocol';

const published: readonly { title: Words; content: Words }[] = [
  {
    title: ['部落开篝火啦', '部落開篝火啦', 'Gather round the campfire'],
    content: [
      '<color=#ffc13d>欢迎来到山谷！</color>\n\n' +
        '点燃篝火，搭起图腾，带着你的怪兽伙伴去探险吧。\n' +
        '新部落可以挑选<color=#81ff3d>第一颗怪兽蛋</color>，快来看看是谁要破壳而出！',
      '<color=#ffc13d>歡迎來到山谷！</color>\n\n' +
        '點燃篝火，搭起圖騰，帶著你的怪獸夥伴去探險吧。\n' +
        '新部落可以挑選<color=#81ff3d>第一顆怪獸蛋</color>，快來看看是誰要破殼而出！',
      '<color=#ffc13d>Welcome to the valley!</color>\n\n' +
        'Light the fire, raise your totem, and set out with your monsters.\n' +
        'Each new tribe chooses its <color=#81ff3d>first monster egg</color>. Come and see who hatches!',
    ],
  },
  {
    title: ['游戏小贴士', '遊戲小貼士', 'Good to know'],
    content: [
      '<color=#ffc13d>阳光</color>来自向日葵，<color=#ffc13d>木材</color>来自伐木场，' +
        '<color=#ffc13d>石材</color>来自采石场。\n\n记得常回家收取，仓库满了就不再生产了哦。',
      '<color=#ffc13d>陽光</color>來自向日葵，<color=#ffc13d>木材</color>來自伐木場，' +
        '<color=#ffc13d>石材</color>來自採石場。\n\n記得常回家收取，倉庫滿了就不再生產了哦。',
      '<color=#ffc13d>Sunshine</color> comes from the sunflower, <color=#ffc13d>wood</color> from the lumber yard, ' +
        '<color=#ffc13d>stone</color> from the quarry.\n\nCome home often: full stores gather nothing more.',
    ],
  },
];

/** What the back office publishes before the login. */
export function notices(language?: string): NoticeList {
  return {
    result: published.map(({ title, content }) => ({
      Title: wordsIn(language, title),
      Content: wordsIn(language, content),
    })),
  };
}
