import type { Node } from '#engine';
import type { FlowerLogEntry } from '../../../core/records';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { friendRecordItem } from './friendRecordItem';

/** Who has given the player flowers. */
export class friendFlowerList extends LayerCommon {
  scrollView!: infScrollView<FlowerLogEntry>;
  /** Says that nobody has. */
  nothing!: Node;

  override onLoad(): void {
    super.onLoad();
    this.scrollView.setItemUpdateFunc((row, _index, entry) => row.need(friendRecordItem).initData(entry));
  }

  initData(entries: readonly FlowerLogEntry[]): void {
    this.node.active = true;
    this.nothing.active = entries.length === 0;
    this.scrollView.initItems(entries);
  }
}
