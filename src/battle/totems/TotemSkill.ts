import { random } from '#engine';
import type { BuffConfig } from '../../core/tables/rows';
import { readList } from '../../core/tables/tables';
import type { SetBonusRow } from '../../monsters/tables';
import type { Unit, Wearer } from '../interfaces';

/** What several totems of one set do together for their wearer, and how it shows. */
export class TotemSkill<Hero extends Wearer = Unit> {
  /** The buffs that it puts on friends and on enemies. */
  readonly buff: BuffConfig | undefined;
  readonly debuff: BuffConfig | undefined;

  constructor(
    readonly _config: SetBonusRow,
    readonly _hero: Hero,
  ) {
    [this.buff] = readList<BuffConfig>(_config.buffaddvalue);
    [this.debuff] = readList<BuffConfig>(_config.buffsubvalue);
  }

  /** Rolls whether it happens this time. */
  happens(): boolean {
    return random() <= this._config.pro / 100;
  }

  /** As much of something as it gives. */
  share(whole: number): number {
    return Math.floor((whole * this._config.addvalue) / 100);
  }

  /** Something and as much more as it gives. */
  raised(value: number): number {
    return value * (1 + this._config.addvalue / 100);
  }

  /** Shows its effect, and goes on after it. */
  onShowTutenSkill(then?: () => void, target: Wearer = this._hero): void {
    this.showEffect(0.1, target, this._config.bonename, this._config.effectheight, then);
  }

  /** Shows its effect on another unit that it concerns. */
  onShowOtherTutenSkill(target: Wearer): void {
    this.showEffect(0, target, this._config.bonename2, this._config.effectheight2);
  }

  private showEffect(delay: number, target: Wearer, effect: string, height: number, then?: () => void): void {
    if (effect) {
      this._hero._armor.after(delay, () => {
        target._armor.addBuffEffect(effect, height).playOnceAndCallback(then);
      });
    } else then?.();
  }
}
