import { ItemRow } from '../../../ui/lists/ItemRow';
import { bladeExchange } from './bladeExchange';
import { bladeExchangeItem, type Milestone } from './bladeExchangeItem';

export class bladeExchangeRecordViewCell extends ItemRow<Milestone, bladeExchangeItem> {
  protected override readonly itemType = bladeExchangeItem;

  protected override initItem(item: bladeExchangeItem, milestone: Milestone): void {
    item.panel = this.sceneNode.need(bladeExchange);
    item.initData(milestone);
  }
}
