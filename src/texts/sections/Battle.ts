import type { Row } from '../section';

export const Battle = [
  ['miao', '秒', '秒', 's'],
  ['ts1', '点击任意位置继续', '點擊任意位置繼續', 'Tap anywhere to continue'],
] as const satisfies readonly Row[];
