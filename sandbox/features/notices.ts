import type { NoticeList } from '../../src/core/records';

/** What the back office publishes before the login. */
export const notices: NoticeList = {
  result: [
    {
      Title: '部落开篝火啦',
      Content:
        '<color=#ffc13d>欢迎来到新大陆！</color>\n\n' +
        '点燃篝火，搭起图腾，带着你的怪兽伙伴去探险吧。\n' +
        '新部落可以领取<color=#81ff3d>三只初始怪兽</color>，快去给它们找个好听的家！',
    },
    {
      Title: '游戏小贴士',
      Content:
        '<color=#ffc13d>阳光</color>来自向日葵，<color=#ffc13d>木材</color>来自伐木场，' +
        '<color=#ffc13d>石材</color>来自采石场。\n\n记得常回家收取，仓库满了就不再生产了哦。',
    },
  ],
};
