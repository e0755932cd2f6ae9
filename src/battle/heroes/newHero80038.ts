import { freeze, stun } from '../buffs/control';
import { ground } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, HurtType } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { upTo } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Its strikes splash, and every few of them one stuns. With its star skill it freezes all enemies, brings flyers down, and
 * strikes them for as long as nothing interrupts it.
 */
export class newHero80038 extends SkilledHero {
  protected override readonly _next = { skill3: 'wait' };
  private _normalAttackCount = 0;

  override nomalAttack(): void {
    this.melee((target) => {
      this.strike(target, NOMALATTACK);
      this._normalAttackCount += 1;
      const isStunning = this._normalAttackCount % this.amount(NOMALATTACK, 'trivalue') === 0;
      if (isStunning) stun(target, this.debuff(NOMALATTACK));
      this.splinter(target);
    });
  }

  private splinter(target: Unit): void {
    const others = this.getEnemyList().filter((enemy) => enemy !== target);
    for (const enemy of upTo(others, target, this.amount(SKILL1, 'trirange'))) {
      this.strike(enemy, SKILL1, HurtType.Tri);
    }
  }

  override skill1Attack(): void {
    if (!this.beginChannel()) return;
    this.play('skill2', true);
    this.channel(this.buff(SKILL2), {
      trigger: () => {
        for (const enemy of this.getEnemyList()) this.strike(enemy, SKILL2);
      },
    });
    for (const enemy of this.getEnemyList()) {
      freeze(enemy, this.debuff(SKILL2));
      ground(enemy, this.debuff(SKILL2, 1));
    }
  }
}
