import type { Row } from '../section';

export const CopyGrid = [
  ['Coin', '阳光', '陽光', 'Sunshine'],
  ['Diamond', '钻石', '鑽石', 'Diamonds'],
  ['Exp', '经验', '經驗', 'Experience'],
] as const satisfies readonly Row[];
