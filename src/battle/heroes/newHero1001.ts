/*
 * The star skill runs in two steps that share _skill2target: skill2Attack picks an enemy and
 * strikes it, then skill3Attack strikes the same one again and pushes it back. _next sets that
 * order and ends in wait.
 */
import { change } from '../buffs/change';
import { ATTACKTYPE, type HurtRecord } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { foremost } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** May strike two at once, and hardens when it is hurt. Its star skill strikes the nearest enemy twice and pushes it back. */
export class newHero1001 extends SkilledHero {
  protected override readonly _next = { skill1: 'skill2', skill2: 'skill3', skill3: 'wait' };

  override nomalAttack(): void {
    for (const target of foremost(this, NOMALATTACK, this.happens(NOMALATTACK) ? 2 : 1)) {
      this.UseFarOrNearAttack(NOMALATTACK, target, () => this.strike(target, NOMALATTACK));
    }
  }

  override subHp(hurt: HurtRecord, isCritLabel = false): void {
    super.subHp(hurt, isCritLabel);
    // A hurt with a Value of zero or less does not even roll the chance to harden.
    if (hurt.Value > 0 && this.happens(SKILL1)) change(this, this.buff(SKILL1), { _fdef: 1 });
  }

  override skill2Attack(): void {
    this._skill2target ??= this.getNearEnemy(SKILL2);
    if (this._skill2target) this.strike(this._skill2target, SKILL2);
  }

  override skill3Attack(): void {
    const target = this._skill2target;
    if (!target) return;
    // Emptied so that the next star skill chooses afresh; the ??= in skill2Attack would otherwise
    // keep this enemy.
    this._skill2target = null;
    this.strike(target, SKILL2);
    target._armor.rushBack(this.amount(SKILL2, 'trirange'), this, () => {
      this._armor.createEffect(target, 'animation');
    });
  }
}
