import { Component } from '#engine';
import type { PetRecord } from '../../core/records';

/** Here the large node of a page of evolution is fed with monsters. */
export class jinhuaLvUp extends Component {
  updataLayer(_monsters: readonly PetRecord[]): void {}
}
