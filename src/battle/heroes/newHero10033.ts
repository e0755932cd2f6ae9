/*
 * Shoots at the nearest enemy in two ways and handles its own death. The star skill steps through
 * skill1 and skill2 to skill3, whose attack hurls. After a death skill4 leads to comeBack, and the
 * end of skill5 fires 'stoprelift'.
 */
import { change } from '../buffs/change';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** Its shots may splash. Twice in a battle it comes back to life, stronger than before. */
export class newHero10033 extends SkilledHero {
  protected override readonly _next = {
    skill1: 'skill2',
    skill2: 'skill3',
    skill3: 'wait',
    skill4: () => this.comeBack(),
    skill5: () => void this._armor._fsm.fire('stoprelift'),
  };

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => {
      // The inner call runs first, so the target is struck before splash receives the result.
      this.splash(NOMALATTACK, target, this.strike(target, NOMALATTACK));
    });
  }

  override skill3Attack(): void {
    this.hurl(this.getNearEnemy());
  }

  protected hurl(enemy: Unit | null): void {
    this.shoot(enemy, 'animation2', (target, place) => {
      this.AttackEffect('animation3', place);
      this.splash(SKILL2, target, this.strike(target, SKILL2));
    });
  }

  override onHpToZero(): void {
    this.revive(2, 'skill4');
  }

  private comeBack(): void {
    this.rise();
    this.grow();
    this._armor.bone.play('skill5');
  }

  protected grow(): void {
    // With a DataAttackValue of 500 the amount handed over is 5, a hundredth.
    change(this, this.buff(SKILL1), { AttackValue: this.DataAttackValue / 100 });
  }
}
