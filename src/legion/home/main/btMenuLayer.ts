import { copy, type Node } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { btLabelItem } from './btLabelItem';

interface MenuEntry {
  Name: string;
}

/** A menu with one entry below the other. */
export class btMenuLayer<Entry extends MenuEntry> extends LayerCommon {
  itemList!: Node;
  /** What an entry, and the line between two of them, are copies of. */
  prefabItem1!: Node;
  prefabItem2!: Node;

  initData(entries: readonly Entry[], owner: { onClickMenuItem(entry: Entry): void }): void {
    this.itemList.destroyChildren();
    for (const [index, entry] of entries.entries()) {
      if (index > 0) this.add(this.prefabItem2);
      this.add(this.prefabItem1)
        .need(btLabelItem)
        .initData(entry.Name, () => owner.onClickMenuItem(entry));
    }
  }

  private add(template: Node): Node {
    const node = copy(template);
    node.active = true;
    this.itemList.add(node);
    return node;
  }
}
