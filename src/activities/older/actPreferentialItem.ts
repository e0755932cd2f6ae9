import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { actTypexeczGiftItem } from '../centre/actTypexeczGiftItem';

/** A pack for a little money. */
export class actPreferentialItem extends actTypexeczGiftItem {
  override initData(pack: Parameters<actTypexeczGiftItem['initData']>[0]): void {
    super.initData(pack);
    const price = phrase(['{0}元购买', '{0}元購買', 'Buy for ¥{0}']);
    this.priceLabel.text = CommonData.replaceStr(price, pack.local.price);
  }
}
