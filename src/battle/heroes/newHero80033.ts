import { strengthen } from '../buffs/change';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType } from '../records';
import { nearest } from '../skills/targets';
import { newHero10033 } from './newHero10033';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** A greater one of its kind: it shoots at three enemies at a time, and its defences grow as well when it comes back. */
export class newHero80033 extends newHero10033 {
  override nomalAttack(): void {
    for (const enemy of this.nearestThree(NOMALATTACK)) {
      this.shoot(enemy, 'animation1', (target) => this.strike(target, NOMALATTACK));
    }
  }

  override skill3Attack(): void {
    for (const enemy of this.nearestThree(SKILL2)) this.hurl(enemy);
  }

  private nearestThree(slot: AttackType): Unit[] {
    return nearest(this.getEnemyList(true, slot), this, 3);
  }

  protected override grow(): void {
    strengthen(this, this.buff(SKILL1));
  }
}
