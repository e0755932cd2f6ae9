import { ItemRow } from '../../../ui/lists/ItemRow';
import type { BladeBracketRow } from '../records';
import { bladeInstructItem } from './bladeInstructItem';

export class bladeInstructViewCell extends ItemRow<BladeBracketRow, bladeInstructItem> {
  protected override readonly itemType = bladeInstructItem;
}
