import { ItemRow } from '../../../ui/lists/ItemRow';
import type { BladeRecordRow } from '../records';
import { bladeRecordItem } from './bladeRecordItem';

export class bladeRecordViewCell extends ItemRow<BladeRecordRow, bladeRecordItem> {
  protected override readonly itemType = bladeRecordItem;
}
