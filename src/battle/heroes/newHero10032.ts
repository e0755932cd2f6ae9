/*
 * Carries one target from the start of a star skill to its last blow. startStarSkill stores it in
 * _skill2target, hunt runs after skill1 and moves towards it, and skill3Attack strikes whoever is
 * still stored. Each of these steps stops early when that field is empty.
 */
import { silence } from '../buffs/lasting';
import { ATTACKTYPE, HurtType } from '../records';
import { BAND, cellAhead } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';

const { SKILL2 } = ATTACKTYPE;

/** Its star skill hunts the farthest enemy, ignores its armour and may keep it from its own star skill. */
export class newHero10032 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.hunt(), skill3: 'wait' };

  protected override startStarSkill(): void {
    this._skill2target = this.getFarEnemy(SKILL2);
    if (!this._skill2target) return;
    this._armor.resetDir(this._skill2target);
    this.play('skill1');
  }

  private hunt(): void {
    const target = this._skill2target;
    if (!target || this.CanNoDoNextStepWork) return;
    this.play('skill2', true);
    const cell = cellAhead(target, this.getRange(SKILL2), BAND);
    // The sign is the direction: from cell 30 to cell 22 the way is -8 times gridLength.
    const way = (cell - this.getGridId()) * this._armor._logic.gridLength;
    this._armor.commonMoveAction(this.getBulletTime2(cell), way, 0, () => this.play('skill3'));
  }

  override skill3Attack(): void {
    const target = this._skill2target;
    if (!target) return;
    this.UseFarOrNearAttack(SKILL2, target, () => {
      this.strike(target, SKILL2, HurtType.NoDefend);
      if (this.happens(SKILL2)) silence(target, this.debuff(SKILL2));
    });
  }
}
