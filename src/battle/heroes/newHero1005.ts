import { lasting } from '../buffs/lasting';
import { ATTACKTYPE, type HurtRecord, HurtType } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** The part of its health whose loss makes it angry. */
const ANGER = 0.2;

/**
 * A part of each strike hits the target again, and itself. The more it has lost, the harder it strikes. Its star skill
 * turns its strikes against the weaker defence for a while.
 */
export class newHero1005 extends SkilledHero {
  private _hpPre = -1;
  private _triggerStep = 0;
  private _isInSkill1 = false;

  override nomalAttack(): void {
    this.melee((target) => {
      const kind = this._isInSkill1 ? HurtType.ChangeAttacType : HurtType.Nomal;
      const hurt = this.strike(target, NOMALATTACK, kind);
      if (!hurt) return;
      hurt.Value *= this.amount(NOMALATTACK, 'trivalue') / 100;
      target.subHp(hurt);
      this.subHp(hurt);
    });
  }

  override subHp(hurt: HurtRecord, isCritLabel = false): void {
    if (this._hpPre === -1) this._hpPre = this._hp;
    super.subHp(hurt, isCritLabel);
    if (this._hpPre - this._hp >= this._data.hp * ANGER) this.getAngrier();
  }

  /** Each step tells all that its anger is worth by then. */
  private getAngrier(): void {
    const steps = this.steps(SKILL1).map(({ Value = 0 }) => Value);
    const next = steps[this._triggerStep];
    if (next === undefined) return;
    this.AttackValue += next - (steps[this._triggerStep - 1] ?? 0);
    this._triggerStep += 1;
  }

  override skill1Attack(): void {
    const focus = (isFocused: boolean) => () => {
      this._isInSkill1 = isFocused;
    };
    lasting(this, this.buff(SKILL2), { begin: focus(true), end: focus(false) });
  }
}
