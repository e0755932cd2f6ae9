import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { TeamBuffEntry } from '../records';

/** The powers that the player has on the map. */
export class buffInfoLayer extends LayerCommon {
  initData(_reply: { Items: TeamBuffEntry[] }): void {}
}
