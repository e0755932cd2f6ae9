import type { Row } from '../section';

export const playerInfomation = [
  ['ts4', '全部体力恢复：', '全部體力恢復：', 'Full stamina in: '],
  ['ts5', '您的钻石不足，请充值', '您的鑽石不足，請儲值', 'Not enough diamonds. Please top up'],
  ['ts2', '全部体力恢复：00:00:00', '全部體力恢復：00:00:00', 'Full stamina in: 00:00:00'],
  ['ts3', '下点体力恢复：', '下點體力恢復：', 'Next stamina in: '],
  ['ts1', '下点体力恢复：00:00:00', '下點體力恢復：00:00:00', 'Next stamina in: 00:00:00'],
] as const satisfies readonly Row[];
