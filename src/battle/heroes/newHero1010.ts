import { change } from '../buffs/change';
import { lasting, lengthOf } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Its shots may slow the target's attacks. Its star skill poisons all enemies for as long as nothing interrupts it. */
export class newHero1010 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.play('skill2', true), skill3: 'wait' };

  override nomalAttack(): void {
    const hit = (target: Unit) => {
      this.strike(target, NOMALATTACK);
      if (!this.happens(NOMALATTACK)) return;
      // As slow as itself: a quick target loses no less.
      change(target, this.debuff(NOMALATTACK), { _attackspeed: this._data.attackspeed / 100 });
    };
    this.shoot(this.getNearEnemy(), 'animation', hit, { from: 'weapons', to: 'chest' });
  }

  override skill2Attack(): void {
    if (!this.beginChannel()) return;
    for (const enemy of this.getEnemyList()) {
      const trigger = (percent: number) => this.hurt(enemy, percent);
      this.own(lasting(enemy, this.debuff(SKILL2), { trigger, end: () => this.endStarSkill() }));
    }
  }

  private endStarSkill(): void {
    this.play('skill3');
    this._isInSKill2 = false;
  }

  override getLastTime(slot: AttackType): number {
    return slot === SKILL2 ? lengthOf(this.debuff(SKILL2)) : super.getLastTime(slot);
  }
}
