import type { Row } from '../section';

export const ShopScene = [
  ['ts4', '天', '天', '\u00a0day'],
  ['zsw', '钻石屋', '鑽石屋', 'Diamond Store'],
  ['zhw', '杂货屋', '雜貨屋', 'General Store'],
  ['djw', '道具屋', '道具屋', 'Item Store'],
  ['sd', '商店', '商店', 'Shop'],
  ['bh', '包含：', '包含：', 'Contains:'],
  ['ts8', '免费刷新次数：', '免費刷新次數：', 'Free refreshes:'],
  ['lbw', '礼包屋', '禮包屋', 'Gift Pack Store'],
  ['ts9', '下次刷新：', '下次刷新：', 'Next refresh:'],
  ['ts6', '已售罄', '已售罄', 'Sold Out'],
  ['ts7', '刷新', '刷新', 'Refresh'],
  ['ts5', '每周限购：', '每週限購：', 'Weekly limit:'],
  ['ts2', '购买', '購買', 'Buy'],
  ['ts3', '每日限购：', '每日限購：', 'Daily limit:'],
  ['wxts', '温馨提示', '溫馨提示', 'Notice'],
  ['ts1', '是否购买该商品？', '是否購買該商品？', 'Buy this item?'],
] as const satisfies readonly Row[];
