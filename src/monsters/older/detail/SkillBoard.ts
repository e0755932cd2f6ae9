/*
 * Shows one skill and reports clicks on it. `initData` keeps the skill id, and both click handlers
 * hand that id to whatever the owner has registered, so the board itself changes nothing about the
 * skill. After a rise the owner has to call `initData` with the new id.
 */
import { Component, type Label, type Node, type RichText, type Sprite, type TextKey } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { readSkillId } from '../../../core/tables/read-skill';
import { phrase } from '../../../texts/phrases';
import { showPicture } from '../../../ui/cells/refill';
import { canRise } from '../own-skills';

/** By `DaLeiHF`. */
const kinds: Partial<Record<number, TextKey>> = { 1: 'PetScene.zd', 2: 'PetScene.bd', 3: 'PetScene.pt' };

/** A skill of a monster, with the way to its next level. */
export class SkillBoard extends Component {
  titleLabel!: Label;
  icon!: Sprite;
  skillName!: Label;
  level!: RichText;
  btnNode!: Node;

  private _skillId = 0;
  /**
   * Does nothing until an owner registers, so an early click has no effect.
   */
  private callBack: (skillId: number) => void = () => {};
  private detailCallBack: (skillId: number) => void = () => {};

  initData(skillId: number): void {
    this._skillId = skillId;
    const { skill, icon } = readSkillId(skillId);
    // A skill that is not found counts as kind 0, which has no entry, and the title stays empty.
    const kind = kinds[skill?.DaLeiHF ?? 0];
    this.titleLabel.text = kind ? phrase(kind) : '';
    this.skillName.text = skill ? CommonData.set_lg_func(skill.NameId) : '';
    this.level.text = levelText(skillId);
    // The button for rising disappears when the skill cannot rise.
    this.btnNode.active = canRise(skillId);
    showPicture(this.icon, icon);
  }

  /** Raises the skill. */
  setCallBack(react: (skillId: number) => void): void {
    this.callBack = react;
  }

  /** Tells about it. */
  setDetailCallBack(react: (skillId: number) => void): void {
    this.detailCallBack = react;
  }

  onClick(): void {
    this.callBack(this._skillId);
  }

  onClickSkillDetail(): void {
    this.detailCallBack(this._skillId);
  }
}

/** The level of a skill, and its highest one. */
export function levelText(skillId: number): string {
  // The id carries both the skill and its level, so nothing else is needed to fill in level and
  // maximum.
  const { base, level } = readSkillId(skillId);
  return CommonData.replaceStr('Lv.<color=green>{0}</color>/{1}', level, CommonData.getSkillMaxLevel(base));
}
