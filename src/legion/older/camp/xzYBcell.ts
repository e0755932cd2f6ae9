import type { Component } from '#engine';
import { ItemRow } from '../../../ui/lists/ItemRow';
import type { Candidate } from '../records';
import { MercenaryCell } from './MercenaryCell';

/** The list that the rows belong to. */
interface Picker extends Component {
  chosen: number;
  click_thisMonster_func(id: number): void;
}

/** Five monsters, one of which the player can choose. */
export class xzYBcell extends ItemRow<Candidate, MercenaryCell> {
  override readonly itemCount = 5;
  protected override readonly itemType = MercenaryCell;

  /** Marks the monster with this id, if it is in this row. */
  mark(chosen: number): void {
    for (const [at, { MEitem }] of this.items.entries()) MEitem.setSelect(this.dataArray[at]?.Id === chosen);
  }

  protected override initItem(cell: MercenaryCell, candidate: Candidate): void {
    super.initItem(cell, candidate);
    cell.MEitem.setSelect(candidate.Id === this.picker.chosen);
  }

  protected override onTap(_cell: MercenaryCell, { Id }: Candidate): void {
    this.picker.click_thisMonster_func(Id);
  }

  private get picker(): Picker {
    return this.sceneNode.need<Picker>('MercenaryChoose');
  }
}
