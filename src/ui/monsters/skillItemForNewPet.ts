import { Component, type Label, type Sprite } from '#engine';
import { KovData } from '../../core/KovData';
import { readSkillId } from '../../core/tables/read-skill';
import { showPicture } from '../cells/refill';

/** The icon of a monster's skill, with its level. A tap tells more about it. */
export class skillItemForNewPet extends Component {
  icon!: Sprite;
  lvLabel!: Label;

  private skillId = 0;

  /** Takes the skill's base id with the digit of its level behind it. */
  setIdAndLevel(skillId: number): void {
    const { level, icon } = readSkillId(skillId);
    this.skillId = skillId;
    this.lvLabel.text = `Lv.${level}`;
    showPicture(this.icon, icon);
  }

  onClick(): void {
    KovData.panelLoadFunc(this, 'prefabs/monsterSkillInfo', null, this.skillId);
  }
}
