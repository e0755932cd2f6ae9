import type { Row } from '../section';

export const RadarScanning = [
  ['kz', '开战', '開戰', 'Fight'],
  ['lzxx', '领主信息', '領主資訊', 'Chief Info'],
  ['ts1', '抓捕次数已用完', '抓捕次數已用完', 'No capture attempts left'],
  ['zcss', '再次搜索', '再次搜尋', 'Search Again'],
  ['zb', '抓捕', '抓捕', 'Capture'],
  ['jyrl', '监狱容量：', '監獄容量：', 'Dungeon capacity:'],
  ['sycs', '剩余次数：', '剩餘次數：', 'Attempts left:'],
] as const satisfies readonly Row[];
