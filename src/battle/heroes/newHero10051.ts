/*
 * Fires one shot from its own 'shippoint' bone to the nearest enemy's 'body' bone and strikes when
 * the shot calls back.
 */
import { ATTACKTYPE, newHero } from '../units/newHero';

/** A plain shooter. */
export class newHero10051 extends newHero {
  override nomalAttack(): void {
    const target = this.getNearEnemy();
    if (!target) return;
    const [from, to] = [this._armor.getBonePos('shippoint'), target._armor.getBonePos('body')];
    const hit = () => this.strike(target, ATTACKTYPE.NOMALATTACK);
    this.farAttack('animation', from, to, this.getBulletTime(target), hit);
  }
}
