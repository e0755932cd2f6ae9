import { ItemRow } from '../../../ui/lists/ItemRow';
import type { BladeRankRow } from '../records';
import { bladeRankItem } from './bladeRankItem';

export class bladeRankViewCell extends ItemRow<BladeRankRow, bladeRankItem> {
  protected override readonly itemType = bladeRankItem;
}
