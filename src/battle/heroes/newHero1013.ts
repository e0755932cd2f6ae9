/*
 * Strikes with one shot and sets fire with another. The ordinary shot strikes first, then asks for
 * two weakenings separately, so both, one or neither may follow. The star skill goes from shot to
 * explosion to burning, each started by the callback before it.
 */
import type { Point } from '#engine';
import { change, strip } from '../buffs/change';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { upTo } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Its shots may burn magic defence away, or weaken the target's attack. Its star skill sets the nearest enemy and those
 * around it on fire.
 */
export class newHero1013 extends SkilledHero {
  override nomalAttack(): void {
    const hit = (target: Unit) => {
      this.strike(target, NOMALATTACK);
      if (this.happens(NOMALATTACK)) strip(target, this.debuff(NOMALATTACK));
      // Worked out from AttackValue at this moment: 300 gives -3, but 270 gives -2.7.
      if (this.happens(SKILL1))
        change(target, this.debuff(SKILL1), { AttackValue: -target.AttackValue / 100 });
    };
    this.shoot(this.getNearEnemy(), 'animation2', hit, { from: 'attackpoint' });
  }

  override skill1Attack(): void {
    const target = this.getNearEnemy();
    if (!target) return;
    const from = this._armor.getBonePos('attackpoint');
    // The place is fixed when the shot starts and does not follow a target that moves.
    const feet = { x: target._armor.getBonePos('body').x, y: this._armor._logic.endPos.y };
    this.farAttack('animation3', from, feet, this.getBulletTime(target), () => this.explode(target, feet));
  }

  private explode(target: Unit, place: Point): void {
    // Enemies are gathered when this runs, around the target and not around the place.
    const burn = () => {
      const enemies = this.getEnemyList(true, SKILL2);
      for (const enemy of upTo(enemies, target, this.amount(SKILL2, 'trirange'))) {
        this.burn(enemy, this.debuff(SKILL2));
      }
    };
    this.AttackEffect('animation1', place, burn);
  }
}
