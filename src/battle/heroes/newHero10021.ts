import { change } from '../buffs/change';
import { lasting, taunt } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** Of the buffs that it gives the team, this one keeps damage away. */
const DAMAGE_CUT = 90022;

/** Taunts the enemy at the start, and hardens with each strike. Its star skill keeps damage from the whole team. */
export class newHero10021 extends SkilledHero {
  protected override readonly _next = { skill3: 'wait', skill5: 'wait' };

  override initDefaultSkills(): void {
    super.initDefaultSkills();
    this.addAttackCommond(SKILL1, []);
    this._armor._fsm.fire('attack');
  }

  override doAttack(slot: AttackType): void {
    if (slot === SKILL1) this.play('skill5');
    super.doAttack(slot);
  }

  override skill5Attack(): void {
    taunt(this, this.buff(SKILL1));
  }

  override nomalAttack(): void {
    this.melee();
    change(this, this.buff(NOMALATTACK), { _fdef: 1 });
  }

  /** Once begun it shields the team even if a blow has just come in between. */
  override skill1Attack(): void {
    if (this._isInSKill2) return;
    this._isInSKill2 = true;
    this.play('skill2', true);
    this.channel(this.buff(SKILL2));
    for (const friend of this.getFriendList()) {
      this.shield(friend, 1);
      this.shield(friend, 2);
    }
  }

  private shield(friend: Unit, index: number): void {
    const config = this.buff(SKILL2, index);
    const shield = lasting(friend, config);
    if (shield && config?.Buffid === DAMAGE_CUT) shield.DisGetHurt = config.Value;
    this.own(shield);
  }
}
