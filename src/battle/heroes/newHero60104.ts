import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { SKILL2 } = ATTACKTYPE;

/** Its star skill strikes every enemy that it reaches. */
export class newHero60104 extends SkilledHero {
  override skill1Attack(): void {
    for (const enemy of this.getEnemyList(true, SKILL2)) {
      this.UseFarOrNearAttack(SKILL2, enemy, () => this.strike(enemy, SKILL2));
    }
  }
}
