import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { PortalEntry } from '../records';

/** The way to the grounds of other legions. */
export class portalLayer extends LayerCommon {
  initData(_reply: { Items: PortalEntry[] }): void {}

  /** Shows what was searched for. */
  upDataLayer(_reply: { Items: PortalEntry[] }): void {}
}
