import { Component } from '#engine';
import type { PetRecord, TotemRecord } from '../../../core/records';

/** The totems that a monster wears, on the older screen about it. */
export class rightBoardTotem extends Component {
  initData(_pet: PetRecord, _all: readonly PetRecord[]): void {}

  /** Gets all totems of the player. */
  initTotemAllList(_totems: readonly TotemRecord[]): void {}
}
