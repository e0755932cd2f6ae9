import { totemItem } from '../../../ui/cells/totemItem';
import { ItemRow } from '../../../ui/lists/ItemRow';
import type { OwnedTotem } from './owned-totems';

/** The base of the rows of totems. */
export abstract class TotemRow extends ItemRow<OwnedTotem, totemItem> {
  override readonly itemCount = 4;
  protected override readonly itemType = totemItem;

  protected override initItem(item: totemItem, { TotemId, Level }: OwnedTotem): void {
    item.initData({ Id: TotemId, Level });
  }
}
