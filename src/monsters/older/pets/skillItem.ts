/*
 * Fills one row that shows a skill's icon, name and level before and after a gain. skillUpBox
 * copies the row, calls initContent on each copy and set_hidden_func on the last one.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { readSkillId } from '../../../core/tables/read-skill';
import { showPicture } from '../../../ui/cells/refill';

/** A skill that has reached another level. */
export class skillItem extends Component {
  skillIcon!: Sprite;
  skillName!: Label;
  agoLevel!: Label;
  newLevel!: Label;
  /** Parts it from the next one. */
  lineSp!: Node;

  initContent(oldId: number, newId: number): void {
    // Icon and name come from the old id alone; the new id gives only its level.
    const { icon, level, skill } = readSkillId(oldId);
    showPicture(this.skillIcon, icon);
    this.skillName.text = skill ? CommonData.set_lg_func(skill.NameId) : '';
    this.agoLevel.text = `Lv.${level}`;
    this.newLevel.text = `Lv.${readSkillId(newId).level}`;
  }

  set_hidden_func(): void {
    this.lineSp.active = false;
  }
}
