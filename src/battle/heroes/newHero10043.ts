import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { upTo } from '../skills/targets';

const { SKILL2 } = ATTACKTYPE;

/** With its star skill it strikes the enemies ahead again and again, for as long as nothing interrupts it. */
export class newHero10043 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.skill2Attack(), skill3: 'wait' };

  override skill2Attack(): void {
    if (this.CanNoDoNextStepWork) return;
    this.play('skill2', true);
    this.channel(this.buff(SKILL2), {
      trigger: () => {
        const enemies = this.getEnemyList(true, SKILL2);
        for (const enemy of upTo(enemies, this, this.amount(SKILL2, 'trirange'))) this.strike(enemy, SKILL2);
      },
    });
  }
}
