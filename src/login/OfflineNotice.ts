import { copy, type Node, type RichText } from '#engine';
import type { Notice } from '../core/records';
import { LayerCommon } from '../ui/boxes/LayerCommon';
import { OfflineNoticeItem } from './OfflineNoticeItem';

/** The notice board: the titles of all notices, and the text of one of them. */
export class OfflineNotice extends LayerCommon {
  content!: RichText;
  /** What the titles are copied from. */
  itemNode!: Node;
  titleContent!: Node;

  private _datalist: Notice[] = [];
  private titleList: OfflineNoticeItem[] = [];
  private _index = -1;

  initData(list: Notice[]): void {
    this._datalist = list;
    if (list.length === 0) return;
    this.titleList = list.map(({ Title }, index) => this.addTitle(Title, index));
    this.setSelect(0);
    this.node.active = true;
  }

  private addTitle(title: string, index: number): OfflineNoticeItem {
    const node = copy(this.itemNode);
    node.active = true;
    node.y = 0;
    const item = node.need(OfflineNoticeItem);
    item.setData(title, index);
    item.setCalback((tapped) => this.onClick(tapped));
    this.titleContent.add(node);
    return item;
  }

  setSelect(index: number): void {
    if (index === this._index) return;
    this._index = index;
    for (const [at, item] of this.titleList.entries()) item.setSelect(at === index);
    this.content.text = this._datalist[index]?.Content ?? '';
  }

  onClick(index: number): void {
    this.setSelect(index);
  }

  onClickClose(): void {
    this.node.active = false;
  }
}
