import { ATTACKTYPE, newHero } from '../units/newHero';

/** A plain fighter whose skill may reach flyers. */
export class newHero10049 extends newHero {
  override nomalAttack(): void {
    const { NOMALATTACK } = ATTACKTYPE;
    const target = this.getNearEnemy();
    if (target) this.UseFarOrNearAttack(NOMALATTACK, target, () => this.strike(target, NOMALATTACK));
  }
}
