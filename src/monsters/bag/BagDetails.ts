import { Component, type Label, type Node, type Prefab } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { showItem } from '../../ui/cells/show-item';
import { isOffering } from '../totems/strengthening';
import { type BagEntry, isTotem } from './records';
import { TotemCmpItemForBag } from './TotemCmpItemForBag';

/** Tells about the thing in the bag that the player looks at. */
export class BagDetails extends Component {
  prefabItem!: Prefab;
  /** Holds its cell. */
  curNode!: Node;
  itemName!: Label;
  /** The parts for goods and for totems, with their descriptions. */
  nodeList: Node[] = [];
  desLabel!: Label;
  desLabel2!: Label;
  /** For the last one. */
  useButton!: Node;
  /** For one of several, or for some of them. */
  mutiuserButtons!: Node;
  /** Holds the lines about a totem's attributes. */
  totemCmpList!: Node;

  initCurItem(entry: BagEntry | undefined): void {
    this.node.active = entry !== undefined;
    if (!entry) return;
    showItem(this.curNode, this.prefabItem, entry, true);
    const row = tables.PropsItemsData[entry.Id];
    this.itemName.text = CommonData.set_lg_func(row?.NameId ?? 0);
    const description = CommonData.set_lg_func(row?.DesId ?? 0);
    const [goods, totem] = this.nodeList;
    goods!.active = !isTotem(entry);
    totem!.active = isTotem(entry);
    if (isTotem(entry)) {
      const attributes = isOffering(entry) ? [] : entry.Item_FU;
      this.desLabel2.text = isOffering(entry) ? description : '';
      for (const [index, line] of this.totemCmpList.children.entries()) {
        line.need(TotemCmpItemForBag).initData(attributes[index]);
      }
    } else {
      this.desLabel.text = description;
      this.useButton.active = Boolean(row?.iscanuse) && entry.Count <= 1;
      this.mutiuserButtons.active = Boolean(row?.iscanuse) && entry.Count > 1;
    }
  }
}
