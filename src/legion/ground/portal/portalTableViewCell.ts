import { ItemRow } from '../../../ui/lists/ItemRow';
import type { PortalEntry } from '../records';
import { portalItem } from './portalItem';

/** A legion in the list of the portal. */
export class portalTableViewCell extends ItemRow<PortalEntry> {
  protected readonly itemType = portalItem;
}
