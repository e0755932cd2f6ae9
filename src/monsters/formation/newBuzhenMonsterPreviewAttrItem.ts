import { Component, type RichText } from '#engine';
import type { StatSheet } from '../records';

/** An attribute of the monster on the preview card. */
export class newBuzhenMonsterPreviewAttrItem extends Component {
  stat: 'Hp' | 'FAttack' | 'MAttack' | 'FDef' | 'MDef' = 'Hp';
  valLabel!: RichText;

  /** A monster that lacks it has no such line. */
  initData(sheet: StatSheet): void {
    const value = sheet[this.stat];
    this.node.active = value !== 0;
    this.valLabel.text = value;
  }
}
