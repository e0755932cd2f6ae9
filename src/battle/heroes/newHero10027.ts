import { stun } from '../buffs/control';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Its shots may burn. With its star skill it burns all enemies. Once in a battle it rises from its ashes, and stuns
 * everybody.
 */
export class newHero10027 extends SkilledHero {
  protected override readonly _next = {
    skill4: 'wait',
    skill5: () => {
      this._armor.bone.play('skill6', { loop: true });
      this.rise();
    },
    skill6: () => this.comeBack(),
  };

  /** It flies in, always as fast. */
  override doBeginMove(): void {
    this.enter('opening1', 0.4);
  }

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation', (target) => {
      this.strike(target, NOMALATTACK);
      if (this.happens(NOMALATTACK)) this.burn(target, this.debuff(NOMALATTACK));
    });
  }

  protected override startStarSkill(): void {
    this.play('skill2');
  }

  override skill2Attack(): void {
    if (!this.beginChannel()) return;
    this.play('skill3', true);
    this.channel(this.buff(SKILL2), {}, 'skill4');
    for (const enemy of this.getEnemyList(true, SKILL2)) this.own(this.burn(enemy, this.debuff(SKILL2)));
  }

  override onHpToZero(): void {
    this.revive(1, 'skill5');
  }

  private comeBack(): void {
    this._armor._fsm.fire('stoprelift');
    for (const enemy of this.getEnemyList()) stun(enemy, this.debuff(SKILL1));
  }
}
