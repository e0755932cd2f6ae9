import type { GPItem } from '../../records';
import { joinLayer } from './joinLayer';

/** The members of the legion, in place of its main panel. */
export class memberLayer extends joinLayer<GPItem> {
  /** `role` is the player's own. */
  initData(_members: readonly GPItem[], _role: number): void {}
}
