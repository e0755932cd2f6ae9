import { ItemId } from '../../core/tables/ids';
import { allRows, readGoods } from '../../core/tables/tables';
import type { BladeBracketRow } from './records';

/** What a place is paid a day. */
export interface BladePay {
  diamonds: number;
  coins: number;
}

export function bladePay(rank: number): BladePay {
  const bracket = allRows('bladeRankData').find((row) => row.sRank <= rank && rank <= row.eRank);
  return bracketPay(bracket);
}

export function bracketPay(bracket: BladeBracketRow | undefined): BladePay {
  const goods = readGoods(bracket?.content);
  const count = (item: number) => goods.find(({ Id }) => Id === item)?.Count ?? 0;
  return { diamonds: count(ItemId.diamonds), coins: count(ItemId.bladeCoins) };
}
