import { Component } from '#engine';
import type { TotemRecord } from '../../../core/records';

/** The totems that no monster wears. */
export class totemPetBG extends Component {
  initContent(_totems: readonly TotemRecord[]): void {}
}
