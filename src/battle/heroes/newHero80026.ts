import { lasting } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { ATTACKTYPE, type HurtKind, HurtType } from '../records';
import { SkilledHero } from '../skills/SkilledHero';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/**
 * Friends have more health to gain. Some of its strikes ignore all armour. Its star skill shakes the field and tosses the
 * enemies, who land stunned.
 */
export class newHero80026 extends SkilledHero {
  /** Whom it has swung at, even if another one is closer by then. */
  private _normalTarget: Unit | null = null;

  override clearState(): void {
    super.clearState();
    this._normalTarget = null;
  }

  override initDefaultSkills(): void {
    super.initDefaultSkills();
    for (const friend of this.getFriendList()) {
      const { _data } = friend;
      let more = 0;
      lasting(friend, this.buff(SKILL1), {
        begin(percent) {
          more = (_data.hp * percent) / 100;
          _data.hp += more;
        },
        end() {
          _data.hp -= more;
          friend._hp = Math.min(friend._hp, _data.hp);
        },
      });
    }
  }

  protected override startAttack(): void {
    this._normalTarget = this.getNearEnemy();
    this.play(this.happens(NOMALATTACK) ? 'attack1' : 'attack');
  }

  override nomalAttack(): void {
    this.swing(HurtType.Nomal);
  }

  override nomalAttack1(): void {
    this.swing(HurtType.NoDefend);
  }

  private swing(kind: HurtKind): void {
    const target = this._normalTarget;
    if (target) this.UseFarOrNearAttack(NOMALATTACK, target, () => this.strike(target, NOMALATTACK, kind));
  }

  override skill1Attack(): void {
    this._armor.doShake();
    this.strikeAndToss(this.getEnemyList(true, SKILL2));
  }
}
