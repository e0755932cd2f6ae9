import { totemItem } from '../../../ui/cells/totemItem';
import type { OwnedTotem } from './owned-totems';

/** What a monster wears in one of its places. It is dark as long as no other totem of its set is there. */
export class totemLocationSprite extends totemItem {
  set_light_photo(totem: OwnedTotem): void {
    this.show(totem, true);
  }

  set_black_photo(totem: OwnedTotem): void {
    this.show(totem, false);
  }

  set_null_photo(): void {
    this.node.active = false;
  }

  private show({ TotemId, Level }: OwnedTotem, isLit: boolean): void {
    this.node.active = true;
    this.initData({ Id: TotemId, Level });
    this.set_bg_hui(isLit ? 0 : 1);
    this.show_Item_Btn(true);
  }
}
