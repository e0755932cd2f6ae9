import type { Row } from '../section';

export const WorldBoss = [
  ['yh', '以后', '以後', '+'],
  ['ozb', '打开战报', '開啟戰報', 'Open Report'],
  ['start', '距离开始', '距離開始', 'Starts in'],
  ['bstart', '活动进行中', '活動進行中', 'Event in progress'],
  ['br', '挑战', '挑戰', 'Challenge'],
  ['czb', '关闭战报', '關閉戰報', 'Close Report'],
  ['end', '距离结束', '距離結束', 'Ends in'],
  ['bend', '活动已结束', '活動已結束', 'Event over'],
] as const satisfies readonly Row[];
