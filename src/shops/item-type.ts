import { CommonData } from '../core/CommonData';
import { ItemType } from '../core/tables/rows';

/** One of `ItemType`, if any table knows the item. */
export function itemTypeOf(item: number): number | undefined {
  const row = CommonData.getItemCfg(item);
  if (!row) return undefined;
  return 'type' in row ? row.type : ItemType.monster;
}
