/*
 * Lays captives out four to a row and keeps the choice on the captive, not on the cell.
 */
import { SelectRow } from '../../../ui/lists/SelectRow';
import { fengpeiCellItem } from './fengpeiCellItem';
import type { CaptiveChoice } from './fengpeiLayer';

/** A row of captives to choose from. */
export class fengpeiTableViewCell extends SelectRow<CaptiveChoice, fengpeiCellItem> {
  override readonly itemCount = 4;
  protected override readonly itemType = fengpeiCellItem;

  /**
   * A captive who has not been touched yet carries no flag, which counts as not chosen.
   */
  protected override isSelected({ fengpeiSelect = false }: CaptiveChoice): boolean {
    return fengpeiSelect;
  }

  protected override select(captive: CaptiveChoice, isSelected: boolean): void {
    captive.fengpeiSelect = isSelected;
  }
}
