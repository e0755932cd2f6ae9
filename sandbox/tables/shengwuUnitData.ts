/*
 * Writes a row for each relic, each of its places and each unit level from 0 on. The place alone
 * decides which attribute a unit raises and which rune it takes; the relic decides how many places
 * there are. The amounts come from raisedByUnit, which is exported so that others can reckon with
 * the same numbers as the table.
 */
import type { RelicAttr } from '../../src/monsters/relics/records';
import { items } from '../items';
import { lastUnitLevel, placesOf, relics, runes, unitId } from '../relics';
import { relicAttributes } from './shengwuBuffData';
import { keyed, type Rows, range, type WriteText } from './write';

/** What a unit raises at level 0, by its place. */
const attributes: readonly RelicAttr[] = [
  { id: relicAttributes.attack.id, Count: 2000, Age: 1 },
  { id: relicAttributes.health.id, Count: 30000, Age: 1 },
  { id: relicAttributes.defence.id, Count: 1000, Age: 1 },
  { id: relicAttributes.magicDefence.id, Count: 1000, Age: 1 },
  { id: relicAttributes.attackShare.id, Count: 10, Age: 0 },
  { id: relicAttributes.healthShare.id, Count: 15, Age: 0 },
];

/**
 * Places count from 1, so an attribute that no unit raises gives 0, from the -1 of findIndex.
 */
export function placeThatRaises(attribute: number): number {
  return 1 + attributes.findIndex(({ id }) => id === attribute);
}

/** What a unit adds to each monster, by its place and level. */
export function raisedByUnit(pos: number, level: number): RelicAttr {
  // Each level adds a fifth of the amount at level 0: attack starts at 2000, has 2400 at level 1
  // and 4000 at level 5.
  const { Count, ...attribute } = attributes[pos - 1]!;
  return { ...attribute, Count: Count + (Count / 5) * level };
}

export function shengwuUnitData(text: WriteText): Rows<'shengwuUnitData'> {
  return keyed(
    'id',
    relics.flatMap((_, index) =>
      range(1, placesOf(index + 1)).flatMap((pos) =>
        range(0, lastUnitLevel).map((level) => {
          // Runes and attributes are both read by place, so both lists must reach as far as the
          // largest placesOf.
          const itemId = runes[pos - 1]!;
          return {
            id: unitId(index + 1, pos, level),
            shengwuIndex: index + 1,
            pos,
            level,
            extraAttr: JSON.stringify([raisedByUnit(pos, level)]),
            nameId: text(...items.get(itemId)!.name),
            CE: 60 * (level + 1),
            itemId,
          };
        }),
      ),
    ),
  );
}
