import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { BattleUtil } from '../units/BattleUtil';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Its strikes may push the target back before they hurt. So does its star skill, and further. */
export class newHero1006 extends SkilledHero {
  protected override readonly _next = { skill1: 'skill2', skill2: 'wait' };

  override nomalAttack(): void {
    this.melee((target) => this.swing(target, this.happens(NOMALATTACK) && !target._armor._isPushBack));
  }

  /** Only a blow that pushes interrupts the target. One that misses does not push. */
  private swing(target: Unit, isPush: boolean): void {
    const skill = this.getSkillConfig(NOMALATTACK);
    if (!skill) return;
    const hurt = BattleUtil.GetHurtValue(this, target, { ...skill, break: isPush ? 1 : 0 });
    if (isPush && hurt.Value > 0) target._armor.rushBack(skill.trirange, this, () => target.subHp(hurt));
    else target.subHp(hurt);
  }

  override skill2Attack(): void {
    const target = this.getNearEnemy(SKILL2);
    target?._armor.rushBack(this.amount(SKILL2, 'trirange'), this, () => this.strike(target, SKILL2));
  }
}
