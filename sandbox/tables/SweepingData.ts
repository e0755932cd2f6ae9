import type { SweepEventRow } from '../../src/adventure/tower/sweep/records';
import type { Rows, Words, WriteText } from './write';

/** What a team meets that sweeps an adventure: "{1}" is the first of the values. */
const events: readonly [time: number, text: Words, more?: Partial<SweepEventRow>][] = [
  [20, ['在草丛里发现了{1}{2}！', '在草叢裡發現了{1}{2}！', 'Found {1} {2} in the grass!'], { type: 2 }],
  [30, ['打开宝箱，获得了{1}{2}！', '打開寶箱，獲得了{1}{2}！', 'A chest! It holds {1} {2}!'], { type: 2 }],
  [
    40,
    [
      '遇到了{1}只野怪，轻松击败！',
      '遇到了{1}隻野怪，輕鬆擊敗！',
      'Met {1} wild monsters and beat them easily!',
    ],
    { value1: 3 },
  ],
  [
    25,
    ['踩到陷阱，绕了{1}步远路。', '踩到陷阱，繞了{1}步遠路。', 'A trap! It took {1} steps to get around it.'],
    { value1: 2 },
  ],
  [35, ['帮助迷路的商人找到了方向。', '幫助迷路的商人找到了方向。', 'Helped a lost merchant find his way.']],
  [60, ['击败首领，满载而归！', '擊敗首領，滿載而歸！', 'Beat the boss. Time to go home!']],
];

export function SweepingData(text: WriteText): Rows<'SweepingData'> {
  return Object.fromEntries(
    events.map(([time, words, more], index) => [
      index + 1,
      { time, desId: text(...words), type: 1, ...more },
    ]),
  );
}
