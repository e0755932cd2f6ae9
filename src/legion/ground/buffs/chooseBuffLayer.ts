import type { Tile } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionMap } from '../map/LegionMap';
import type { CrystalBuffOffer } from '../records';

/** A crystal offers powers, one of which the player can take. */
export class chooseBuffLayer extends LayerCommon {
  initData(_offer: CrystalBuffOffer, _map: LegionMap, _crystal: Tile): void {}

  /** The chosen power flies to its button. */
  doAnifunc(): void {}
}
