/*
 * Passes an attack from one callback to the next, with _skill2target as the link in the star
 * skill. startStarSkill makes the hero untouchable, ambush stores the target after skill1, and
 * skill2Attack strikes it once its effect calls back. The bomb of an ordinary strike is separate:
 * it is a lasting debuff whose end calls explode.
 */
import { animate, by } from '#engine';
import { stun } from '../buffs/control';
import { lasting } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { appearBehind } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';
import { nearest } from '../skills/targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/**
 * Its strikes may leave a bomb on the target. With its star skill it vanishes, appears behind the farthest enemy, and
 * blows it up.
 */
export class newHero1014 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.ambush(), skill2: 'wait' };

  override clearState(): void {
    super.clearState();
    this._isCannotBeAttacked = false;
  }

  override nomalAttack(): void {
    this.melee((target) => {
      this.strike(target, NOMALATTACK);
      if (!this.happens(NOMALATTACK)) return;
      lasting(target, this.debuff(NOMALATTACK), { end: (percent) => this.explode(target, percent) });
    });
  }

  private explode(target: Unit, percent: number): void {
    const { node } = target._armor;
    const place = target._armor.getBonePosLocal('body');
    this.RemoveEffect('animation2', node, place, () => this.hurt(target, percent));
  }

  protected override startStarSkill(): void {
    this._isCannotBeAttacked = true;
    super.startStarSkill();
  }

  private ambush(): void {
    if (this.CanNoDoNextStepWork) return;
    this._skill2target = this.getFarEnemy();
    if (this._skill2target) appearBehind(this, this._skill2target, SKILL2);
    // Played even without a target, so that the chain can still go on to 'wait'; skill2Attack then
    // does nothing.
    this.play('skill2');
  }

  /** Taunts do not keep it from its aim. */
  override getFarEnemy(): Unit | null {
    // With no limit set, the last of the nearest is the farthest. An empty list gives undefined,
    // which becomes null.
    return nearest(this.getEnemyList(true, SKILL2), this, Number.POSITIVE_INFINITY).at(-1) ?? null;
  }

  override skill2Attack(): void {
    const target = this._skill2target;
    if (!target) return;
    this.AttackEffect('animation', this._armor.node, () => {
      // Up 20 and down 20 add up to zero, so the hop leaves the target at its old height.
      animate(target._armor.node, by(0.05, { y: 20 }), by(0.05, { y: -20 }));
      this.strike(target, SKILL2);
      stun(target, this.debuff(SKILL2));
    });
  }
}
