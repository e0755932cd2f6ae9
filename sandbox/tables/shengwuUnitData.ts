import type { RelicAttr } from '../../src/monsters/relics/records';
import { items } from '../items';
import { lastUnitLevel, placesOf, relics, runes, unitId } from '../relics';
import { keyed, type Rows, range, type WriteText } from './write';

/** What a unit raises at level 0, by its place: attack, health and both defences, then two shares. */
const attributes: readonly RelicAttr[] = [
  { id: 1, Count: 2000, Age: 1 },
  { id: 2, Count: 30000, Age: 1 },
  { id: 3, Count: 1000, Age: 1 },
  { id: 4, Count: 1000, Age: 1 },
  { id: 5, Count: 10, Age: 0 },
  { id: 6, Count: 15, Age: 0 },
];

export function shengwuUnitData(text: WriteText): Rows<'shengwuUnitData'> {
  return keyed(
    'id',
    relics.flatMap((_, index) =>
      range(1, placesOf(index + 1)).flatMap((pos) =>
        range(0, lastUnitLevel).map((level) => {
          const itemId = runes[pos - 1]!;
          const { Count, ...attribute } = attributes[pos - 1]!;
          const raised = { ...attribute, Count: Count + (Count / 5) * level };
          return {
            id: unitId(index + 1, pos, level),
            shengwuIndex: index + 1,
            pos,
            level,
            extraAttr: JSON.stringify([raised]),
            nameId: text(...items.get(itemId)!.name),
            CE: 60 * (level + 1),
            itemId,
          };
        }),
      ),
    ),
  );
}
