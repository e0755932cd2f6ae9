import { bossOf } from './MonsterData';
import { range, type Words } from './write';

export interface Tower {
  name: Words;
  about: Words;
  floors: number;
  /** The player level that opens it, and the level of those who guard its first and its last floor. */
  opens: number;
  levels: readonly [first: number, last: number];
  /** Who lives there, the weakest first, and who guards every fifth floor. */
  dwellers: readonly number[];
  guards: readonly number[];
  /** What is to be found on all floors, beside sun, and the sets of its totems. */
  finds: readonly number[];
  sets: readonly number[];
}

/** Each tower asks for other monsters: for those who strike, for those who know magic, and for those who fly. */
export const towers: readonly Tower[] = [
  {
    name: ['魔法森林', '魔法森林', 'Magic Forest'],
    about: [
      '森林会吞掉一切魔法：只有物理攻击的怪兽才能造成伤害。',
      '森林會吞掉一切魔法：只有物理攻擊的怪獸才能造成傷害。',
      'The forest swallows all magic: only physical attacks do harm here.',
    ],
    floors: 40,
    opens: 1,
    levels: [1, 48],
    dwellers: [
      10042, 10006, 10051, 10012, 10020, 10002, 10019, 10015, 10035, 10009, 10003, 10025, 10029, 10030,
    ],
    guards: [10042, 10006, 10012, 10020, 10019, 10029, 10028, 10030],
    finds: [10023],
    sets: [3, 1, 4],
  },
  {
    name: ['战争学院', '戰爭學院', 'War Academy'],
    about: [
      '学院的铠甲刀枪不入：只有魔法攻击的怪兽才能造成伤害。',
      '學院的鎧甲刀槍不入：只有魔法攻擊的怪獸才能造成傷害。',
      'No blade cuts the armour of the academy: only magic attacks do harm here.',
    ],
    floors: 30,
    opens: 6,
    levels: [5, 50],
    dwellers: [
      10037, 10036, 10042, 10039, 10001, 10040, 10007, 10005, 10018, 10032, 10004, 10011, 10043, 10022,
    ],
    guards: [10037, 10001, 10005, 10032, 10011, 10026],
    finds: [20101, 20102],
    sets: [7, 2],
  },
  {
    name: ['天空之城', '天空之城', 'Sky City'],
    about: [
      '云端没有地面可站：只有会飞的怪兽才能出战。',
      '雲端沒有地面可站：只有會飛的怪獸才能出戰。',
      'There is no ground above the clouds: only monsters that fly can fight here.',
    ],
    floors: 30,
    opens: 12,
    levels: [6, 52],
    dwellers: [10051, 10044, 10013, 10041, 10033, 10016, 10025, 10017, 10024, 10031, 10027],
    guards: [10013, 10044, 10016, 10033, 10017, 10027],
    finds: [10006, 20102],
    sets: [6, 5, 8],
  },
];

export interface Floor {
  id: number;
  tower: number;
  number: number;
  isGuarded: boolean;
}

/** All floors of all towers, from the bottom up. */
export const floors: readonly Floor[] = towers.flatMap(({ floors: count }, index) =>
  range(1, count).map((number) => ({
    id: 1000 * (index + 1) + number,
    tower: index + 1,
    number,
    isGuarded: number % 5 === 0,
  })),
);

interface Enemy {
  id: number;
  star: number;
  level: number;
}

/** Who waits on a floor: more of them from zone to zone, and a guard before those of every fifth floor. */
export function enemiesOn({ tower, number, isGuarded }: Floor): Enemy[] {
  const { dwellers, guards, floors: count, levels } = towers[tower - 1]!;
  const way = (number - 1) / (count - 1);
  const level = Math.round(levels[0] + way * (levels[1] - levels[0]));
  const star = 1 + Math.floor(4.5 * way);
  // The first floors teach the rule of the tower.
  const crowd = Math.min(5, (tower === 3 ? 1 : 2) + Math.floor(number / 6));
  const guard = isGuarded ? guards[number / 5 - 1]! : 0;
  const first = Math.round(way * (dwellers.length - crowd - 1));
  const near = dwellers.slice(first, first + crowd + 2).filter((id) => id !== guard);
  const others = range(1, crowd).map((at) => near[(number + at) % near.length]!);
  const kinds = guard ? [bossOf(guard), ...others.slice(1)] : others;
  return kinds.map((id) => ({ id, star, level }));
}
