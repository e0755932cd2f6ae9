import { hide } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType } from '../records';
import { appearBehind } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';
import { drawn } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Its strikes may leave the target bleeding, and after each it may leap behind another enemy to strike again. With its
 * star skill it vanishes and tears at the weakest enemy.
 */
export class newHero1567 extends SkilledHero {
  protected override readonly _next = {
    skill1: () => this.reappear(),
    skill2: 'skill3',
    skill3: 'wait',
  };
  /** It has vanished to strike again, not for its star skill. */
  private _isTrigger = false;

  override nomalAttack(): void {
    this.melee((target) => {
      this.strike(target, NOMALATTACK);
      if (this.happens(NOMALATTACK)) this.burn(target, this.debuff(NOMALATTACK), null);
    });
    if (!this.happens(SKILL1) || this._isTrigger || this._skill2target) return;
    this._isTrigger = true;
    this._armor.addTimerEndStopAttack(NOMALATTACK);
    this.play('skill1');
  }

  protected override startStarSkill(): void {
    this._isTrigger = false;
    super.startStarSkill();
    hide(this, this.buff(SKILL2));
  }

  private reappear(): void {
    if (this._isTrigger) {
      this._isTrigger = false;
      this.leap(drawn(this.getEnemyList(true, SKILL1), 1)[0], SKILL1, 'attack');
    } else {
      this._skill2target = this.leap(this.getMinHpEnemy(SKILL2), SKILL2, 'skill2');
    }
  }

  /** Strikes from behind. Answers whom. */
  private leap(target: Unit | null | undefined, slot: AttackType, animation: string): Unit | null {
    if (!target || this.CanNoDoNextStepWork) return null;
    appearBehind(this, target, slot);
    this.play(animation);
    return target;
  }

  override skill2Attack(): void {
    const target = this._skill2target;
    if (target) this.UseFarOrNearAttack(SKILL2, target, () => this.strike(target, SKILL2));
  }

  override skill3Attack(): void {
    this.skill2Attack();
  }
}
