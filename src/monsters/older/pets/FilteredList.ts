import { Clips, type Label, type Node, type TextKey, Toggle } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { phrase } from '../../../texts/phrases';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { selectTypeBox } from '../../../ui/lists/selectTypeBox';

/** What a list can be narrowed down by, such as its stars. One without filters shows everything. */
export interface Kind<Entry> {
  caption: TextKey;
  filters: readonly Filter<Entry>[];
}

export interface Filter<Entry> {
  caption: TextKey;
  fits(entry: Entry): boolean;
}

const ALL = 0;

/** Where the list stands in its card, and how high it is: alone, and below a bar of filters. */
const ALONE = { y: -30, height: 390 };
const BELOW_FILTERS = { y: -50, height: 350 };

/** A list beside a drop-down menu with the kinds of filters, and a bar with the filters of the current kind. */
export abstract class FilteredList<Entry> extends ListLayer<Entry> {
  /** The bar: a group of toggles for each kind. */
  allKind!: Node;
  /** Names the current kind. */
  classificationLabel!: Label;
  countLabel!: Label;
  selectTypeBox!: selectTypeBox;

  protected abstract readonly kinds: readonly Kind<Entry>[];
  /** Everything that the list can show, in its order. */
  protected abstract readonly all: readonly Entry[];
  protected kind = 0;
  private filter = ALL;

  /** What stands beside the list: how many entries it shows. */
  protected abstract tellCount(count: number): string;

  // It is a part of a screen, not a popup.
  override onLoad(): void {
    this.selectTypeBox.set_label(this.kinds.map(({ caption }) => phrase(caption)));
    this.selectTypeBox.set_click_func(this.kinds.map((_, kind) => () => this.chooseKind(kind)));
  }

  /** Shows the list anew, from its start or where it is. */
  fenzhuangHS(keep = false): void {
    AudioMng.running.playButton();
    this.hidden_selectTypeBox();
    this.refresh(keep);
  }

  /** Takes the filter away. */
  goBackAllButtonWay(): void {
    this.filter = ALL;
    const all = this.allKind.children[this.kind]?.children[ALL];
    if (all) all.need(Toggle).on = true;
  }

  chooseFilter(_toggle: Toggle, filter: string): void {
    this.filter = Number(filter);
    this.fenzhuangHS();
  }

  // The menu of kinds

  all_type_button(): void {
    AudioMng.running.playButton();
    const { node } = this.selectTypeBox;
    if (node.active) {
      this.hidden_selectTypeBox();
      return;
    }
    node.active = true;
    node.need(Clips).play(FOLD, { speed: -1 });
  }

  async hidden_selectTypeBox(): Promise<void> {
    const { node } = this.selectTypeBox;
    if (!node.active) return;
    await node.need(Clips).play(FOLD);
    node.active = false;
  }

  protected refresh(keep = false): void {
    this.currentArray = this.select(this.filtered);
    this.initList();
    if (!keep) this.rows.scrollToStart(0.1);
    this.countLabel.text = this.tellCount(this.currentArray.length);
  }

  /** What is shown of those that pass the filter. */
  protected select(entries: readonly Entry[]): readonly Entry[] {
    return entries;
  }

  private get filtered(): readonly Entry[] {
    const filter = this.kinds[this.kind]?.filters[this.filter - 1];
    return filter ? this.all.filter((entry) => filter.fits(entry)) : this.all;
  }

  private chooseKind(kind: number): void {
    if (kind === this.kind) {
      AudioMng.running.playButton();
      this.hidden_selectTypeBox();
      return;
    }
    this.kind = kind;
    this.goBackAllButtonWay();
    const { caption, filters } = this.kinds[kind]!;
    this.classificationLabel.text = phrase(caption);
    this.allKind.active = filters.length > 0;
    for (const [index, group] of this.allKind.children.entries()) group.active = index === kind;
    this.placeList(filters.length > 0 ? BELOW_FILTERS : ALONE);
    this.fenzhuangHS();
  }

  private placeList({ y, height }: typeof ALONE): void {
    const { node, content } = this.scrollView;
    node.y = y;
    node.height = height;
    // What shows of the content.
    content!.parent!.height = height;
    this.scrollView.scrollToTop();
  }
}

const FOLD = 'selectTypeBoxUpAnimation';
