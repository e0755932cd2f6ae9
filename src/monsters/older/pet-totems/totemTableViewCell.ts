import type { totemItem } from '../../../ui/cells/totemItem';
import type { OwnedTotem } from './owned-totems';
import { TotemRow } from './TotemRow';
import { totemPetBG } from './totemPetBG';

/** A row of totems that no monster wears. */
export class totemTableViewCell extends TotemRow {
  protected override onTap(_item: totemItem, totem: OwnedTotem): void {
    this.sceneNode.need(totemPetBG).openTotem(totem);
  }
}
