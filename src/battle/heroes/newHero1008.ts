import { lasting, lengthOf } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType, fixedHurt } from '../records';
import { dash } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** How far from its end of the lane it heals. */
const RETREAT = 10;

/**
 * Its shots may burn the target, or curse it so that its next blow hurts itself too. With its star skill it retreats and
 * heals all friends, and then it returns.
 */
export class newHero1008 extends SkilledHero {
  protected override readonly _next = {};
  private _lastGuidIndex = 0;

  override nomalAttack(): void {
    const target = this.getNearEnemy();
    if (!target) return;
    this.shoot(target, 'attack', () => this.strike(target, NOMALATTACK), { from: 'attackpoint' });
    if (this.happens(NOMALATTACK)) {
      const burn = (value: number) => target.subHp(fixedHurt(value, this));
      lasting(target, this.debuff(NOMALATTACK), { trigger: burn });
    }
    if (this.happens(SKILL1)) this.curse(target);
  }

  private curse(target: Unit): void {
    const beCursed = (isCursed: boolean) => () => {
      target._isInRefletEffet = isCursed;
    };
    const curse = lasting(target, this.debuff(SKILL1), { begin: beCursed(true), end: beCursed(false) });
    if (curse && !curse._isend) curse.RefletEffet = true;
  }

  protected override startStarSkill(): void {
    this._lastGuidIndex = this.getGridId();
    const cell = this._isattack ? RETREAT : this._armor._logic.maxindex - RETREAT;
    dash(this, cell, {
      done: () => {
        if (this.CanNoDoNextStepWork) return;
        const enemy = this.getNearEnemy(NOMALATTACK, true);
        if (enemy) this._armor.resetDir(enemy);
        this.play('skill1', true);
      },
    });
  }

  override skill1Attack(): void {
    if (!this.beginChannel()) return;
    this.own(lasting(this, this.buff(SKILL2, 1), { end: () => this.endStarSkill() }));
    for (const friend of this.getFriendList()) {
      this.own(lasting(friend, this.buff(SKILL2), { trigger: (value) => this.heal(friend, value) }));
    }
  }

  /** One that was interrupted stays where it is. */
  private endStarSkill(): void {
    this._isInSKill2 = false;
    if (this.CanNoDoNextStepWork) return;
    dash(this, this._lastGuidIndex);
    this.play('wait', true);
  }

  override getLastTime(slot: AttackType): number {
    return slot === SKILL2 ? lengthOf(this.buff(SKILL2)) + 1 : super.getLastTime(slot);
  }
}
