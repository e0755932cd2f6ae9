import { Component } from '#engine';
import type { Captive, LaborReply, PrisonReply } from '../records';
import type { fengpeiLayer } from './fengpeiLayer';

/** The tab of the prison that shows who works in which building. */
export class prisonLayer2 extends Component {
  initLableData(_prison: PrisonReply): void {}

  initData(_labour: LaborReply): void {}

  onInitFengpeiData(_picker: fengpeiLayer, _captives: readonly Captive[]): void {}
}
