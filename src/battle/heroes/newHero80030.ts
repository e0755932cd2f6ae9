import type { BuffConfig } from '../../core/tables/rows';
import { lasting } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { BattleUtil } from '../units/BattleUtil';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Hits wounded enemies harder, and friends gain more from healing until something interrupts it for the first time. Its
 * star skill poisons all enemies and spoils their healing.
 */
export class newHero80030 extends SkilledHero {
  protected override readonly _next = { skill1: 'skill2', skill2: 'skill3', skill3: 'wait' };

  override initDefaultSkills(): void {
    super.initDefaultSkills();
    for (const friend of this.getFriendList()) this.changeHealing(friend, this.buff(SKILL1), 1);
  }

  private changeHealing(unit: Unit, config: BuffConfig | undefined, way: 1 | -1): void {
    const buff = lasting(unit, config);
    if (buff) buff.DisAddHp = way * buff._config.Value;
    this.own(buff);
  }

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => this.bite(target));
  }

  /** Each step tells up to which percent of health it counts. */
  private bite(target: Unit): void {
    const skill = this.getSkillConfig(NOMALATTACK);
    if (!skill) return;
    const hurt = BattleUtil.GetHurtValue(this, target, skill);
    const health = 100 * target.getHpBarValue();
    for (const { Triggervalue = 0, Value = 0 } of this.steps(NOMALATTACK)) {
      if (hurt.Value > 0 && health <= Triggervalue) hurt.Value *= 1 + Value / 100;
    }
    target.subHp(hurt);
  }

  override skill2Attack(): void {
    this.own(lasting(this, this.buff(SKILL2), { end: () => this.play('skill3') }));
    for (const enemy of this.getEnemyList()) {
      this.shoot(enemy, 'animation2', (target, place) => {
        this.AttackEffect('animation3', place, () => {
          this.own(this.burn(target, this.debuff(SKILL2), null));
          this.changeHealing(target, this.debuff(SKILL2, 1), -1);
        });
      });
    }
  }
}
