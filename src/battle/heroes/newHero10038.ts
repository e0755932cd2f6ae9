import { stun } from '../buffs/control';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { upTo } from '../skills/targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Its strikes may stun. Its star skill tosses the enemies ahead, who land stunned. */
export class newHero10038 extends SkilledHero {
  override nomalAttack(): void {
    this.melee((target) => {
      this.strike(target, NOMALATTACK);
      if (this.happens(NOMALATTACK)) stun(target, this.debuff(NOMALATTACK));
    });
  }

  override skill1Attack(): void {
    this.strikeAndToss(upTo(this.getEnemyList(true, SKILL2), this, this.amount(SKILL2, 'trirange')));
  }
}
