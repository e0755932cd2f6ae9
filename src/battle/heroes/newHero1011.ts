/*
 * Pairs a strike with a weakening, once for a shot and once for the star skill. The shot's
 * weakening depends on chance, the star skill's does not, and both are sized by the enemy's own
 * values.
 */
import { change } from '../buffs/change';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { ahead } from '../skills/targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Its shots may weaken the target's attack. Its star skill strikes all ahead and spoils their aim. */
export class newHero1011 extends SkilledHero {
  override nomalAttack(): void {
    const hit = (target: Unit) => {
      this.strike(target, NOMALATTACK);
      if (!this.happens(NOMALATTACK)) return;
      // A target with a DataAttackValue of 400 gives -4 here.
      change(target, this.debuff(NOMALATTACK), { AttackValue: -target.DataAttackValue / 100 });
    };
    this.shoot(this.getNearEnemy(), 'animation', hit, { from: 'attackpoint' });
  }

  override skill1Attack(): void {
    for (const enemy of ahead(this.getEnemyList(), this, this.amount(SKILL2, 'range'))) {
      this.strike(enemy, SKILL2);
      change(enemy, this.debuff(SKILL2), { _hit: -enemy._data.hit / 100 });
    }
  }
}
