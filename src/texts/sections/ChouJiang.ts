import type { Row } from '../section';

export const ChouJiang = [
  ['ts4', '核电池不足', '核電池不足', 'Not enough nuclear batteries'],
  ['ts5', '钻石不足', '鑽石不足', 'Not enough diamonds'],
  ['ts2', '次,必出SSR', '次,必出SSR', 'x more with diamonds for a sure SSR'],
  ['ts3', '锂电池不足', '鋰電池不足', 'Not enough lithium batteries'],
  ['ts1', '用钻石再抽', '用鑽石再抽', 'Draw '],
  ['ptld', '普通雷达', '普通雷達', 'Ordinary Radar'],
  ['syc', '扫一次', '掃一次', 'Scan Once'],
  ['ld', '雷达', '雷達', 'Radar'],
  ['yjzh', '一键抓获', '一鍵抓獲', 'Catch All'],
  ['xyz', '幸运值', '幸運值', 'Luck'],
  ['hnld', '核能雷达', '核能雷達', 'Nuclear Radar'],
  ['zsld', '钻石雷达', '鑽石雷達', 'Diamond Radar'],
  ['qd', '确定', '確定', 'OK'],
  ['ssc', '十连扫', '十連掃', 'Scan 10 Times'],
] as const satisfies readonly Row[];
