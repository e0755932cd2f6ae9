import { Component, type Node } from '#engine';
import type { PetRecord } from '../../core/records';

declare module '../../core/panels' {
  interface Panels {
    newPreviewLayer: newPreviewLayer;
  }
}

/** Shows a monster that the player may not own: as it will be one day. */
export class newPreviewLayer extends Component {
  /** With -1 fragments owned and needed none are shown. `opener` shows again when the preview closes. */
  setData(
    _monsterId: number,
    _owned: number,
    _needed: number,
    _opener: Node,
    _stars = 2,
    _haveCount = 0,
  ): void {}

  /** What a monster evolves into. */
  showJinHuaLayer(_monsterId: number, _from: PetRecord, _opener: Node): void {}

  onClose(): void {
    this.node.active = false;
  }
}
