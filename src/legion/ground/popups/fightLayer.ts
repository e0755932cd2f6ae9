import type { Label, Node, Prefab, Tile } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { monsterItem } from '../../../core/tables/ids';
import { tables } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { CellEntry } from '../../../ui/cells/Cell';
import { showGoods } from '../../../ui/information/show-goods';
import type { LegionMap } from '../map/LegionMap';
import type { WildMonsters } from '../records';

/** Wild monsters, and what they may leave. */
export class fightLayer extends LayerCommon {
  monsterList!: Node;
  toolsList!: Node;
  battleValue!: Label;
  titleLabel!: Label;
  FactoryItem!: Prefab;

  private map!: LegionMap;
  private tilePos!: Tile;

  initData({ Id, CE, Items, ToolItems }: WildMonsters, map: LegionMap, tile: Tile): void {
    this.map = map;
    this.tilePos = tile;
    const row = tables.StationMonsterData[Id];
    if (row) this.titleLabel.text = CommonData.set_lg_func(row.nameid);
    this.battleValue.text = CE;
    const monsters = Items.map(({ Star, MonsterId, Level }) => ({ Id: monsterItem(MonsterId, Star), Level }));
    this.show(this.monsterList, monsters, true);
    this.show(
      this.toolsList,
      ToolItems.map((id) => ({ Id: id, Count: 0 })),
    );
  }

  onClick(): void {
    this.map.requests.ask(2187, this.tilePos);
  }

  private show(list: Node, entries: CellEntry[], big = false): void {
    showGoods(this, list, this.FactoryItem, entries, big);
  }
}
