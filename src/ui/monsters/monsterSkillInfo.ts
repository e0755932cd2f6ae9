import {
  animate,
  Component,
  copy,
  type Label,
  type Node,
  RichText,
  type Sprite,
  stopMotions,
  to,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { skillId } from '../../core/tables/ids';
import { readSkillId } from '../../core/tables/read-skill';
import { tables } from '../../core/tables/tables';
import { showPicture } from '../cells/refill';

declare module '../../core/panels' {
  interface Panels {
    monsterSkillInfo: monsterSkillInfo;
  }
}

const LAST_LEVEL = 5;
/** Marks the level that the skill has. */
const GREEN = '#00ff00';

/** Tells what a skill does at each of its levels. */
export class monsterSkillInfo extends Component {
  contentNode!: Node;
  skillSp!: Sprite;
  skillName!: Label;
  skillLevel!: Label;
  skillDes!: RichText;
  /** Holds a line for each level, copies of `skillDesItem`. */
  skillDesContent!: Node;
  skillDesItem!: Node;

  /** A skill without a level is shown as it will be at its last one. */
  initData(id: number): void {
    const { base, level, skill, icon } = readSkillId(id);
    showPicture(this.skillSp, icon);
    this.skillName.text = skill ? CommonData.set_lg_func(skill.NameId) : '';
    this.skillDes.text = skill ? CommonData.set_lg_func(skill.SkillDesId) : '';
    this.skillLevel.text = `LV.${level}`;
    this.showLevels(base, level || LAST_LEVEL);
    this.appear();
  }

  onClickClose(): void {
    const { contentNode } = this;
    stopMotions(contentNode);
    contentNode.scale = 1;
    animate(contentNode, to(0.1, { scale: 1.1 }), to(0.1, { scale: 0 }), () => {
      this.node.active = false;
    });
  }

  protected appear(): void {
    const { contentNode } = this;
    this.node.active = true;
    // It may still be on its way out.
    stopMotions(contentNode);
    contentNode.scale = 0;
    animate(contentNode, to(0.1, { scale: 1.1 }), to(0.1, { scale: 1 }));
  }

  private showLevels(base: number, marked: number): void {
    this.skillDesContent.destroyChildren();
    for (let level = 1; level <= LAST_LEVEL; level += 1) {
      const row = tables.monsterNewSkillData[skillId(base, level)];
      if (!row) continue;
      const line = copy(this.skillDesItem);
      line.active = true;
      if (level === marked) line.color = GREEN;
      line.need(RichText).text = CommonData.replaceStr(
        'Lv.{0} {1}',
        level,
        CommonData.set_lg_func(row.SkillDesId),
      );
      this.skillDesContent.add(line);
    }
  }
}
