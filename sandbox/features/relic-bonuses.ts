import { table } from '../rows';
import type { Player } from '../state';
import { relicAttributes } from '../tables/shengwuBuffData';
import { placeThatRaises, raisedByUnit } from '../tables/shengwuUnitData';

/** What the units of his relics add to each of the player's monsters: a plain number, or a share such as 0.1. */
export function relicBonus({ relics }: Player, attribute: keyof typeof relicAttributes): number {
  const rows = table('shengwuUnitData');
  const place = placeThatRaises(relicAttributes[attribute].id);
  const raising = relics.units.filter((unit) => rows[unit]?.pos === place);
  return raising.reduce((sum, unit) => {
    const { Count, Age } = raisedByUnit(place, rows[unit]!.level);
    return sum + Count / (Age ? 100 : 1000);
  }, 0);
}
