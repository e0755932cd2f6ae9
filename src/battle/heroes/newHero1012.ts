import { change } from '../buffs/change';
import { root } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Its shots may tie the target's feet. It hardens all friends until something interrupts it for the first time. Its star
 * skill heals the weakest friend and protects it against magic.
 */
export class newHero1012 extends SkilledHero {
  override initDefaultSkills(): void {
    super.initDefaultSkills();
    for (const friend of this.getFriendList()) {
      this.own(change(friend, this.buff(SKILL1, friend === this ? 0 : 1), { _fdef: 1 }));
    }
  }

  override nomalAttack(): void {
    const hit = (target: Unit) => {
      this.strike(target, NOMALATTACK);
      if (!this.happens(NOMALATTACK)) return;
      const vines = target._armor.addBuffEffect('buff_1012', 0.3);
      vines.playOnceAndCallback(() => root(target, this.debuff(NOMALATTACK)));
    };
    this.shoot(this.getNearEnemy(), 'animation', hit, { from: 'attackpoint' });
  }

  override skill1Attack(): void {
    const friend = this.getMinHpFriend();
    if (!friend) return;
    const attack = Math.max(this._fattack, this._mattack);
    this.heal(friend, Math.floor((attack * this.amount(SKILL2, 'value')) / 100));
    change(friend, this.buff(SKILL2), { _mdef: 1 });
  }
}
