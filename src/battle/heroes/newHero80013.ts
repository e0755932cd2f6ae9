import { change, strengthen } from '../buffs/change';
import { lasting } from '../buffs/lasting';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Raises both defences of all friends from the start, and spoils the aim of whom it hits. Its star skill heals and
 * strengthens the whole team.
 */
export class newHero80013 extends SkilledHero {
  protected override readonly _next = { skill3: 'wait' };

  override initDefaultSkills(): void {
    super.initDefaultSkills();
    for (const friend of this.getFriendList()) {
      if (friend === this) lasting(this, this.buff(SKILL1));
      change(friend, this.buff(SKILL1, 1), { _fdef: 1 });
      change(friend, this.buff(SKILL1, 2), { _mdef: 1 });
    }
  }

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation', (target) => {
      this.strike(target, NOMALATTACK);
      change(target, this.debuff(NOMALATTACK), { _hit: -1 });
    });
  }

  override skill1Attack(): void {
    if (!this.beginChannel()) return;
    this.play('skill2', true);
    this.channel(this.buff(SKILL2));
    for (const friend of this.getFriendList()) {
      const trigger = (percent: number) => this.restore(friend, percent);
      this.own(lasting(friend, this.buff(SKILL2, 2), { trigger }));
      this.own(strengthen(friend, this.buff(SKILL2, 1)));
    }
  }
}
