import type { Row } from '../section';

export const petWorkScene = [
  ['ccl', '存储量：', '儲存量：', 'Storage: '],
  ['sd', '速度：', '速度：', 'Speed: '],
  ['xlw', '训练位：', '訓練位：', 'Training slots: '],
  ['ts4', '是否停止正在训练中的怪物', '是否停止正在訓練中的怪物', 'Stop training this monster?'],
  ['ts2', '已经满级', '已經滿級', ': already at max level'],
  [
    'ts3',
    '升级到{0}级开启更多位置',
    '升級到{0}級開啟更多位置',
    'Upgrade to {0} level to open more locations',
  ],
  ['ts1', '宠物训练已到达上限了', '寵物訓練已到達上限了', 'All training slots are taken'],
  ['wly', '训练营', '訓練營', 'Training Camp'],
  ['fxy', '飞行营', '飛行營', 'Flying Camp'],
  ['mfy', '魔法营', '魔法營', 'Magic Camp'],
  ['ts5', '', '', ''],
] as const satisfies readonly Row[];
