import { Component, type RichText } from '#engine';
import type { SetBonusRow } from '../tables';
import { bonusText } from './set-bonus';

/** Tells about a set bonus, beside its icon. */
export class detailDialog extends Component {
  label!: RichText;

  initData(bonus: SetBonusRow): void {
    this.label.text = bonusText(bonus);
  }
}
