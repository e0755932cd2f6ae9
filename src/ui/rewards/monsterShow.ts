import {
  animate,
  Component,
  type Label,
  type Node,
  type Point,
  type Spine,
  screen,
  stopMotions,
  to,
  wait,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { readSkillId } from '../../core/tables/read-skill';
import { readList, tables } from '../../core/tables/tables';
import { showFigure } from '../cells/refill';
import { lightStars } from '../cells/stars';
import { popIn } from '../effects/pop-in';
import { skillItemForNewPet } from '../monsters/skillItemForNewPet';

declare module '../../core/panels' {
  interface Panels {
    monsterShow: monsterShow;
  }
}

/** A monster that makes its appearance. */
export interface NewMonster {
  MonsterId: number;
  Star: number | string;
  /** Its power. */
  CE?: number;
  /** Skill ids with their level; 0 for none. */
  Skill1Id: number;
  Skill2Id: number;
  Skill3Id: number;
}

/** Presents a monster that the player has just got: it steps out of a flash and shows what it can do. */
export class monsterShow extends Component {
  bone!: Spine;
  /** The lightning behind it. */
  elec!: Spine;
  whiteSplash!: Node;
  /** Its first three children are the skills. */
  skillContent!: Node;
  starContent!: Node;
  nameLabel!: Label;
  fightLabel!: Label;
  /** What slides in from the right; each comes to rest at the origin of its parent. */
  divNode: Node[] = [];

  private isClosing = false;
  private settle: () => void = () => {};
  /** Where the skeleton stands in the layout, and how large. */
  private place!: Point & { scale: number };

  override onLoad(): void {
    const { x, y, scale } = this.bone.node;
    this.place = { x, y, scale };
  }

  /** Settles when the player has closed the panel. */
  initData(monster: NewMonster): Promise<void> {
    this.node.active = true;
    this.isClosing = false;
    this.elec.play('animation');
    this.showMonster(monster.MonsterId);
    this.fightLabel.text = monster.CE ?? '';
    this.setStar(Number(monster.Star));
    this.showSkills([monster.Skill1Id, monster.Skill2Id, monster.Skill3Id]);
    this.setDiv();
    this.flash();
    return new Promise((settle) => {
      this.settle = settle;
    });
  }

  onClose(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    stopMotions(this.whiteSplash);
    animate(this.whiteSplash, to(0.5, { opacity: 255 }), () => {
      this.node.active = false;
      this.settle();
    });
  }

  setStar(count: number): void {
    lightStars(this.starContent, count);
    for (const star of this.starContent.children) {
      stopMotions(star);
      star.scale = 0;
    }
  }

  /** Shows what the monster can do, and then lets it wait. */
  async playSkill(): Promise<void> {
    const { bone } = this;
    for (const skill of ['skill1', 'skill2', 'skill3']) await bone.play(skill);
    bone.play('wait', { loop: true });
  }

  playStar(): void {
    for (const [index, star] of this.starContent.children.entries())
      if (star.active) popIn(star, 0.1 * index);
  }

  setDiv(): void {
    for (const panel of this.divNode) {
      stopMotions(panel);
      panel.moveTo(screen.width / 2, 0);
    }
  }

  playBox(): void {
    for (const [index, panel] of this.divNode.entries()) {
      animate(
        panel,
        wait(0.1 * index),
        to(0.25, { x: -50, y: 0 }, 'sineOut'),
        to(0.25, { x: 0, y: 0 }, 'sineOut'),
      );
    }
  }

  /** Shows some monster, for developers to look at. */
  onClickTest(): void {
    const [Skill1Id, Skill2Id, Skill3Id] = [10001011, 10001021, 10001031];
    this.initData({ MonsterId: 10032, Star: 2, CE: 100, Skill1Id, Skill2Id, Skill3Id });
  }

  private showMonster(monsterId: number): void {
    const row = tables.MonsterData[monsterId];
    const { node } = this.bone;
    const { x, y, scale } = this.place;
    const [, height = 0] = readList<number>(row?.cardPos);
    this.nameLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
    showFigure(this.bone, monsterId, false);
    node.moveTo(x, y + (height / (row?.scale || 1)) * scale);
    node.scale = 1.5 * (row?.cardScale ?? 1);
  }

  private showSkills(ids: readonly number[]): void {
    for (const [index, id] of ids.entries()) {
      const skill = this.skillContent.children[index];
      if (!skill) continue;
      skill.active = readSkillId(id).base !== 0;
      if (skill.active) skill.need(skillItemForNewPet).setIdAndLevel(id);
    }
  }

  private flash(): void {
    const { whiteSplash } = this;
    stopMotions(whiteSplash);
    whiteSplash.opacity = 255;
    animate(whiteSplash, to(0.5, { opacity: 0 }), () => {
      this.playSkill();
      this.playStar();
      this.playBox();
    });
  }
}
