/*
 * The star skill starts in ambush, which stores the farthest enemy in _skill2target and plays
 * skill2; skill2Attack then reads that field for its blow. Normal strikes and dodges work apart
 * from it.
 */
import { change } from '../buffs/change';
import { ATTACKTYPE, HurtType } from '../records';
import { appearBehind } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Its strikes may burn, and each dodge makes it quicker. With its star skill it appears behind the farthest enemy and
 * ignores its armour.
 */
export class newHero10014 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.ambush(), skill2: 'wait' };

  override nomalAttack(): void {
    this.melee((target) => {
      this.strike(target, NOMALATTACK);
      if (this.happens(NOMALATTACK)) this.burn(target, this.debuff(NOMALATTACK), null);
    });
  }

  override onMissedOK(): void {
    // The factor is negative because a lower _attackspeed is quicker: a base of 200 gives -2.
    change(this, this.buff(SKILL1), { _attackspeed: -this._data.attackspeed / 100 });
  }

  private ambush(): void {
    const target = this.getFarEnemy(SKILL1);
    // Leaves before the target is stored or the hero is moved, so a broken-off ambush changes
    // nothing.
    if (!target || this.CanNoDoNextStepWork) return;
    this._skill2target = target;
    appearBehind(this, target, SKILL2);
    this.play('skill2');
  }

  override skill2Attack(): void {
    const target = this._skill2target;
    if (target) {
      const hit = () => this.strike(target, SKILL2, HurtType.NoDefend);
      this.UseFarOrNearAttack(SKILL2, target, hit);
    }
    // Stands outside the target check, so the buff comes even when there was nobody to strike.
    change(this, this.buff(SKILL2), { _sunderArmor: 1 / 10000 });
  }
}
