/*
 * Runs the charge in stages: skill1 plays, its end calls skill2Attack, and the dash then reports
 * each position to pass, which picks the enemies to ram.
 */
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { cellAhead, dash } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';

const { SKILL2 } = ATTACKTYPE;

/** Its star skill is a charge that pushes back whom it meets, and strikes them. */
export class newHero10040 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.skill2Attack(), skill3: 'wait' };

  override clearState(): void {
    super.clearState();
    // Cleared here as well as in done, since a charge that is cut short may not reach done.
    this._skill2IsAttackedList = [];
  }

  override skill2Attack(): void {
    if (this.CanNoDoNextStepWork) return;
    this.play('skill2', true);
    dash(this, cellAhead(this, this.amount(SKILL2, 'range')), {
      onMove: (x) => this.pass(x, (enemy) => this.ram(enemy)),
      done: () => {
        this._skill2IsAttackedList = [];
      },
    });
  }

  private ram(enemy: Unit): void {
    // The strike is handed over as a callback, so rushBack decides when it lands.
    enemy._armor.rushBack(this.amount(SKILL2, 'trirange'), this, () => this.strike(enemy, SKILL2));
  }
}
