import { animate, type Point } from '#engine';
import { ParabolyTo } from '../../ui/effects/ParabolyTo';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** It never takes a step, and lobs its shots at the enemy. With its star skill it has one for everybody. */
export class newHero10020 extends SkilledHero {
  override readonly _neverWalks = true;
  protected override readonly _next = { skill1: 'wait', opening1: () => this.endOpening() };

  /** It has stood there all the time. */
  override doBeginMove(): void {
    const { node, _logic: battle } = this._armor;
    node.x = battle.getGridPosX(this.getGridId());
    this.play('opening1');
  }

  private endOpening(): void {
    this.play('wait', true);
    this._armor._logic.onBeginHeroEnter(this._isattack);
  }

  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => this.strike(target, NOMALATTACK));
  }

  override skill1Attack(): void {
    for (const enemy of this.getEnemyList(true, SKILL2)) {
      this.shoot(enemy, 'animation2', (target) => this.strike(target, SKILL2));
    }
  }

  /** The farther, the higher. At a right angle it does not matter where on the lane it is thrown. */
  override farAttack(animation: string, from: Point, to: Point, seconds: number, onHit?: () => void): void {
    const shell = this._armor.createBullet(animation);
    shell.moveTo(from.x, from.y);
    const height = 100 + Math.abs(to.x - from.x) / 4;
    animate(shell, ParabolyTo(seconds, from, to, height, 90), () => {
      onHit?.();
      shell.destroy();
    });
  }
}
