import { Component, type Label, type Node, type Spine, type Sprite } from '#engine';
import { readSkillId } from '../../core/tables/read-skill';
import { showPicture } from '../../ui/cells/refill';

/** A skill of a monster, to be tapped. */
export class monsterSkillBtn extends Component {
  head!: Sprite;
  Lv!: Label;
  /** Marks the skill that is looked at. */
  mark!: Node;
  /** Plays when the skill has reached a new level. */
  skeleton!: Spine;

  /** The base id with the digit of the level behind it. */
  Id = 0;
  private onTap: ((skillId: number) => void) | null = null;

  initData(skillId: number): void {
    const { level, icon } = readSkillId(skillId);
    this.Id = skillId;
    this.Lv.text = `Lv.${level}`;
    this.set_sprite(false);
    showPicture(this.head, icon);
  }

  set_finish_fun(onTap: (skillId: number) => void): void {
    this.onTap = onTap;
  }

  set_sprite(isChosen: boolean): void {
    this.mark.active = isChosen;
  }

  show_up(): void {
    this.skeleton.node.active = true;
    this.skeleton.play('animation');
  }

  onBtnClick(): void {
    this.onTap?.(this.Id);
  }
}
