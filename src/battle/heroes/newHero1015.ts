import { lasting, lengthOf } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { ahead, facing } from '../skills/targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** It pulls nobody further than this at a time. */
const LONGEST_PULL = 10;

/**
 * Its strike may turn into a shot through everybody ahead. With its star skill it heals itself and pulls the enemies
 * close.
 */
export class newHero1015 extends SkilledHero {
  protected override readonly _next = { skill1: () => this.play('skill2', true), skill3: 'wait' };
  private _isNomalAttackSp = false;

  protected override startAttack(): void {
    this._isNomalAttackSp = this.happens(NOMALATTACK);
    super.startAttack();
  }

  override nomalAttack(): void {
    if (this._isNomalAttackSp) this.lineAttack();
    else this.melee();
  }

  private lineAttack(): void {
    const from = this._armor.getBonePos('attackpoint');
    const { position, seconds } = this.getBulletEndPosAndFlyTime(from);
    this.farAttack('attack', from, position, seconds, () => {
      const height = this.getAttackHeightType(NOMALATTACK);
      for (const enemy of ahead(this.getEnemyList(), this)) {
        if (enemy.getFlyHeightType() < height) this.strike(enemy, NOMALATTACK);
      }
    });
  }

  override skill1Attack(): void {
    if (!this.beginChannel()) return;
    this.channel(this.buff(SKILL2), {
      trigger: (percent) => this.addHp({ Value: (this._data.hp * percent) / 100 }),
    });
    for (const enemy of this.getEnemyList()) {
      this.own(lasting(enemy, this.debuff(SKILL2), { trigger: () => this.pull(enemy) }));
    }
  }

  /** Towards itself: whoever looks the other way goes backwards. */
  private pull(enemy: Unit): void {
    const cells = this.cellsTo(enemy) - this.getRange(SKILL2);
    const way = Math.sign(this.getGridId() - enemy.getGridId()) * facing(enemy);
    if (cells > 0) enemy._armor.drawBodyHere(way * Math.min(cells, LONGEST_PULL), 0.98);
  }

  override getLastTime(slot: AttackType): number {
    return slot === SKILL2 ? lengthOf(this.buff(SKILL2)) : super.getLastTime(slot);
  }
}
