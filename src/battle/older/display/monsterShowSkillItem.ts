import {
  animate,
  by,
  Component,
  type DragonBones,
  type Label,
  type Moment,
  type Node,
  parallel,
  type Sprite,
  to,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import { readSkillId } from '../../../core/tables/read-skill';
import { tables } from '../../../core/tables/tables';
import { showPicture } from '../../../ui/cells/refill';

/** How far a banner rises when it comes, and when it goes. Those of one side that show at a time keep apart. */
const slots = [
  { x1: 250, x2: 450 },
  { x1: 220, x2: 480 },
  { x1: 200, x2: 500 },
  { x1: 180, x2: 520 },
  { x1: 150, x2: 550 },
] as const;

/** Tells who casts a star skill, and which. */
export class monsterShowSkillItem extends Component {
  /** By how precious the monster is. */
  frames: string[] = [];
  sp!: Sprite;
  boader!: Sprite;
  icon!: Sprite;
  label!: Label;
  dragon!: DragonBones;
  emNode!: Node;

  /** Calls back when it is gone. A sixth one of a side takes the last place. */
  initData(monster: number, skill: number, isAttack: boolean, slot: number, done: () => void): void {
    const { node, sp, emNode, label, boader } = this;
    // A defender's is mirrored, but for its words.
    emNode.scaleX = isAttack ? 1 : -1;
    label.node.scaleX = emNode.scaleX;
    const row = tables.MonsterData[monster];
    showPicture(sp, row?.pic);
    boader.image = this.frames[row?.pro ?? 0] ?? '';
    showPicture(this.icon, readSkillId(skill).icon);
    label.text = CommonData.set_lg_func(tables.monsterNewSkillData[skill]?.NameId ?? 0);
    this.showSkill(false);
    node.opacity = 0;
    const { x1, x2 } = slots[slot] ?? slots[4];
    animate(
      node,
      parallel(by(0.5, { y: x1 }, 'sineOut'), to(0.5, { opacity: 255 })),
      by(1, { y: 50 }),
      parallel(by(0.5, { y: x2 }, 'sineOut'), to(0.5, { opacity: 0 })),
      done,
    );
    this.dragon.play('jinengshuoming').then(() => this.showSkill(false));
  }

  onRelease({ event }: Moment): void {
    if (event === 'release') this.showSkill(true);
  }

  private showSkill(shows: boolean): void {
    this.icon.node.active = shows;
    this.label.node.active = shows;
  }
}
