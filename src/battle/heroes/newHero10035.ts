import { random } from '#engine';
import { change } from '../buffs/change';
import { scare } from '../buffs/control';
import { silence } from '../buffs/lasting';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Softens both defences of all enemies from the start. Its shots may confuse, and its star skill keeps whom it hits from
 * theirs.
 */
export class newHero10035 extends SkilledHero {
  override initDefaultSkills(): void {
    super.initDefaultSkills();
    for (const enemy of this.getEnemyList()) {
      change(enemy, this.debuff(SKILL1), { _fdef: -enemy._data.fdef / 100 });
      change(enemy, this.debuff(SKILL1, 1), { _mdef: -enemy._data.mdef / 100 });
    }
  }

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => {
      this.strike(target, NOMALATTACK);
      if (this.confuses()) scare(target, this, this.debuff(NOMALATTACK));
    });
  }

  /** Unlike what else `happens`, this never does at 0 %. */
  private confuses(): boolean {
    const chance = this.getSkillConfig(NOMALATTACK)?.tripro ?? 0;
    return random() < chance / 100;
  }

  override skill1Attack(): void {
    for (const enemy of this.getEnemyList(true, SKILL2)) {
      this.shoot(enemy, 'animation2', (target, place) => {
        this.AttackEffect('animation3', place, () => {
          this.strike(target, SKILL2);
          silence(target, this.debuff(SKILL2));
        });
      });
    }
  }
}
