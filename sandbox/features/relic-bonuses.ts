import { readList } from '../../src/core/tables/tables';
import type { RelicAttr } from '../../src/monsters/relics/records';
import { table } from '../rows';
import type { Player } from '../state';
import { relicAttributes } from '../tables/shengwuBuffData';

/** What the units of his relics add to each of the player's monsters: a plain number, or a share such as 0.1. */
export function relicBonus({ relics }: Player, attribute: keyof typeof relicAttributes): number {
  const { id } = relicAttributes[attribute];
  return relics.units
    .flatMap((unit) => readList<RelicAttr>(table('shengwuUnitData')[unit]?.extraAttr))
    .filter((raised) => raised.id === id)
    .reduce((sum, { Count, Age }) => sum + Count / (Age ? 100 : 1000), 0);
}
