/*
 * Fills a popup about the first player in a garrison reply. Whether the map item counts as
 * friendly decides which half shows: the monsters with the button to join, or the no-data node
 * with the button to attack. Both buttons ask for the tile that initData kept, so initData has to
 * run before either is tapped.
 */
import type { Node, Prefab, Tile } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { newMonsItem } from '../../../ui/cells/newMonsItem';
import type { LegionMap } from '../map/LegionMap';
import type { GarrisonReply, WarMapItem } from '../records';
import { isFriendly } from './friendly';
import type { playerInfoLayer } from './playerInfoLayer';

const MONSTER_SCALE = 0.8;

/** Another player on the map. Only allies show their monsters. */
export class personalInfoLayer extends LayerCommon {
  payerInfoTop!: playerInfoLayer;
  heroItemsLayer!: Node;
  /** In place of an enemy's monsters. */
  noDataLayer!: Node;
  mEitem!: Prefab;
  btnAdd!: Node;
  btnAct!: Node;

  private map!: LegionMap;
  private tilePos!: Tile;

  initData({ Items: [player] }: GarrisonReply, map: LegionMap, tile: Tile, item: WarMapItem | null): void {
    // An empty Items list leaves no player: the popup closes before the kept map and tile are
    // touched.
    if (!player) {
      this.onClose();
      return;
    }
    const IsAlly = isFriendly(item);
    this.map = map;
    this.tilePos = tile;
    this.payerInfoTop.initData({ ...player, IsAlly });
    this.heroItemsLayer.active = IsAlly;
    this.btnAdd.active = IsAlly;
    this.noDataLayer.active = !IsAlly;
    this.btnAct.active = !IsAlly;
    // Runs for enemies too, so cells of a player shown earlier do not stay behind.
    this.heroItemsLayer.destroyChildren();
    if (IsAlly) for (const monster of player.MonsterItems) this.showMonster({ ...monster });
  }

  onAddYinDi(): void {
    this.map.requests.ask(2192, this.tilePos);
  }

  /**
   * Closes without waiting for the reply, while onAddYinDi leaves the popup open.
   */
  onActPlayer(): void {
    this.map.requests.ask(2213, this.tilePos);
    this.onClose();
  }

  private showMonster(monster: GarrisonReply['Items'][number]['MonsterItems'][number]): void {
    const cell = this.mEitem.create();
    cell.scale = MONSTER_SCALE;
    this.heroItemsLayer.add(cell);
    const item = cell.need(newMonsItem);
    item.init_caiLayer(monster, true);
    item.showHpP(true, { isbfb: true });
  }
}
