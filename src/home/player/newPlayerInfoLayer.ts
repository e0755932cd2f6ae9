import { Scut } from '../../core/net/Scut';
import type { PlayerRecord } from '../../core/records';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { frameUI } from '../../ui/UIControls/frameUI';
import type { PlayerInfoNode } from './PlayerInfoNode';

declare module '../../core/panels' {
  interface Panels {
    newPlayerInfoLayer: newPlayerInfoLayer;
  }
}

/** All about the player: his figure, his currencies and his statistics. */
export class newPlayerInfoLayer extends LayerCommon {
  frameUI!: frameUI;
  page!: PlayerInfoNode;

  initData(player: PlayerRecord): void {
    this.page.initData(player);
    this.frameUI.initData(player);
    this.frameUI.show_opacityInfo();
    Scut.send({ ActionId: 2030 }, (statistics) => {
      if (this.exists) this.page.show_infoLayer(statistics);
    });
  }
}
