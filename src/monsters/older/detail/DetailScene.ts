import { Component } from '#engine';
import type { PetRecord } from '../../../core/records';
import type { rightBoardTotem } from '../totem-board/rightBoardTotem';

/** The older screen about a monster of the player. */
export class DetailScene extends Component {
  rightBoardTotem!: rightBoardTotem;

  setData(pet: PetRecord, all: readonly PetRecord[]): void {
    this.rightBoardTotem.node.active = true;
    this.rightBoardTotem.initData(pet, all);
  }
}
