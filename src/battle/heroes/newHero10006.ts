import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { foremost } from '../skills/targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Shoots quills, and with its star skill one at each of the foremost enemies. */
export class newHero10006 extends SkilledHero {
  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation', (target) => this.strike(target, NOMALATTACK));
  }

  override skill1Attack(): void {
    for (const enemy of foremost(this, SKILL2, this.amount(SKILL2, 'targetcount') || 2)) {
      this.shoot(enemy, 'animation', (target) => this.strike(target, SKILL2));
    }
  }
}
