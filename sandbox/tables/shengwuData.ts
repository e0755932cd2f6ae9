/*
 * Writes a row for each relic at each level from 0 on, with 100 * relic + level as its id: relic 2
 * at level 3 is 203. Levels have to stay below 100, or ids of neighbouring relics would collide.
 * Three relics in a row share one pro.
 */
import { lastRelicLevel, relics } from '../relics';
import { relicSkillId } from './shengwuSkillData';
import { keyed, type Rows, range, type WriteText } from './write';

export function shengwuData(text: WriteText): Rows<'shengwuData'> {
  return keyed(
    'id',
    relics.flatMap(({ name, about }, index) =>
      range(0, lastRelicLevel).map((level) => ({
        id: 100 * (index + 1) + level,
        type: index + 1,
        level,
        nameId: text(...name),
        desId: text(...about),
        skillId: relicSkillId(index + 1, level),
        CE: 300 * (level + 1),
        pro: 1 + Math.floor(index / 3),
      })),
    ),
  );
}
