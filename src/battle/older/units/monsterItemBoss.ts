import { monsterItem } from './monsterItem';

/** Seconds between its big skills, at any battle speed. */
const BIG_SKILL_PAUSE = 30;

/** A boss stands where it is and attacks whoever comes into its reach. */
export class monsterItemBoss extends monsterItem {
  protected override enter(): void {
    this.onBeginMoveEnd();
    this.every(BIG_SKILL_PAUSE, this.chargeBigSkill);
  }

  private chargeBigSkill(): void {
    this.hero._isInBigSkill = true;
  }

  override onHeroUpdate(): void {
    if (!this._fsm.is('idle')) return;
    const enemy = this.findNearEnemy();
    if (!enemy || this.cheackIsCanAttack(enemy) === 0) return;
    this.hero.setEnemy(enemy);
    this._fsm.fire('attack');
  }

  protected override onWining(): void {
    this.stand('wait');
  }

  override onNextRoundMove(): void {}

  override rushBack(): void {}
}
