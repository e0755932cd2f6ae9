import type { Words } from '../../../texts/section';

interface Bonus {
  /** On the strip of all four. */
  long: Words;
  /** On a badge of its own. */
  short: Words;
  /** How that badge moves. */
  animation: string;
}

/** What a team can gain on an adventure. Layouts name them by their places here. */
export const bonuses: readonly Bonus[] = [
  {
    long: ['生命加成', '生命加成', 'Health '],
    short: ['生命力', '生命力', 'Health '],
    animation: 'jiaxue',
  },
  {
    long: ['攻击加成', '攻擊加成', 'Attack '],
    short: ['攻击', '攻擊', 'Attack '],
    animation: 'jiagong',
  },
  {
    long: ['魔抗加成', '魔抗加成', 'Magic defence '],
    short: ['魔防', '魔防', 'Magic defence '],
    animation: 'jiafafang',
  },
  {
    long: ['物防加成', '物防加成', 'Defence '],
    short: ['物防', '物防', 'Defence '],
    animation: 'jiawufang',
  },
];
