import { Component } from '#engine';
import type { PetRecord, TotemRecord } from '../../core/records';

/** The totems that a monster wears. */
export class newMonsterTotem extends Component {
  /** Shows the totems of a monster, as soon as the list of all totems is there. */
  initData(_data: { info: PetRecord }): void {}
  initTotemAllList(_totems: readonly TotemRecord[]): void {}
  /** Fills what is open over the tab anew. */
  updateLayers(): void {}
}
