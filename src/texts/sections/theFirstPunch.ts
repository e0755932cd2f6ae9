import type { Row } from '../section';

export const theFirstPunch = [
  ['get', '即可立即获得', '即可立即獲得', 'and receive at once'],
  ['df', '刀锋战士 · ', '刀鋒戰士 · ', 'Blade Warrior · '],
  ['twl', '螳螂勇士', '螳螂勇士', 'Mantis Hero'],
  ['cz', '充值', '儲值', 'Top up'],
  ['ryje', '任意金额', '任意金額', 'any amount'],
  ['sc', '首充礼包', '首儲禮包', 'First Top-up Pack'],
  ['ts4', '点击领取', '點擊領取', 'Claim'],
  ['ts2', '立刻充值', '立刻儲值', 'Top Up Now'],
  ['ts3', '已经领取', '已經領取', 'Claimed'],
  ['ts1', '以下超值大礼包即可领取', '以下超值大禮包即可領取', 'to claim the great pack below'],
] as const satisfies readonly Row[];
