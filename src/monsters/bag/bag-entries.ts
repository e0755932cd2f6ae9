import type { BagContent } from '../../core/records';
import { buildingUnLockConfig } from '../../newGuide/anchors/tutorial-buildings';
import { setOf } from '../totems/strengthening';
import { type BagEntry, type BagTotem, isTotem, Tab } from './records';

/** All that the player owns, in the order of the server. */
export function entriesOf({ GoodsItems, ItemZhu }: BagContent): BagEntry[] {
  const marks = { IsNew: false, bagSelect: false };
  return [
    ...GoodsItems.flatMap(({ Type, GoodsItems: goods }) =>
      goods.map(({ Id, Count }) => ({ Type, Id, Count, ...marks })),
    ),
    ...ItemZhu.map(
      (totem): BagTotem => ({ ...totem, Type: Tab.totems, Id: totem.TotemId, _Id: totem.Id, ...marks }),
    ),
  ];
}

/** Puts parts first, for a building waits for them, and then what is new. */
export function inBagOrder(one: BagEntry, other: BagEntry, bySet: boolean): number {
  return (
    Number(isPart(other)) - Number(isPart(one)) ||
    Number(other.IsNew) - Number(one.IsNew) ||
    one.Type - other.Type ||
    compareAlike(one, other, bySet)
  );
}

function compareAlike(one: BagEntry, other: BagEntry, bySet: boolean): number {
  if (!isTotem(one) || !isTotem(other)) return one.Id - other.Id;
  return bySet ? setOf(one) - setOf(other) : other.Level - one.Level;
}

function isPart({ Id }: BagEntry): boolean {
  return Object.values(buildingUnLockConfig).includes(Id);
}
