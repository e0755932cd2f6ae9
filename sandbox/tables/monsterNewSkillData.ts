/*
 * Turns the skills of monsters and relics into battle rows, six for each skill: level 0 with the
 * general description, and levels 1 to 5. Monster skills come from the kind of the monster under
 * the ids of skillsOf, relic skills under the keys of relicSkills. Both pass through rows(), which
 * works out the amount for a level, hands it to the skill's own fight function and writes the
 * lists it gets back as JSON. Finally all rows are filed by Id.
 */
import { skillId } from '../../src/core/tables/ids';
import type { SkillRow } from '../../src/core/tables/rows';
import { monsters, ownerOf, skillsOf } from '../monsters';
import { kindOf } from './bestiary';
import type { Kind, Skill } from './bestiary/kind';
import { ownedBy } from './buffs';
import { highlightsOf, hitOf, soundOf } from './fights';
import { relicSkills } from './relic-skills';
import { filled, keyed, type Rows, range, type WriteText } from './write';

type Slot = 'normal' | 'passive' | 'star';

/** Kind, length in hundredths of a second, and effects. */
const slots: Record<Slot, { kind: number; time: number; opening: string }> = {
  normal: { kind: 3, time: 80, opening: '' },
  passive: { kind: 2, time: 0, opening: '' },
  star: { kind: 1, time: 110, opening: 'star' },
};

/** Energy that the star skill of a monster costs. */
const energy = { n: 6, r: 8, sr: 10, ssr: 12 };

/**
 * The experience list needs one entry more than this, as level 0 has a row too.
 */
const lastSkillLevel = 5;

/** Experience that fills each level. */
const experience = [0, 500, 1500, 4000, 10000, 0];

export function monsterNewSkillData(text: WriteText): Rows<'monsterNewSkillData'> {
  return keyed('Id', [
    ...[...monsters.values()].flatMap((monster) => {
      const kind = kindOf(monster.id);
      // The ids are taken by position. A kind without a passive or a star skill gets no rows for
      // that id.
      const [normal, passive, star] = skillsOf(monster);
      return [
        ...rows(text, normal, 'normal', kind.normal, kind),
        ...(kind.passive ? rows(text, passive, 'passive', kind.passive, kind) : []),
        ...(kind.star ? rows(text, star, 'star', kind.star, kind) : []),
      ];
    }),
    ...Object.entries(relicSkills).flatMap(([base, skill]) => rows(text, Number(base), 'passive', skill)),
  ]);
}

/** The skill's general row, and one for each level. */
function rows(text: WriteText, base: number, slot: Slot, skill: Skill, owner?: Kind): SkillRow[] {
  return range(0, lastSkillLevel).map((level) => {
    const { kind, time, opening } = slots[slot];
    const [first, step] = skill.amounts;
    // Level 0 counts as level 1 here: amounts of [10, 3] give 10, 10, 13, 16, 19 and 22 for levels
    // 0 to 5.
    const amount = first + step * (Math.max(level, 1) - 1);
    // The three lists are taken out because they go into the row as text under other names. What
    // remains is spread after the zeros below, so a fight can replace value or tripro; spread
    // before them, it would be lost.
    const { buffs, debuffs, steps, ...fight } = skill.fight(amount);
    const about = level ? filled(skill.line, amount) : skill.about;
    // Neither the general row nor the last level can rise, and experience holds 0 for both.
    const rises = level > 0 && level < lastSkillLevel;
    return {
      Id: skillId(base, level),
      skilltype: base,
      level,
      NameId: text(...skill.name),
      SkillDesId: text(...about),
      name: skill.name[0],
      des: about[0],
      IsLevUp: rises ? 1 : 0,
      NeedExp: experience[level]!,
      CostMonster: rises ? 1 : 0,
      DaLeiHF: kind,
      type: kind,
      AI: 0,
      cd: slot === 'star' ? 100 : 0,
      energy: slot === 'star' && owner ? energy[owner.rarity] : 0,
      range: 0,
      target: 0,
      break: 0,
      yinyieffect: owner?.reach === 'near' && slot !== 'passive' ? 1 : 0,
      anitime: time,
      value: 0,
      trivalue: 0,
      tripro: 0,
      trirange: 0,
      targetcount: 0,
      ...fight,
      triggervalue: list(steps),
      buffaddvalue: list(ownedBy(base, buffs)),
      buffsubvalue: list(ownedBy(base, debuffs)),
      sound: owner && slot !== 'passive' ? soundOf(slot, ownerOf(base), owner.reach) : '',
      soundelay: 20,
      soundxl: opening,
      beffect: slot === 'passive' ? '' : hitOf(ownerOf(base)),
      skillAni: slot === 'star' ? list(highlightsOf(ownerOf(base))) : '',
    };
  });
}

/**
 * An absent or empty list becomes an empty string, not '[]', so readers can test the field before
 * they parse it.
 */
function list(entries: readonly unknown[] = []): string {
  return entries.length ? JSON.stringify(entries) : '';
}
