/*
 * Gives each relic at each level the name and the effect of its skill. Relics take the skills in
 * turn and start again from the first when these run out; relics with the same skill then share
 * their keys, and so their rows.
 */
import { lastRelicLevel, relics } from '../relics';
import { relicSkills } from './relic-skills';
import { filled, type Rows, range, type WriteText } from './write';

const skills = Object.entries(relicSkills);

/** The skill of a relic: the same row as in battle. */
export function relicSkillId(relic: number, level: number): number {
  // Relic level 0 matches skill level 1, hence the + 1: relic 1 at level 0 gives 10 * 10007 + 0 +
  // 1 = 100071. Battle rows end at skill level 5, which is relic level 4.
  return 10 * Number(skills[(relic - 1) % skills.length]![0]) + level + 1;
}

export function shengwuSkillData(text: WriteText): Rows<'shengwuSkillData'> {
  return Object.fromEntries(
    relics.flatMap((_, index) => {
      const skill = skills[index % skills.length]![1];
      return range(0, lastRelicLevel).map((level) => {
        // No level is taken off here, so relic level 0 shows the first amount, just as skill level
        // 1 does in battle.
        const [first, step] = skill.amounts;
        return [
          relicSkillId(index + 1, level),
          {
            effectNameId: text(...skill.name),
            effectDesId: text(...filled(skill.line, first + step * level)),
          },
        ];
      });
    }),
  );
}
