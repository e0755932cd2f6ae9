import type { Tile } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionMap } from '../map/LegionMap';
import type { GarrisonReply } from '../records';

/** The camp of a legion, and who guards it. */
export class campInfoLayer extends LayerCommon {
  initData(_camp: GarrisonReply, _map: LegionMap, _tile: Tile): void {}
}
