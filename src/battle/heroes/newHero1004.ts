/*
 * Adds a second blow to an ordinary attack, a counter to a hurt, and a dash as the star skill. An
 * ordinary attack may go on to attack1, whose blow is nomalAttack1. A hurt may start skill1, where
 * skill1Attack strikes and endCounter then returns to waiting. 'beskill' opens that counter and
 * 'beskillcover' closes it, so the two belong together.
 */
import { stun } from '../buffs/control';
import { ATTACKTYPE, type HurtRecord, HurtType } from '../records';
import { cellAhead, dash } from '../skills/moves';
import { SkilledHero } from '../skills/SkilledHero';
import { upTo } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * May strike twice, and when it is hurt it may strike back at all around and stun them. Its star skill is a dash through
 * the enemy line.
 */
export class newHero1004 extends SkilledHero {
  override readonly _channelAnimation = 'skill1';
  protected override readonly _next = { skill1: () => this.endCounter(), skill2: 'wait' };
  private _isTrigger = false;

  override clearState(): void {
    super.clearState();
    this._isTrigger = false;
  }

  override nomalAttack(): void {
    this.melee();
    // The flag stays set until clearState, so this starts attack1 at most once between two resets.
    if (!this.happens(NOMALATTACK) || this._isTrigger) return;
    this._isTrigger = true;
    this._armor.addTimerEndStopAttack(NOMALATTACK);
    this.play('attack1');
  }

  override nomalAttack1(): void {
    this.melee();
  }

  override subHp(hurt: HurtRecord, isCritLabel = false): void {
    super.subHp(hurt, isCritLabel);
    // The hurt is already applied here, and a value of 0 or less leaves before the chance is asked
    // for.
    if (hurt.Value <= 0 || !this.happens(SKILL1) || this.CanNoDoNextStepWork) return;
    // A state that refuses the event gets no counter animation.
    if (this._armor._fsm.fire('beskill')) this.play('skill1');
  }

  override skill1Attack(): void {
    for (const enemy of upTo(this.getEnemyList(), this, this.amount(SKILL1, 'trirange'))) {
      this.strike(enemy, SKILL1, HurtType.Tri);
      stun(enemy, this.debuff(SKILL1));
    }
  }

  private endCounter(): void {
    this._armor._fsm.fire('beskillcover');
    this.play('wait', true);
  }

  protected override startStarSkill(): void {
    this.play('skill2');
    dash(this, cellAhead(this, this.amount(SKILL2, 'range')), {
      ease: 'quartIn',
      onMove: (x) =>
        this.pass(x, (enemy) => {
          this.strike(enemy, SKILL2);
          this.burn(enemy, this.debuff(SKILL2));
        }),
      done: () => {
        this._skill2IsAttackedList = [];
      },
    });
  }
}
