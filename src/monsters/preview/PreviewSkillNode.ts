import { animate, to } from '#engine';
import { monsterSkillInfo } from '../../ui/monsters/monsterSkillInfo';

/** Tells about a skill beside the monster that has it. */
export class PreviewSkillNode extends monsterSkillInfo {
  protected override appear(): void {
    this.node.active = true;
    animate(this.contentNode, to(0.1, { x: 120, y: 0 }));
  }

  override onClickClose(): void {
    this.node.active = false;
  }
}
