import { Component, type ProgressBar, type Sprite } from '#engine';
import { showPicture } from '../../../ui/cells/refill';

/** The head of a unit with its health. */
export class BattleHeadItem extends Component {
  hpbar!: ProgressBar;
  barsp!: Sprite;
  /** The bars of attackers and defenders. */
  hpsprites: string[] = [];
  headsp!: Sprite;

  initdata(isAttack: boolean, head: string | number): void {
    this.barsp.image = this.hpsprites[isAttack ? 0 : 1] ?? '';
    showPicture(this.headsp, `head/monster_head${head}`);
  }

  /** The share that is left. */
  updateHp(health: number): void {
    this.hpbar.progress = health;
  }
}
