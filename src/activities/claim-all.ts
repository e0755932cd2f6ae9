import { LOST } from '../core/net/codes';
import { Scut } from '../core/net/Scut';
import type { GoodsEntry } from '../core/records';

/** Claims entries one after the other, and tells what they have brought. */
export async function claimAll(entries: readonly { Id: number }[]): Promise<GoodsEntry[]> {
  const goods: GoodsEntry[] = [];
  for (const { Id } of entries) {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2101, Id });
    // Whoever has logged out meanwhile does not see it at the login.
    if (ErrorCode === LOST) return [];
    if (ErrorCode === 0) goods.push(...Data.getGoods);
  }
  return goods;
}
