/*
 * Both attacks throw balls through shoot and do their harm in its callback. The passive skill is
 * added once to _penetrate at setup, while the normal attack rolls for its own rise with each
 * throw.
 */
import { change } from '../buffs/change';
import { stun } from '../buffs/control';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { frontFirst } from '../skills/targets';
import { BattleUtil } from '../units/BattleUtil';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** It has a ball in each of its arms. */
const BALLS = 7;

/** Its magic goes through defence, and its attack may rise. Its star skill throws seven balls that stun. */
export class newHero1003 extends SkilledHero {
  override initDefaultSkills(): void {
    super.initDefaultSkills();
    // Counted in ten-thousandths: a value of 2500 adds 0.25. A second call would add it again.
    this._penetrate += this.amount(SKILL1, 'value') / 10000;
  }

  override nomalAttack(): void {
    const hand = { from: 'ballpoint1' };
    this.shoot(this.getNearEnemy(), 'attack', (target) => this.strike(target, NOMALATTACK), hand);
    if (!this.happens(NOMALATTACK)) return;
    change(this, this.buff(NOMALATTACK), { AttackValue: this.DataAttackValue / 100 });
  }

  override skill1Attack(): void {
    // A targetcount of zero still leaves one target.
    const count = Math.max(1, this.amount(SKILL2, 'targetcount'));
    const targets = frontFirst(this, this.getEnemyList(true, SKILL2)).slice(0, count);
    for (let ball = 1; ball <= BALLS; ball += 1) {
      // Each ball draws for itself, so with three targets one may catch several balls and another
      // none. With no enemies the draw finds nothing and shoot gets null.
      const target = targets[BattleUtil.getRandInt(targets.length)] ?? null;
      this.shoot(target, 'attack', (unit) => this.burst(unit), { from: `ballpoint${ball}` });
    }
  }

  private burst(target: Unit): void {
    this.strike(target, SKILL2);
    // Only a target that outlives the strike is stunned.
    if (target._hp > 0) stun(target, this.debuff(SKILL2));
  }
}
