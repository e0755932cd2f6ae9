import type { Label, Sprite } from '#engine';
import { BoxRow } from '../../../ui/lists/BoxRow';

/** A row of a list in which the place counts: the first ones have medals, the others a number. */
export abstract class RankedRow<Entry> extends BoxRow<Entry> {
  rankSp!: Sprite;
  rankFrame: readonly string[] = [];
  rankLabel!: Label;

  override updataItem(index: number, entry: Entry): void {
    const medal = this.rankFrame[index];
    this.rankSp.image = medal ?? '';
    this.rankLabel.text = medal ? '' : index + 1;
    super.updataItem(index, entry);
  }
}
