/*
 * Sends a boomerang out and back, apart from the hero's own animations. skill1Attack creates it,
 * starts the flights and plays skill2; no _next entry follows skill2, so the timer set in turnBack
 * is what starts skill3. Both flights report their position to hit, which lets pass choose whom to
 * strike.
 */
import { animate } from '#engine';
import { spMoveTo } from '../effects/SpMoveTo';
import type { Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';
import { SkilledHero } from '../skills/SkilledHero';
import { facing, upTo } from '../skills/targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

/** Seconds before its boomerang is back when it gets ready to catch it. */
const CATCH = 0.2;

/** Its strikes may hit those around the target. Its star skill is a boomerang that hits on its way there and back. */
export class newHero1007 extends SkilledHero {
  protected override readonly _next = { skill3: 'wait' };

  override clearState(): void {
    super.clearState();
    this._skill2IsAttackedList = [];
  }

  override nomalAttack(): void {
    if (this.getNearEnemy()) this.AttackEffect('attack', this._armor.getBonePos('attackpoint'));
    this.melee((target) => {
      this.strike(target, NOMALATTACK);
      if (this.happens(NOMALATTACK)) this.strikeAround(target);
    });
  }

  private strikeAround(target: Unit): void {
    // The target has just been struck, so it is left out of the second round.
    const enemies = this.getEnemyList(true, NOMALATTACK).filter((enemy) => enemy !== target);
    for (const enemy of upTo(enemies, target, this.amount(NOMALATTACK, 'trirange'))) {
      this.strike(enemy, NOMALATTACK);
    }
  }

  override skill1Attack(): void {
    const start = this._armor.getBonePos('skillpoint');
    const { position: end, seconds } = this.getBulletEndPosAndFlyTime(start);
    const hit = (x: number) => this.pass(x, (enemy) => this.strike(enemy, SKILL2));
    const boomerang = this._armor.createBullet('skill');
    boomerang.moveTo(start.x, start.y);
    boomerang.scaleX = facing(this);
    const turnBack = () => {
      boomerang.scaleX *= -1;
      // A new round: whoever was hit on the way there can be hit again.
      this._skill2IsAttackedList = [];
      // With a flight of 1 second, skill3 starts 0.8 seconds after the turn.
      this._armor.after(seconds - CATCH, () => this.play('skill3'));
    };
    // It slows down towards the far end and gathers speed on the way home.
    const [away, back] = [
      spMoveTo(seconds, end.x, hit, 'quartOut'),
      spMoveTo(seconds, start.x, hit, 'quartIn'),
    ];
    animate(boomerang, away, turnBack, back, () => boomerang.destroy());
    this.play('skill2');
  }
}
