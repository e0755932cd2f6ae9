import type { Button, Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import type { ConstantName } from '../../../core/tables/rows';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { GroupBasicData } from '../../records';

/** A popup in which leaders pay to change something of their legion. */
export abstract class PaidEditor extends LayerCommon {
  sun!: Label;
  btn!: Button;

  protected _data: GroupBasicData | null = null;
  protected readonly changes = new OneAtATime();
  /** The constant that holds its price. */
  protected abstract readonly price: ConstantName;

  override onLoad(): void {
    super.onLoad();
    this.sun.text = String(CommonData.getConstantData(this.price));
  }
}
