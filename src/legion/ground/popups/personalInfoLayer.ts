import type { Tile } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionMap } from '../map/LegionMap';
import type { GarrisonReply } from '../records';

/** Another player on the map. */
export class personalInfoLayer extends LayerCommon {
  initData(_player: GarrisonReply, _map: LegionMap, _tile: Tile): void {}
}
