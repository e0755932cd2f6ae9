/*
 * Makes a table row for each kind of outing with a monster, from the list below. Number, picture,
 * cost and friendship points follow from the place in the list, the rest from the entry itself.
 */
import { type Goods, goodsList, keyed, type Rows, type Words, type WriteText } from './write';

interface Kind {
  name: Words;
  about: Words;
  minutes: number;
  /** The intimacy that it takes, and that it brings. */
  close: number;
  /**
   * Goes into `cfg` only, as the last of its three numbers; it is not part of `Reward`.
   */
  brings: number;
  sun: number;
  /**
   * Goods on top of the sunshine and friendship that each kind brings.
   */
  more?: Goods;
}

const sun = 10004;
const friendship = 10008;

/** From the first walk to what only the best of friends do. The later ones take long and bring more. */
// biome-ignore format: one kind a paragraph reads like a table
const kinds: readonly Kind[] = [
  { minutes: 1, close: 0, brings: 5, sun: 300,
    name: ['河边散步', '河邊散步', 'Walk by the river'],
    about: ['和{0}沿着小河走一走，数数水里的小鱼。', '和{0}沿著小河走一走，數數水裡的小魚。', 'Walk along the river with {0} and count the fish.'] },
  { minutes: 10, close: 20, brings: 8, sun: 600, more: { 20101: 1 },
    name: ['一起钓鱼', '一起釣魚', 'Fishing'],
    about: ['{0}说今天一定能钓到大鱼。', '{0}說今天一定能釣到大魚。', '{0} is sure to catch a big one today.'] },
  { minutes: 30, close: 60, brings: 12, sun: 1000, more: { 20401: 1 },
    name: ['草地野餐', '草地野餐', 'Picnic'],
    about: ['{0}带了最拿手的三明治。', '{0}帶了最拿手的三明治。', '{0} brings the best sandwiches of the valley.'] },
  { minutes: 60, close: 120, brings: 18, sun: 1500, more: { 20101: 2 },
    name: ['放风筝', '放風箏', 'Flying kites'],
    about: ['风正好，和{0}比比谁的风筝飞得高。', '風正好，和{0}比比誰的風箏飛得高。', 'A good wind: whose kite flies higher, yours or that of {0}?'] },
  { minutes: 120, close: 250, brings: 25, sun: 2500, more: { 20402: 1 },
    name: ['山间温泉', '山間溫泉', 'Hot springs'],
    about: ['泡在热水里，听{0}讲山那边的故事。', '泡在熱水裡，聽{0}講山那邊的故事。', 'In the warm water {0} tells of the land behind the mountains.'] },
  { minutes: 180, close: 500, brings: 35, sun: 3500, more: { 20102: 1 },
    name: ['篝火晚会', '篝火晚會', 'Campfire'],
    about: ['{0}敲起了鼓，整个山谷都听得见。', '{0}敲起了鼓，整個山谷都聽得見。', '{0} plays the drum, and all the valley can hear it.'] },
  { minutes: 240, close: 900, brings: 50, sun: 5000, more: { 20412: 1 },
    name: ['看流星雨', '看流星雨', 'Shooting stars'],
    about: ['躺在山顶，和{0}一起许愿。', '躺在山頂，和{0}一起許願。', 'On top of the hill you and {0} make a wish.'] },
  { minutes: 480, close: 1500, brings: 80, sun: 8000, more: { 20103: 1 },
    name: ['火山日出', '火山日出', 'Sunrise at the volcano'],
    about: ['天没亮就出发，和{0}一起等太阳升起。', '天沒亮就出發，和{0}一起等太陽升起。', 'Leave before dawn with {0} and wait for the sun.'] },
];

export function YuehuiData(text: WriteText): Rows<'YuehuiData'> {
  // `sun` is renamed to `coins` here, because the constant `sun` is needed as a key of the goods.
  const row = ({ name, about, minutes, close, brings, sun: coins, more }: Kind, index: number) => {
    // 2 for the first kind and 2 + 2 * 7 = 16 for the eighth. The cost grows in the same way, from
    // 5 to 75.
    const points = 2 + 2 * index;
    // `more` is spread last, so an entry there for 10004 or 10008 would replace the amount and not
    // add to it.
    const goods = { [sun]: coins, [friendship]: points, ...more };
    return {
      Id: index + 1,
      Pic: `yuehui/${index + 1}`,
      DesId: text(...name),
      CostFV: 5 + 10 * index,
      close,
      tim: minutes,
      DateDesId: text(...about),
      DateDes: '',
      Reward: JSON.stringify(goodsList(goods).map(({ Id, Count }) => ({ id: Id, count: Count }))),
      cfg: JSON.stringify([coins, points, brings]),
    };
  };
  // `map` hands the index to `row`. A kind put in the middle shifts the numbers, pictures, costs
  // and points of all that follow.
  return keyed('Id', kinds.map(row));
}
