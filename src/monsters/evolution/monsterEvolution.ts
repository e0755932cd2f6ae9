import { Component } from '#engine';
import type { EvolData, PetRecord } from '../../core/records';

export interface EvolutionTabData {
  curPet: PetRecord;
  /** All monsters of the player. */
  dataList: readonly PetRecord[];
  EvolData: EvolData;
}

/** The path of evolution of a monster. */
export class monsterEvolution extends Component {
  initData(_data: EvolutionTabData): void {}
}
