import { Component } from '#engine';
import type { PetRecord } from '../../core/records';

/** The stars of a monster: it gains them by eating others of its kind. */
export class monsterStar extends Component {
  initData(_data: { curPet: PetRecord; dataList: readonly PetRecord[] }): void {}
}
