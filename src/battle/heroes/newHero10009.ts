import { lasting } from '../buffs/lasting';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Heals the weakest friend, and shoots while nobody is hurt. Its star skill goes on healing the weakest one and frees it
 * of all that harms it.
 */
export class newHero10009 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.skill2Attack(), skill3: 'wait' };

  override nomalAttack(): void {
    const friend = this.getMinHpFriend();
    if (!friend || friend._hp >= friend._data.hp) {
      this.shoot(this.getNearEnemy(), 'animation', (target) => this.strike(target, NOMALATTACK));
      return;
    }
    friend.addHp({ Value: Math.floor((this.AttackValue * this.amount(NOMALATTACK, 'value')) / 100) });
    lasting(friend, this.buff(NOMALATTACK));
  }

  override skill2Attack(): void {
    if (this.CanNoDoNextStepWork) return;
    this.play('skill2', true);
    this.channel(this.buff(SKILL2), { trigger: () => this.treat() });
  }

  private treat(): void {
    const friend = this.getMinHpFriend();
    if (!friend) return;
    this.restore(friend, this.amount(SKILL2, 'value'));
    for (const buff of friend._bufflist) {
      // Its time is up.
      if (buff._isNegative) buff._curtime = Number.POSITIVE_INFINITY;
    }
    lasting(friend, this.buff(SKILL2, 1));
  }

  /** It is soon well again itself. */
  override getNegativeBuffDisTime(): number {
    return this.amount(SKILL1, 'value') / 100;
  }
}
