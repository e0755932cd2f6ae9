import { Component, type Label, type Sprite } from '#engine';
import { showPlace } from '../../../ui/cells/medal';
import { bracketPay } from '../brackets';
import type { BladeBracketRow } from '../records';

/** What some places are paid. */
export class bladeInstructItem extends Component {
  rankSp!: Sprite;
  /** The medals of the first three. */
  bgSpriteFrame: string[] = [];
  rankLabel!: Label;
  /** Diamonds and blade coins. */
  ZsLabel!: Label;
  SumLabel!: Label;

  initData(bracket: BladeBracketRow): void {
    const { diamonds, coins } = bracketPay(bracket);
    showPlace(this.rankSp, this.bgSpriteFrame, this.rankLabel, bracket.sRank, placesOf(bracket));
    this.ZsLabel.text = diamonds;
    this.SumLabel.text = coins;
  }
}

/** "11-20" stays as it is; of a number only the whole part counts. */
function placesOf({ decid }: BladeBracketRow): string | number {
  return /^[+-]?\d+(\.\d+)?$/.test(String(decid)) ? Math.trunc(Number(decid)) : decid;
}
