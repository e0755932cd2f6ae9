import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { StationBossInfo } from '../records';

/** The legion's boss, and who has hurt him most. */
export class bossInfoLayer extends LayerCommon {
  initData(_boss: StationBossInfo): void {}
}
