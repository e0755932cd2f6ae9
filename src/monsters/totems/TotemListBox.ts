/*
 * Keeps a sorted and filtered list of the totems that no monster wears, and shows it in rows of
 * cells. A subclass sets `allList` and calls `applyChange`, which makes `curList` anew and redraws
 * the list, the quality menu and the arrow. Changes of quality or order take the same way. What
 * comes first, which cells look chosen and what a tap does is left to the subclass.
 */
import { animate, copy, type Node, stopMotions, to } from '#engine';
import type { TotemRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { inRows } from '../../ui/lists/in-rows';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { SpringBox } from '../SpringBox';
import { qualityOf } from './strengthening';
import { totemLevelUpAttrItem } from './totemLevelUpAttrItem';
import { totemLevelUpItem } from './totemLevelUpItem';
import type { totemLevelUpSxRect } from './totemLevelUpSxRect';

/**
 * Must match the number of cells in the row template, since `fillRow` gives each cell the totem at
 * its own index.
 */
const CELLS = 4;

/** The base of the popups that list totems, four in a row, and tell about one of them. */
export abstract class TotemListBox extends SpringBox {
  itemSv!: infScrollView<readonly TotemRecord[]>;
  totemLevelUpSxRect!: totemLevelUpSxRect;
  /** Points up while the lowest level stands first. */
  levelSortArrow!: Node;
  /** Holds a line for each attribute, copies of `attrItem`. */
  attrContent!: Node;
  attrItem!: Node;

  /** What the list is made from, and what it shows. */
  allList: readonly TotemRecord[] = [];
  protected curList: readonly TotemRecord[] = [];
  protected _levelUp = true;
  /** 0 shows all. */
  private _quality = 0;

  protected abstract compare(one: TotemRecord, other: TotemRecord): number;
  protected abstract isChosen(totem: TotemRecord): boolean;
  protected abstract onClickItem(cell: totemLevelUpItem): void;

  override onLoad(): void {
    super.onLoad();
    this.itemSv.setItemUpdateFunc((row, _index, totems) => this.fillRow(row, totems));
    this.totemLevelUpSxRect.onSelFunc = (quality) => this.onSxSel(quality);
  }

  onSxSel(quality: number): void {
    this._quality = quality;
    this.applyChange();
  }

  onClickLevelSort(): void {
    this._levelUp = !this._levelUp;
    this.applyChange();
  }

  /** Brings all that is shown up to date. */
  protected applyChange(): void {
    this.curList = this.getCurList();
    // Nine totems make rows of 4, 4 and 1.
    this.itemSv.initItems(inRows(this.curList, CELLS));
    this.totemLevelUpSxRect.show(this._quality);
    // A turn still under way is stopped first, so that two quick taps do not leave two motions
    // pulling at the arrow.
    stopMotions(this.levelSortArrow);
    animate(this.levelSortArrow, to(0.1, { angle: this._levelUp ? 0 : -180 }));
  }

  protected byLevel(one: TotemRecord, other: TotemRecord): number {
    // Levels 3 and 5 give -2, so 3 stands first; with the order turned round they give 2, and 5
    // does.
    return (one.Level - other.Level) * (this._levelUp ? 1 : -1);
  }

  protected showAttributes<Entry>(
    entries: readonly Entry[],
    fill: (line: totemLevelUpAttrItem, entry: Entry) => void,
  ): void {
    // Lines are added but not removed. After five entries, three more leave the last two lines
    // hidden for later use.
    while (this.attrContent.children.length < entries.length) this.attrContent.add(copy(this.attrItem));
    for (const [index, node] of this.attrContent.children.entries()) {
      const entry = entries[index];
      node.active = entry !== undefined;
      if (entry !== undefined) fill(node.need(totemLevelUpAttrItem), entry);
    }
  }

  private getCurList(): readonly TotemRecord[] {
    // `filter` makes a new array, so the sort does not disturb `allList`.
    return this.allList
      .filter((totem) => {
        // Totems without a row in `TotemData` are dropped along with those that are worn.
        const isFree = totem.MonsterId === 0 && Boolean(tables.TotemData[totem.TotemId]);
        return isFree && (this._quality === 0 || qualityOf(totem) === this._quality);
      })
      .sort((one, other) => this.compare(one, other));
  }

  private fillRow(row: Node, totems: readonly TotemRecord[]): void {
    // Goes through the cells, not the totems, so that the unused cells of a short last row are
    // hidden.
    for (const [place, node] of row.children.entries()) {
      const cell = node.need(totemLevelUpItem);
      const totem = totems[place];
      node.active = totem !== undefined;
      cell.onClickFunc = () => this.onClickItem(cell);
      if (totem) cell.initData(totem, this.isChosen(totem));
    }
  }
}
