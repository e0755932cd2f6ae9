import { change } from '../buffs/change';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { tauntingFirst } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Each shot makes the next ones pierce armour better; some go to the enemy at the back. So does its star skill, after
 * which it attacks harder.
 */
export class newHero1002 extends SkilledHero {
  protected override readonly _next = { skill1: 'skill2', skill2: () => this.endStarSkill() };

  override nomalAttack(): void {
    change(this, this.buff(NOMALATTACK), { _sunderArmor: 1 / 10000 });
    const near = this.getNearEnemy();
    this.fire(this.happens(SKILL1) ? this.getFarEnemy() : near, NOMALATTACK);
  }

  override skill2Attack(): void {
    this._skill2target ??= this.getFarEnemy();
    this.fire(this._skill2target, SKILL2);
  }

  private fire(target: Unit | null, slot: typeof NOMALATTACK | typeof SKILL2): void {
    this.shoot(target, 'animation', (unit) => this.strike(unit, slot), { from: 'weapons' });
  }

  /** The highest one at the back, also out of its reach. */
  override getFarEnemy(): Unit | null {
    const depth = (enemy: Unit) => (this._isattack ? enemy.getGridId() : -enemy.getGridId());
    const enemies = this.getEnemyList().toSorted(
      (one, other) => other.getFlyHeightType() - one.getFlyHeightType() || depth(other) - depth(one),
    );
    return tauntingFirst(enemies)[0] ?? null;
  }

  private endStarSkill(): void {
    if (this.CanNoDoNextStepWork) return;
    this.play('skill3');
    change(this, this.buff(SKILL2), { AttackValue: 1 });
  }
}
