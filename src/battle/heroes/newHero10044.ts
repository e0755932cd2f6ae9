/*
 * Flies the hero's own node across the field and back as one chain. skill2Attack builds both
 * flights before either starts, turnBack runs between them, and land ends the chain with skill3.
 */
import { animate } from '#engine';
import { spMoveTo } from '../effects/SpMoveTo';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { SKILL2 } = ATTACKTYPE;

/** Its star skill sweeps over the enemies and back, while nobody can touch it. */
export class newHero10044 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.skill2Attack(), skill3: 'wait' };

  override clearState(): void {
    super.clearState();
    this._skill2IsAttackedList = [];
  }

  override skill2Attack(): void {
    if (this.CanNoDoNextStepWork) return;
    this.play('skill2', true);
    this._isCannotBeAttacked = true;
    const { node } = this._armor;
    // Kept now because the flight changes node.x, and the way back needs the old value.
    const start = node.x;
    const { position: end, seconds } = this.getBulletEndPosAndFlyTime(node);
    const hit = (x: number) => this.pass(x, (enemy) => this.strike(enemy, SKILL2));
    const [away, back] = [
      spMoveTo(seconds, end.x, hit, 'quartIn'),
      spMoveTo(seconds, start, hit, 'quartOut'),
    ];
    animate(
      node,
      away,
      () => this.turnBack(),
      back,
      () => this.land(),
    );
  }

  private turnBack(): void {
    this._armor.resetDirByBool(!this._armor.isreverse);
    // Emptied so that an enemy hit on the way there can be hit again on the way back.
    this._skill2IsAttackedList = [];
  }

  private land(): void {
    this._isCannotBeAttacked = false;
    // The flight moved the node, so the cell is read again before looking for an enemy.
    this.readCell();
    const enemy = this.getNearEnemy();
    if (enemy) this._armor.resetDir(enemy);
    this.play('skill3');
  }
}
