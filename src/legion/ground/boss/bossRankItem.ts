import { Component, type Label, type Sprite } from '#engine';
import { showPlace } from '../../../ui/cells/medal';
import type { RankedHurt } from './bossInfoLayer';

/** The damage of the first three. */
const COLORS = ['#ff461b', '#dbca12', '#60e311'];

/** Somebody who has hurt the boss, and how much. */
export class bossRankItem extends Component {
  /** The medal of the first three, and the rank of all others. */
  rankSp!: Sprite;
  rankFrame: readonly string[] = [];
  rankLabel!: Label;
  /** The name and the damage. */
  Label1!: Label;
  Label2!: Label;

  /** The colour that the layout gives the damage. */
  private plain = '';

  override onLoad(): void {
    this.plain = this.Label2.color;
  }

  showPlace(index: number): void {
    showPlace(this.rankSp, this.rankFrame, this.rankLabel, index + 1, index + 1);
    this.Label2.color = COLORS[index] ?? this.plain;
  }

  initData({ NickName, Damage, Percent }: RankedHurt): void {
    this.Label1.text = NickName;
    this.Label2.text = `${Damage}(${Percent})`;
  }
}
