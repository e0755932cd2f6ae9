import { stun } from '../buffs/control';
import { ATTACKTYPE, HurtType } from '../records';
import { toss } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Some of its strikes ignore all armour. Its star skill tosses the enemies on the ground, who land stunned. */
export class newHero1009 extends SkilledHero {
  protected override startAttack(): void {
    this.play(this.happens(NOMALATTACK) ? 'attack2' : 'attack');
  }

  override nomalAttack2(): void {
    this.melee((target) => this.strike(target, NOMALATTACK, HurtType.NoDefend));
  }

  override skill1Attack(): void {
    for (const enemy of this.getEnemyList(true, SKILL2)) {
      this.strike(enemy, SKILL2);
      toss(enemy, () => {
        this.strike(enemy, SKILL2);
        stun(enemy, this.debuff(SKILL2));
      });
    }
  }
}
