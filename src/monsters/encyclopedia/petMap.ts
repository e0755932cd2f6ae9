/*
 * Runs the encyclopedia: it switches between the list of monsters and that of totem sets, and
 * opens a preview or the details of a set on a tap. `initData` receives the collection and opens a
 * tab; from there `onClickType` fills the list, with rows that the title component filters or with
 * the sets of the chosen quality. The filters report back through callbacks set in `onLoad`, so
 * the panel has to be loaded before it is filled.
 */
import { type Node, type Prefab, Toggle } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { readMonsterItem } from '../../core/tables/ids';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { infScrollView } from '../../ui/lists/infScrollView';
import type { leftRect } from '../../ui/lists/leftRect';
import { headBarTemplate1 } from '../../ui/UIControls/headBarTemplate1';
import { MOST_STARS } from '../stars/star-energy';
import { mapTotemTableViewCell } from './mapTotemTableViewCell';
import type { Collection, MonsterCard, monsterMapTitleNode } from './monsterMapTitleNode';
import { petMonsterTableViewCell } from './petMonsterTableViewCell';
import { setsOf, type TotemSetGroup } from './totem-sets';

declare module '../../core/panels' {
  interface Panels {
    petMap: petMap;
  }
}

/**
 * Numbers of the tabs, as `leftRect` reports them and as places in its `btnList`.
 */
const [MONSTERS, TOTEMS] = [0, 1];

/** What `_pokedType` is when the player has asked for the book of totems. */
const TOTEM_BOOK = 2;

/** The encyclopedia: all monsters, and all sets of totems. */
export class petMap extends LayerCommon {
  /** Holds the currency bar: one of its own, since the one of the scene leads back from there. */
  loadNodeB!: Node;
  headBar!: Prefab;
  leftRect!: leftRect;
  sv!: infScrollView<MonsterCard[]>;
  sv_2!: infScrollView<TotemSetGroup[]>;
  /** Holds the toggles for the qualities of totems. */
  qualities!: Node;
  monsterMapTitle!: monsterMapTitleNode;

  /**
   * Kept so that a return to the monsters can build their rows without asking the server again.
   */
  private collection: Collection = [];
  private tab = MONSTERS;
  private quality = 0;

  override onLoad(): void {
    super.onLoad();
    // `showHeadBar` relies on this bar being the first child of `loadNodeB`.
    this.loadNodeB.add(this.headBar.create());
    this.leftRect.initPetMap();
    this.leftRect.setCallBack((tab) => this.onClickType(tab));
    this.monsterMapTitle.set_ClickToggle_func((rows) => this.upDataMonsterMapLayer(rows));
    this.sv.setItemUpdateFunc((node, index, row) => {
      const cell = node.need(petMonsterTableViewCell);
      cell.set_func((card) => this.preview(card));
      cell.updataItem(index, row);
    });
    this.sv_2.setItemUpdateFunc((node, index, row) => {
      const cell = node.need(mapTotemTableViewCell);
      cell.set_func((group) => KovData.panelLoadFunc(this, 'prefabs/totemInfoMap', null, group));
      cell.updataItem(index, row);
    });
  }

  initData(collection: Collection): void {
    // Comes first, since the first activation loads the panel and with it the bar that
    // `showHeadBar` needs.
    this.node.active = true;
    this.collection = collection;
    this.showHeadBar();
    const isTotemBook = KovData._pokedType === TOTEM_BOOK;
    // The wish for a book counts for one opening only; left in place, it would lead every later
    // opening to the totems.
    KovData._pokedType = undefined;
    // Clicks the button instead of calling `onClickType`, which it reaches through the callback,
    // so that the column of tabs follows too.
    if (isTotemBook) this.leftRect.btnList[TOTEMS]?.onClick();
    else this.onClickType(this.tab);
  }

  onClickType(tab: number): void {
    const areMonsters = tab === MONSTERS;
    this.tab = tab;
    this.sv.node.active = areMonsters;
    this.monsterMapTitle.node.active = areMonsters;
    this.sv_2.node.active = !areMonsters;
    this.qualities.active = !areMonsters;
    // `getData` also brings the share of the collection up to date, not just the rows.
    if (areMonsters) this.upDataMonsterMapLayer(this.monsterMapTitle.getData(this.collection));
    else this.sv_2.initItems(setsOf(this.quality));
  }

  onClicktoggle(_toggle: Toggle, quality: string): void {
    this.quality = Number(quality);
    this.sv_2.initItems(setsOf(this.quality));
    this.sv_2.scrollView.scrollToTop(0.5);
  }

  upDataMonsterMapLayer(rows: MonsterCard[][]): void {
    this.sv.initItems(rows);
  }

  /**
   * Puts the tab and the quality back for the next opening. The kind and heights of the monsters
   * are left alone and so outlast the closing.
   */
  onClickBack(): void {
    this.leftRect.btnList[MONSTERS]?.onClick();
    this.qualities.children[0]!.need(Toggle).on = true;
    this.quality = 0;
    this.node.active = false;
  }

  /**
   * `card` is the number of an item, such as 7610009, from which the monster's own number, 10009,
   * is read. A monster that was never collected has a `Count` of 0.
   */
  private preview(card: number): void {
    const id = readMonsterItem(card).MonsterId;
    const { Count } = this.monsterMapTitle.getHaveMonster(id);
    KovData.panelLoadFunc(
      this,
      'prefabs/newPreviewLayer',
      'setData',
      id,
      -1,
      -1,
      this.node,
      MOST_STARS,
      Count,
    );
  }

  /**
   * Runs at each opening, so the bar starts from the player's present data.
   */
  private showHeadBar(): void {
    const bar = this.loadNodeB.children[0]!.need(headBarTemplate1);
    bar.initData(CommonData.getPlayerInfo() ?? undefined);
    bar._setClickFunc(() => this.onClickBack());
  }
}
