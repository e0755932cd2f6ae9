import { copy, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { ItemWay } from '../../../core/tables/rows';
import { readList, tables } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { showPicture } from '../../../ui/cells/refill';
import { getwayItem } from './getwayItem';

declare module '../../../core/panels' {
  interface Panels {
    getWayLayer: getWayLayer;
  }
}

/** Tells how many fragments of a monster the player has, and leads to where there are more. */
export class getWayLayer extends LayerCommon {
  header!: Sprite;
  boxBounder!: Sprite;
  /** Frames by rarity. */
  monsterBoxUI: string[] = [];
  nameLabel!: Label;
  bar!: ProgressBar;
  barSp!: Sprite;
  barLabel!: Label;
  /** While fragments are missing, and when there are enough. */
  barFrames: string[] = [];
  /** What the rows are copies of, and what holds them. */
  prefabItem!: Node;
  content!: Node;

  initData(monsterId: number, count: number, needed: number): void {
    const row = tables.MonsterData[monsterId];
    this.boxBounder.image = this.monsterBoxUI[row?.pro ?? 0] ?? '';
    showPicture(this.header, row && `head/monster_head${row.boneid}`);
    this.nameLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.bar.progress = count / needed;
    this.barSp.image = this.barFrames[Number(count >= needed)] ?? '';
    this.barLabel.text = `${count}/${needed}`;
    this.initGoTOItems(monsterId);
  }

  private initGoTOItems(monsterId: number): void {
    this.content.destroyChildren();
    for (const { getway } of readList<ItemWay>(tables.PropsItemsData[800000 + monsterId]?.way)) {
      const row = copy(this.prefabItem);
      row.active = true;
      this.content.add(row);
      row.need(getwayItem).initData(getway);
    }
  }
}
