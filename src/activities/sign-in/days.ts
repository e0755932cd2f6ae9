import type { GoodsText } from '../../core/tables/rows';
import { readList, tables } from '../../core/tables/tables';
import type { ActivityEntryRow, CurActItem } from '../records';

/** A day of the month. */
export interface SignInDay extends Pick<CurActItem, 'Id' | 'State'> {
  /** 1: a VIP can take its goods a second time. */
  VIPRewardState?: number;
}

export function rowOf({ Id }: SignInDay): ActivityEntryRow | undefined {
  return tables.actKData[Id];
}

/** The first of its goods, which stands for all. */
export function shownGoods(day: SignInDay): GoodsText | undefined {
  return readList<GoodsText>(rowOf(day)?.value3)[0];
}
