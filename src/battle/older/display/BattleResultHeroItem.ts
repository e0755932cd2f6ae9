import { Clips, Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { showPicture } from '../../../ui/cells/refill';
import { lightStars } from '../../../ui/cells/stars';

/** What a battle has done to one of the team. */
interface HeroResult {
  headId: number;
  /** How precious the monster is. */
  property: number;
  star: number;
  level: number;
  IsLvUp: boolean;
  /** The experience won, what the monster has now, and what it needs for its next level. */
  expadd: number;
  Exp: number;
  NextExp: number;
  CurHp: number;
  Hp: number;
}

/** One of the team in a list of results. */
export class BattleResultHeroItem extends Component {
  headSp!: Sprite;
  boxUi!: Sprite;
  boxbgs: string[] = [];
  /** Its stars. */
  moons!: Node;
  levellb!: Label;
  bar!: ProgressBar;
  explb!: Label;
  levUp!: Node;
  barBlood!: ProgressBar;

  initData(result: HeroResult): void {
    const { IsLvUp, property, star, headId, level, expadd, Exp, NextExp, CurHp, Hp } = result;
    showPicture(this.headSp, `head/monster_head${headId}`);
    this.boxUi.image = this.boxbgs[property] ?? '';
    lightStars(this.moons, star);
    this.levellb.text = String(level);
    this.levUp.active = IsLvUp;
    if (IsLvUp) this.levUp.need(Clips).play('levUp');
    this.bar.progress = Exp / NextExp;
    this.explb.text = `+${expadd}`;
    this.barBlood.node.active = CurHp !== Hp;
    this.barBlood.progress = CurHp / Hp;
  }
}
