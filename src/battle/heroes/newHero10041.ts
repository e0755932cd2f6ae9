/*
 * Strikes one enemy through the callback of an ordinary shot, while the star skill strikes
 * directly in a loop, with no shot to wait for.
 */
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { ahead } from '../skills/targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Its star skill strikes everybody ahead. */
export class newHero10041 extends SkilledHero {
  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation', (target) => this.strike(target, NOMALATTACK));
  }

  override skill1Attack(): void {
    for (const enemy of ahead(this.getEnemyList(true, SKILL2), this, this.amount(SKILL2, 'range'))) {
      this.strike(enemy, SKILL2);
    }
  }
}
