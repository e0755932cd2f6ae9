import { newMonsItem } from '../../../ui/cells/newMonsItem';
import { SelectRow } from '../../../ui/lists/SelectRow';
import type { GatherCandidate } from '../records';

/** A monster that can join a team. */
export interface Candidate extends GatherCandidate {
  /** What it can carry of what the mine holds. */
  ProductLimit: number;
  isRecoverSel: boolean;
}

/** Four monsters to choose from. */
export class caiTeamTableViewCell extends SelectRow<Candidate, newMonsItem<Candidate>> {
  override readonly itemCount = 4;
  protected override readonly itemType = newMonsItem<Candidate>;

  protected override initItem(item: newMonsItem<Candidate>, candidate: Candidate): void {
    item.init_caiLayerRight(candidate, true);
  }

  protected override isSelected({ isRecoverSel }: Candidate): boolean {
    return isRecoverSel;
  }

  protected override select(candidate: Candidate, isSelected: boolean): void {
    candidate.isRecoverSel = isSelected;
  }
}
