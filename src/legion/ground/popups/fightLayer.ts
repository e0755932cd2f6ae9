import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionMap } from '../map/LegionMap';
import type { WildMonsters } from '../records';

/** Wild monsters, and what they may leave. */
export class fightLayer extends LayerCommon {
  initData(_monsters: WildMonsters, _map: LegionMap): void {}
}
