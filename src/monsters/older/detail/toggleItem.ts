import { Component, type Node, type RichText, type Sprite } from '#engine';
import { readSkillId } from '../../../core/tables/read-skill';
import { showPicture } from '../../../ui/cells/refill';
import { levelText } from './SkillBoard';

/** A skill to choose. */
export class toggleItem extends Component {
  selectNode!: Node;
  lvLabel!: RichText;
  icon!: Sprite;

  _skillId = 0;
  private callback: (skillId: number) => void = () => {};

  initData(skillId: number): void {
    this._skillId = skillId;
    this.lvLabel.text = levelText(skillId);
    showPicture(this.icon, readSkillId(skillId).icon);
  }

  setSelect(isSelected: boolean): void {
    this.selectNode.active = isSelected;
  }

  setCallBack(react: (skillId: number) => void): void {
    this.callback = react;
  }

  onClick(): void {
    if (!this.selectNode.active) this.callback(this._skillId);
  }
}
