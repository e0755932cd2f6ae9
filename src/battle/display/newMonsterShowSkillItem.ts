import { animate, by, Component, type Label, type Moment, type Node, type Spine, wait } from '#engine';
import { readSkillId } from '../../core/tables/read-skill';
import { readList } from '../../core/tables/tables';

interface Announced {
  /** The caster's. */
  skeleton: string;
  skill: number;
  name: string;
  isAttack: boolean;
}

/** Announces a star skill: its name, and its caster in action. All its times are real ones. */
export class newMonsterShowSkillItem extends Component {
  boneBg!: Spine;
  boneBoom!: Spine;
  boneSp!: Spine;
  darkbg!: Node;
  skillLabel!: Label;

  /** What the caster shows, in turns. */
  private _nameList: string[] = [];
  private _curIndex = 0;

  init({ skeleton, skill, name, isAttack }: Announced, shown: () => void, done: () => void): void {
    const { node, boneSp, darkbg, skillLabel } = this;
    boneSp.node.active = false;
    darkbg.active = false;
    node.scaleX = isAttack ? 1 : -1;
    skillLabel.node.scaleX = node.scaleX;
    skillLabel.text = name;
    boneSp.path = skeleton;
    this._nameList = readList(readSkillId(skill).skill?.skillAni);
    this._curIndex = 0;
    this.boneBg.play('cutin');
    this.boneBoom.play('cutin');
    animate(node, wait(0.3), shown, wait(0.7), by(0.3, { y: 1000 }), done);
  }

  onCutIn({ event }: Moment): void {
    if (event === 'word_cutin') this.darkbg.active = true;
    if (event !== 'monster_cutin') return;
    this.boneSp.node.active = true;
    this.playNext();
  }

  playNext(): void {
    const { _nameList, boneSp } = this;
    const name = _nameList[this._curIndex % _nameList.length] ?? 'skill1';
    this._curIndex += 1;
    if (boneSp.figure?.has(name)) boneSp.play(name);
  }
}
