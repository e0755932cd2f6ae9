import type { DebrisRecord } from '../../src/core/records';
import { table } from '../rows';
import type { Player } from '../state';

/** The item id of a fragment is this and its monster's id. */
export const first = 800000;

/** How many make a monster, by its rarity. */
export const needed = [10, 20, 40, 80];

/** Whether some fragments can become a monster. */
export function canCombine(player: Player): boolean {
  return fragmentsOf(player).some(({ IsHec }) => IsHec);
}

export function fragmentsOf({ bag }: Player): DebrisRecord[] {
  return bag.items.flatMap(({ Id, Count }) => {
    const MonsterId = Id - first;
    const row = table('MonsterData')[MonsterId];
    if (!row) return [];
    const NeedCount = needed[row.pro] ?? 0;
    return [{ Id, MonsterId, Pro: row.pro, Count, NeedCount, IsHec: Count >= NeedCount }];
  });
}
