/*
 * Runs a poisoner whose fog and revival are chains of animations and buffs. The end of skill1
 * opens the fog as a channel, with its ticks and its burst hung on the channel's buff. At zero
 * health revive() is given skill4; its end hides the hero, the end of hiding plays skill5, and the
 * end of that calls comeBack().
 */
import type { Node } from '#engine';
import { stun } from '../buffs/control';
import { hide, lasting } from '../buffs/lasting';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Its shots poison. Its star skill covers the field with a fog that hurts all enemies and bursts at its end. Once in a
 * battle it comes back to life: unseen it poisons everybody, then it stuns them.
 */
export class newHero80027 extends SkilledHero {
  protected override readonly _next = {
    skill1: () => this.skill2Attack(),
    skill3: 'wait',
    skill4: () => this.haunt(),
    skill5: () => this.comeBack(),
  };

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => {
      this.strike(target, NOMALATTACK);
      this.burn(target, this.debuff(NOMALATTACK));
    });
  }

  override skill2Attack(): void {
    if (!this.beginChannel()) return;
    this.play('skill2', true);
    const place = { x: 0, y: this._armor._logic.endPos.y };
    let fog: Node;
    this.channel(this.buff(SKILL2), {
      begin: () => {
        fog = this._armor.createBullet('animation2');
        fog.moveTo(place.x, place.y);
      },
      trigger: (percent) => this.hurtAll(percent),
      // Runs on interruption as well as on time, so the burst comes either way: after two ticks of
      // 20 an enemy at 960 drops to 910 with a value of 50.
      end: () => {
        fog.destroy();
        this.AttackEffect('animation3', place, () => this.hurtAll(this.amount(SKILL2, 'value')));
      },
    });
    for (const enemy of this.getEnemyList(true, SKILL2)) this.own(lasting(enemy, this.debuff(SKILL2)));
  }

  private hurtAll(percent: number): void {
    for (const enemy of this.getEnemyList(true, SKILL2)) this.hurt(enemy, percent);
  }

  override onHpToZero(): void {
    this.revive(1, 'skill4');
  }

  private haunt(): void {
    const { bone } = this._armor;
    bone.play('skill6', { loop: true });
    const end = () => {
      // A hero that is dead by then must not start skill5, whose end leads to comeBack().
      if (!this._isdead) bone.play('skill5');
    };
    hide(this, this.buff(SKILL1), { end });
    for (const enemy of this.getEnemyList(true, SKILL1)) this.burn(enemy, this.debuff(SKILL1, 1));
  }

  private comeBack(): void {
    this.rise();
    this._armor._fsm.fire('stoprelift');
    for (const enemy of this.getEnemyList()) stun(enemy, this.debuff(SKILL1));
  }
}
