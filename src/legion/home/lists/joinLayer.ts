import type { Node, ScrollView } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { BoxRow } from '../../../ui/lists/BoxRow';
import { LongList } from '../../../ui/lists/LongList';

/** A list of the legion's home, one entry in each row. Most are popups; one that is not overrides `onLoad`. */
export class joinLayer<Entry> extends LayerCommon {
  // See `ListSettings`.
  spawnCount = 8;
  spacing = 10;
  bufferZone = 400;
  scrollView!: ScrollView;
  /** What the rows are copies of: a node outside of the list, with a `BoxRow`. */
  petTableViewCell!: Node;

  /** The entries shown. */
  currentArray: readonly Entry[] = [];
  private list: LongList | null = null;

  /** Shows a list as `getAllList` orders it, from its start unless it is to stay where it is. */
  setAllMonster(list: readonly Entry[], staysInPlace = false): void {
    const isFirst = this.list === null;
    this.list ??= new LongList(this, this.petTableViewCell, (row, index) => {
      row.need<BoxRow<Entry>>(BoxRow).updataItem(index, this.currentArray[index]!);
    });
    this.currentArray = this.getAllList(list);
    this.list.show(this.currentArray.length);
    if (!isFirst && !staysInPlace) this.list.scrollToStart(1);
  }

  /** Filters and sorts what is to be shown. */
  protected getAllList(list: readonly Entry[]): readonly Entry[] {
    return list;
  }
}
