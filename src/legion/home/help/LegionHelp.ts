import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionHelpList } from '../../records';

/** Members help each other to finish their buildings sooner. */
export class LegionHelp extends LayerCommon {
  initData(_help: LegionHelpList): void {}
}
