/*
 * Shoots at the nearest enemy in the normal attack and sends one ball round the enemies in the
 * star skill. The end of the skill1 animation leads into bounce(), which draws the targets
 * beforehand and leaps through them in turn. land() closes the chain: it lifts the protection and
 * plays skill2, after which the hero waits.
 */
import { animate, to } from '#engine';
import { change, strip } from '../buffs/change';
import { stun } from '../buffs/control';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { drawn } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Each hit makes it quicker, and may take all magic defence from the target. Its star skill bounces from enemy to enemy
 * and stuns them, while nobody can touch it.
 */
export class newHero80025 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.bounce(), skill2: 'wait' };

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => {
      this.strike(target, NOMALATTACK);
      // A buff value of -20 with a base of 1 adds -20 * 0.01, which gives 0.8.
      change(this, this.buff(NOMALATTACK), { _attackspeed: this._data.attackspeed / 100 });
      if (this.happens(SKILL1)) strip(target, this.debuff(SKILL1), target._mdef);
    });
  }

  private bounce(): void {
    if (this.CanNoDoNextStepWork) return;
    this._isCannotBeAttacked = true;
    const ball = this._armor.createBullet('animation2');
    const { x, y } = this._armor.getBonePos('body');
    ball.moveTo(x, y);
    const targets = drawn(this.getEnemyList(), this.amount(SKILL2, 'targetcount'));

    const leap = (from: Unit): void => {
      const target = targets.shift();
      // With no target left, or none from the start, the ball goes and land() takes down the flag
      // set in bounce().
      if (!target) {
        ball.destroy();
        this.land();
        return;
      }
      const seconds = this.getBulletTime2(target.getGridId(), from.getGridId());
      animate(ball, to(seconds, target._armor.getBonePos('body')), () => {
        this.strike(target, SKILL2);
        stun(target, this.debuff(SKILL2));
        leap(target);
      });
    };
    leap(this);
  }

  private land(): void {
    this._isCannotBeAttacked = false;
    this.play('skill2');
  }
}
