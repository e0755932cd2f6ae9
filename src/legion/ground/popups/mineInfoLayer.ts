import type { Tile } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionMap } from '../map/LegionMap';
import type { MinesItems } from '../records';

/** A mine, and who gathers there. */
export class mineInfoLayer extends LayerCommon {
  initData(_mine: MinesItems, _map: LegionMap, _tile: Tile): void {}
}
