import type { Label, Node, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { PetRecord } from '../../../core/records';
import { skillId } from '../../../core/tables/ids';
import { readSkillId } from '../../../core/tables/read-skill';
import { tables } from '../../../core/tables/tables';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { showPicture } from '../../../ui/cells/refill';
import { ownSkills } from '../own-skills';

declare module '../../../core/panels' {
  interface Panels {
    skillDetailBox: skillDetailBox;
  }
}

const REACHED = '#FFFFFF';
const CURRENT = '#23f013';
const TO_COME = '#383636';
const LINE = '#4a2412';

/** Tells what a skill of a monster does at each of its levels. A touch closes it. */
export class skillDetailBox extends BoxLayer {
  iconBG!: Sprite;
  skillName!: Label;
  jnLevelLabel!: Label;
  /** What the skill does at each level, from the first on. */
  levels: Label[] = [];
  /** Marks which of the monster's skills it is. */
  skillWay!: Node;

  initData(pet: PetRecord, slot: number): void {
    const { base, level, skill, icon } = readSkillId(ownSkills(pet)[slot - 1] ?? 0);
    this.show();
    for (const [index, mark] of this.skillWay.children.entries()) mark.active = index === slot - 1;
    showPicture(this.iconBG, icon);
    this.skillName.text = skill ? CommonData.set_lg_func(skill.NameId) : '';
    this.jnLevelLabel.text = level;
    for (const [index, label] of this.levels.entries()) {
      const row = tables.monsterNewSkillData[skillId(base, index + 1)];
      const text = row ? CommonData.set_lg_func(row.SkillDesId) : '';
      label.text = index === 0 ? text : `lv.${index + 1}  ${text}`;
      if (index > 0) paint(label, index + 1, level);
    }
  }

  override onTouched(): void {
    this.leave();
  }
}

function paint(label: Label, level: number, current: number): void {
  label.color = level < current ? REACHED : level === current ? CURRENT : TO_COME;
  // Dark letters are read without a line around them.
  label.outlineColor = level > current ? '' : LINE;
}
