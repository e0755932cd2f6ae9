/*
 * Fills a row with up to four icons, marks each as selected or worn, and asks the popup that the
 * row belongs to what a tap may do.
 */
import type { TotemRecord } from '../../../core/records';
import { ItemRow } from '../../../ui/lists/ItemRow';
import { MDItem } from './MDItem';
import { TotemLayer } from './TotemLayer';

/** A row of four totems, which taps select. */
export class mdTableViewCell extends ItemRow<TotemRecord, MDItem> {
  override readonly itemCount = 4;
  protected override readonly itemType = MDItem;

  protected override initItem(item: MDItem, totem: TotemRecord): void {
    super.initItem(item, totem);
    item.setSelect(this.layer.isSelected(totem));
    // A `MonsterId` of 0 means that no monster wears the totem.
    item.setCurEquip(totem.MonsterId !== 0);
  }

  protected override onTap(item: MDItem, totem: TotemRecord): void {
    const { layer } = this;
    // A selected totem is passed on without the check, which asks only whether one more may be
    // added.
    if (layer.isSelected(totem) || layer.isCanAddSelectItem(item)) layer.onSelectCellItem(item);
  }

  private get layer(): TotemLayer {
    return this.sceneNode.need<TotemLayer>(TotemLayer);
  }
}
