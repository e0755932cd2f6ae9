import { animate, type Point, Spine, wait } from '#engine';
import { stun } from '../buffs/control';
import { ground, lasting, root } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { bolt, chainLightning } from '../skills/lightning';
import { SkilledHero } from '../skills/SkilledHero';
import { around } from '../skills/targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

const lightning = { spark: 'animation3', beam: 'animation4' };

/** Seconds in which its ball of lightning pulls a flyer down. */
const FALL = 0.01;

/**
 * Its lightning may leap from enemy to enemy, and whom it hits may be stunned and shock all around. Its star skill is a
 * ball of lightning that brings flyers down and ties all enemies.
 */
export class newHero80016 extends SkilledHero {
  override nomalAttack(): void {
    this.shoot(this.getNearEnemy(), 'animation1', (target) => {
      const hurt = this.strike(target, NOMALATTACK);
      this.overload(target);
      chainLightning(this, target, hurt, lightning, (next) => this.overload(next));
    });
  }

  private overload(target: Unit): void {
    if (!this.happens(SKILL1)) return;
    stun(target, this.debuff(SKILL1));
    lasting(target, this.debuff(SKILL1, 1), {
      trigger: (percent) => {
        const enemies = around(this.getEnemyList(), target, this.amount(SKILL1, 'trirange'));
        for (const enemy of enemies) this.hurt(enemy, percent);
      },
    });
  }

  override skill1Attack(): void {
    const { node, _logic: battle } = this._armor;
    const end = this.getBulletEndPosAndFlyTime(node).position.x;
    const ball = { x: (battle.getGridPosX(this.getGridId()) + end) / 2, y: node.y };
    this.conjure(ball);
    const enemies = this.getEnemyList();
    for (const enemy of enemies) ground(enemy, this.debuff(SKILL2, 1), FALL);
    animate(battle.bg.node, wait(FALL * battle._timescale), () => {
      for (const enemy of enemies) this.tie(enemy, ball);
    });
  }

  /** The ball stays for its time, whatever becomes of the caster. */
  private conjure({ x, y }: Point): void {
    let ball: Spine;
    lasting(this, this.buff(SKILL2), {
      begin: () => {
        const node = this._armor.createBullet2('fly', (animation) => {
          if (animation === 'animation5') ball.play('animation2', { loop: true });
          if (animation === 'animation6') node.destroy();
        });
        node.moveTo(x, y);
        ball = node.at('bone', Spine);
        ball.play('animation5');
      },
      end: () => void ball.play('animation6'),
    });
  }

  private tie(enemy: Unit, ball: Point): void {
    let cut = () => {};
    root(enemy, this.debuff(SKILL2), {
      begin: () => {
        cut = bolt(this, ball, enemy._armor.getBonePos('body'), lightning);
      },
      trigger: (percent) => this.hurt(enemy, percent),
      end: () => cut(),
    });
  }
}
