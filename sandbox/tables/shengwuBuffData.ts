/*
 * Names six attributes in three languages and gives each a fixed id, which shengwuUnitData uses to
 * say what a unit raises. Rows are filed under that id and not by place, so entries may be
 * reordered freely.
 */
import type { Rows, Words, WriteText } from './write';

/** What the units of relics raise: plain numbers, and two by a share. */
export const relicAttributes = {
  attack: { id: 1, name: ['攻击', '攻擊', 'Attack'] },
  health: { id: 2, name: ['生命', '生命', 'Health'] },
  defence: { id: 3, name: ['物防', '物防', 'Physical defence'] },
  magicDefence: { id: 4, name: ['魔防', '魔防', 'Magic defence'] },
  attackShare: { id: 5, name: ['攻击加成', '攻擊加成', 'Attack bonus'] },
  healthShare: { id: 6, name: ['生命加成', '生命加成', 'Health bonus'] },
} satisfies Record<string, { id: number; name: Words }>;

export function shengwuBuffData(text: WriteText): Rows<'shengwuBuffData'> {
  return Object.fromEntries(
    Object.values(relicAttributes).map(({ id, name }) => [id, { buffNameId: text(...name) }]),
  );
}
