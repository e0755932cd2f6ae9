import type { Prefab } from '#engine';
import type { GoodsEntry } from '../../core/records';
import type { Cell } from './Cell';
import { getgood } from './getgood';
import { totemItem } from './totemItem';

const TOTEM = '9';

/** Makes the cell of goods for the older screens, which have the prefabs of both kinds. */
export function createGoodsCell(prefabs: { getgood: Prefab; totemItem: Prefab }, entry: GoodsEntry): Cell {
  const { Id, Count } = entry;
  if (String(Id).startsWith(TOTEM)) {
    const totem = prefabs.totemItem.create().need(totemItem);
    totem.initData({ Id, Count });
    totem.show_Item_Btn(true);
    return totem;
  }
  const item = prefabs.getgood.create().need(getgood);
  item.init(entry);
  item.show_Item_Btn(true);
  return item;
}
