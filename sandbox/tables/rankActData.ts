/*
 * Makes a row for each of five leaderboard days, numbered by place from 1 on. That number serves
 * as rowid and as type, so moving a day changes which type its words and goods belong to. The
 * goods for ranks are the same on all days; the words, the value and the goods for everybody vary.
 */
import { type Goods, goodsText, keyed, type Rows, type Words, type WriteText } from './write';

interface Day {
  /**
   * All three languages must hold the same places such as {0}, or the test of texts fails.
   */
  words: Words;
  /** What the words ask for, and what everybody gets for it. */
  value: number;
  goods: Goods;
}

/** One leaderboard a day: adventure, total power, the town's power, that of research, flowers. */
const days: readonly Day[] = [
  {
    words: ['通关{0}个关卡', '通關{0}個關卡', 'Clear {0} stages'],
    value: 20,
    goods: { 10001: 30, 20402: 2 },
  },
  {
    words: ['总战力达到{0}', '總戰力達到{0}', 'Reach a total power of {0}'],
    value: 15_000,
    goods: { 10001: 30, 20102: 2 },
  },
  {
    words: ['主城战力达到{0}', '主城戰力達到{0}', 'Reach {0} with your buildings'],
    value: 8000,
    goods: { 10001: 30, 20403: 1 },
  },
  {
    words: ['科研中心战力达到{0}', '科研中心戰力達到{0}', 'Reach {0} with your research'],
    value: 1000,
    goods: { 10001: 30, 20413: 1 },
  },
  {
    words: ['收到{0}朵鲜花', '收到{0}朵鮮花', 'Receive {0} flowers'],
    value: 9,
    goods: { 10001: 30, 10008: 100 },
  },
];

/**
 * The rank goods shrink from column to column: 300, 200, 120 and 60 of item 10001.
 */
export function rankActData(text: WriteText): Rows<'rankActData'> {
  return keyed(
    'rowid',
    days.map(({ words, value, goods }, at) => ({
      rowid: at + 1,
      type: at + 1,
      rank1: goodsText({ 10001: 300, 10025: 1 }),
      rank25: goodsText({ 10001: 200, 10007: 2, 20103: 1 }),
      rank610: goodsText({ 10001: 120, 10007: 1, 20102: 2 }),
      rank1120: goodsText({ 10001: 60, 10006: 1, 20101: 3 }),
      goods: goodsText(goods),
      desid: text(...words),
      value,
    })),
  );
}
