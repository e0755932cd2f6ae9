import { CellHolder } from './CellHolder';
import type { PlayerHead, UserItem } from './UserItem';

/** Holds the head of a player. */
export class HeadHolder extends CellHolder {
  _itemData!: PlayerHead;

  /** 1 is the largest size, 3 the smallest. */
  constructor(readonly _Type: number) {
    super();
  }

  /** Shows another player, or nobody. */
  updateItem(player: PlayerHead | null | undefined): void {
    this.active = Boolean(player);
    if (!player) return;
    this._itemData = player;
    this.cell<UserItem>().initData(player);
  }

  getData(): PlayerHead {
    return this._itemData;
  }
}
