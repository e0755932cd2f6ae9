import type { Row } from '../section';

export const TestTowerScene = [
  ['text3', '次数已经用完', '次數已經用完', 'No attempts left'],
  ['text1', '正在辛苦的爬塔途中……', '正在辛苦的爬塔途中……', 'Climbing the tower, floor by floor……'],
  [
    'text2',
    '遭遇试炼塔守卫!经过一番苦战获得了胜利',
    '遭遇試煉塔守衛!經過一番苦戰獲得了勝利',
    'Met a guard of the trial tower! Won after a hard fight',
  ],
  ['xh', '消耗：', '消耗：', 'Cost:'],
  ['zn', '阵容', '陣容', 'Line-up'],
  ['slt', '试炼塔', '試煉塔', 'Trial Tower'],
  ['tjzn', '推荐阵容', '推薦陣容', 'Recommended Line-up'],
  ['jr', '进入', '進入', 'Enter'],
  ['kssd', '开始扫荡', '開始掃蕩', 'Start Sweep'],
  ['zzxy', '战争学院', '戰爭學院', 'War Academy'],
  ['kndl', '可能掉落', '可能掉落', 'Possible Drops'],
  ['lktz', '立刻挑战', '立刻挑戰', 'Challenge Now'],
  ['mfsl', '魔法森林', '魔法森林', 'Magic Forest'],
  ['tkzc', '天空之城', '天空之城', 'Sky City'],
  ['sycs', '剩余次数：', '剩餘次數：', 'Attempts left:'],
  ['ts1', '无法进入', '無法進入', 'Cannot Enter'],
] as const satisfies readonly Row[];
