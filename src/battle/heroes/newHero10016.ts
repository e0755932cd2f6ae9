import { change } from '../buffs/change';
import { stun } from '../buffs/control';
import { ground } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { chainLightning } from '../skills/lightning';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

const lightning = { spark: 'animation2', beam: 'animation3' };

/**
 * Its lightning may leap from enemy to enemy, and stun whom it hits. Its star skill brings flyers down and weakens all
 * enemies.
 */
export class newHero10016 extends SkilledHero {
  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => {
      const hurt = this.strike(target, NOMALATTACK);
      this.shock(target);
      chainLightning(this, target, hurt, lightning, (next) => this.shock(next));
    });
  }

  private shock(target: Unit): void {
    if (this.happens(SKILL1)) stun(target, this.debuff(SKILL1), (percent) => this.hurt(target, percent));
  }

  override skill1Attack(): void {
    for (const enemy of this.getEnemyList(true, SKILL2)) {
      this.shoot(enemy, 'animation4', (target) => {
        this.strike(target, SKILL2);
        this.weaken(target);
      });
    }
  }

  private weaken(target: Unit): void {
    ground(target, this.debuff(SKILL2, 1));
    const { fdef, mdef } = target._data;
    change(target, this.debuff(SKILL2), {
      // As slow as itself: a quick target loses no less.
      _attackspeed: this._data.attackspeed / 100,
      _fdef: -fdef / 100,
      _mdef: -mdef / 100,
    });
  }
}
