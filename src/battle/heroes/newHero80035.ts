import { change } from '../buffs/change';
import { scare } from '../buffs/control';
import { lasting } from '../buffs/lasting';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Weakens all enemies from the start, and may confuse whom it hits. Its star skill confuses everybody and hurts them
 * again and again.
 */
export class newHero80035 extends SkilledHero {
  override initDefaultSkills(): void {
    super.initDefaultSkills();
    for (const enemy of this.getEnemyList()) {
      const { fdef, mdef } = enemy._data;
      change(enemy, this.debuff(SKILL1), { AttackValue: -enemy.DataAttackValue / 100 });
      change(enemy, this.debuff(SKILL1, 1), { _fdef: -fdef / 100 });
      change(enemy, this.debuff(SKILL1, 2), { _mdef: -mdef / 100 });
    }
  }

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation', (target) => {
      this.strike(target, NOMALATTACK);
      if (!this.happens(NOMALATTACK)) return;
      scare(target, this, this.debuff(NOMALATTACK), (percent) => this.hurt(target, percent));
    });
  }

  /** Its dream goes on without it. */
  override skill1Attack(): void {
    const trigger = (percent: number) => {
      for (const enemy of this.getEnemyList(true, SKILL2)) this.hurt(enemy, percent);
    };
    lasting(this, this.buff(SKILL2), { trigger });
    for (const enemy of this.getEnemyList(true, SKILL2)) scare(enemy, this, this.debuff(SKILL2));
  }
}
