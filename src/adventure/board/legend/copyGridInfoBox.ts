/*
 * Shows the legend as a popup that goes one page on with each tap and destroys itself after the
 * last. `open` starts the count and hands out a promise, which the tap past the last page settles.
 * The entries of a page are made when it is shown: the name of each place leads to its tile in
 * `legend`, and the tile's picture id leads to its texts in `GridInfoData`.
 */
import { Component, copy, Label, type Node, type Prefab } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { TileRow } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { copygridItem } from '../view/copygridItem';

/**
 * Merges this panel into the shared `Panels` type under its own name; nothing of it is left at run
 * time.
 */
declare module '../../../core/panels' {
  interface Panels {
    copyGridInfoBox: copyGridInfoBox;
  }
}

/**
 * The two fields that the copied tile needs, so that the legend can do without rows of a real
 * board.
 */
type Tile = Pick<TileRow, 'picid' | 'type'>;

/** The tiles by the names of their places on the pages. */
export const legend: Record<string, Tile & { speaksForItself?: true }> = {
  101: { picid: 108, type: 8, speaksForItself: true },
  102: { picid: 109, type: 9, speaksForItself: true },
  103: { picid: 110, type: 10, speaksForItself: true },
  201: { picid: 204, type: 13 },
  202: { picid: 206, type: 13 },
  203: { picid: 205, type: 13 },
  204: { picid: 114, type: 14 },
  205: { picid: 115, type: 15 },
  206: { picid: 207, type: 13 },
  301: { picid: 201, type: 1 },
  302: { picid: 202, type: 1 },
  303: { picid: 102, type: 2 },
  304: { picid: 203, type: 1 },
  305: { picid: 105, type: 5 },
  306: { picid: 104, type: 4 },
  307: { picid: 101, type: 1 },
  401: { picid: 106, type: 17 },
  402: { picid: 116, type: 16 },
  403: { picid: 111, type: 11 },
};

/** Explains the tiles of the adventure board, page by page. */
export class copyGridInfoBox extends Component {
  pageNumLabel!: Label;
  /** What the entries are copies of: "gridItem" holds the tile, beside "nameLabel" and "desLabel". */
  gridInfoItem!: Node;
  copyGridItem!: Prefab;
  pageNodeList: Node[] = [];

  /** From 1 on. */
  private page = 0;
  /**
   * Does nothing until `open` puts the resolver of its promise here.
   */
  private end: () => void = () => {};

  /** Settles when the player has seen the last page. */
  open(): Promise<void> {
    this.node.active = true;
    this.page = 0;
    // Takes the same way as a tap, which brings the count from 0 to 1.
    this.onClickToNextPage();
    return new Promise((end) => {
      this.end = end;
    });
  }

  onClickToNextPage(): void {
    this.page += 1;
    // With four pages, the taps lead to 2, 3 and 4; the next one makes it 5, which closes the box.
    if (this.page <= this.pageNodeList.length) {
      this.openSinglePage(this.page);
      return;
    }
    this.node.destroy();
    this.end();
  }

  private openSinglePage(number: number): void {
    for (const [index, page] of this.pageNodeList.entries()) page.active = index === number - 1;
    for (const place of this.pageNodeList[number - 1]!.children) {
      // A place that has its entry already is left alone, so showing a page again adds no second
      // copy.
      if (place.children.length === 0) this.explain(place);
    }
    this.pageNumLabel.text = `（${number}/${this.pageNodeList.length}）`;
  }

  private explain(place: Node): void {
    const tile = legend[place.name];
    if (!tile) return;
    const entry = copy(this.gridInfoItem);
    // The entry that is copied is laid out inactive, so the copy has to be switched on.
    entry.active = true;
    place.add(entry);
    const picture = this.copyGridItem.create();
    picture.need(copygridItem).setData(tile);
    entry.at('gridItem').add(picture);
    // On a board it would come out of the fog.
    picture.active = true;
    const kind = tables.GridInfoData[tile.picid];
    // 0 stands for no description. That is how 101 to 103 get a name only, and a kind without a
    // row ends up the same way.
    const about = tile.speaksForItself ? 0 : kind?.DesId;
    entry.at('nameLabel', Label).text = kind ? CommonData.set_lg_func(kind.NameId) : '';
    entry.at('desLabel', Label).text = about ? CommonData.set_lg_func(about) : '';
    // With no description below it, the name moves from y 30 to the middle of the entry.
    if (!about) entry.at('nameLabel').y = 0;
  }
}
