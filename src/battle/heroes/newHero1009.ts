import { ATTACKTYPE, HurtType } from '../records';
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
    this.strikeAndToss(this.getEnemyList(true, SKILL2));
  }
}
