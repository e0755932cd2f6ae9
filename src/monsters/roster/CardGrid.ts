import { Component, type Label, type Node, type ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import { type MonsterRow, Role } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import type { CardRecord } from '../../ui/cells/mCardItem';
import { ItemRow } from '../../ui/lists/ItemRow';
import { LongList } from '../../ui/lists/LongList';
import type { leftRect } from '../../ui/lists/leftRect';

/** What the tabs show, in their order. */
const KINDS: readonly ((row: MonsterRow) => boolean)[] = [
  () => true,
  ({ fattack }) => fattack > 0,
  ({ fattack, mattack }) => fattack <= 0 && mattack > 0,
  ({ pos }) => pos === Role.defence,
  ({ pos }) => pos === Role.attack,
  ({ pos }) => pos === Role.support,
];

/** Cards of any number, five in a row, with tabs for the kinds of monsters. */
export abstract class CardGrid<Entry extends CardRecord> extends Component {
  // See `ListSettings`.
  spawnCount = 6;
  spacing = 5;
  bufferZone = 400;
  margins: readonly [before: number, after: number] = [0, 0];
  scrollView!: ScrollView;
  /** What the rows are copies of. */
  petTableViewCell!: Node;
  leftRect!: leftRect;
  countLabel!: Label;
  /** Says that the list is empty. */
  nothing!: Node;
  /** Has a red dot, "sprite", while fragments can become a monster. */
  cellBtn!: Node;

  protected all: readonly Entry[] = [];
  /** The tab that is open. */
  protected kind = 0;
  private shown: readonly Entry[] = [];
  private list: LongList | null = null;

  /** Sorts the cards. */
  protected abstract allArrayDownPaiXuWay(one: Entry, other: Entry): number;
  /** The cards to show, of those that belong to the open tab. */
  protected abstract getArrayByTypeAndCellType(ofKind: readonly Entry[]): readonly Entry[];

  override onLoad(): void {
    this.leftRect.setCallBack((tab) => this.onClickType(tab));
  }

  onClickType(tab: number): void {
    this.kind = tab;
    this.resetAllData();
  }

  /** Shows the cards anew, of a new list if there is one. */
  resetAllData(list?: readonly Entry[]): void {
    if (list) this.createAllList(list);
    const ofKind = this.getArrayByTypeAndCellType(this.listOf(this.kind));
    this.reloadData([...ofKind].sort((one, other) => this.allArrayDownPaiXuWay(one, other)));
  }

  onScrollToTop(): void {
    this.rows.scrollToStart(0.5);
  }

  show_HongDian(on: boolean): void {
    this.cellBtn.at('sprite').active = on;
  }

  protected createAllList(list: readonly Entry[]): void {
    this.all = list;
  }

  protected listOf(tab: number): Entry[] {
    return this.all.filter(({ MonsterId }) => {
      const row = tables.MonsterData[MonsterId];
      return row ? KINDS[tab]?.(row) : tab === 0;
    });
  }

  private reloadData(list: readonly Entry[]): void {
    this.shown = list;
    const { itemCount } = this.petTableViewCell.need<ItemRow<Entry>>(ItemRow);
    this.rows.show(Math.ceil(list.length / itemCount));
    this.rows.scrollToStart(1);
    this.nothing.active = list.length === 0;
    this.countLabel.text = `${list.length}/${CommonData.getMaxMonsterNum()}`;
  }

  private get rows(): LongList {
    this.list ??= new LongList(this, this.petTableViewCell, (row, index) => {
      row.need<ItemRow<Entry>>(ItemRow).updateItem(index, this.shown);
    });
    return this.list;
  }
}
