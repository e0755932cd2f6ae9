import { bringNews, Component, type Label, type Node, type TextKey } from '#engine';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { LegionMsgItem } from './LegionMsgItem';
import type { LegionMsgLayer } from './LegionMsgLayer';
import type { Message } from './records';
import { hasGift, type MessageList } from './tabs';

export const READ_ALL: TextKey = ['一键已读', '一鍵已讀', 'Read all'];
const TAKE_ALL: TextKey = ['一键领取', '一鍵領取', 'Take all'];

/** The messages of a tab, one of them open, and the buttons below them. */
export class LegionMsgLeftLayer extends Component {
  scrollView!: infScrollView<Message>;
  layer!: LegionMsgLayer;
  /** The buttons, and those that show while the player chooses what to delete. */
  buttonLayer!: Node;
  buttonLayer2!: Node;
  /** On the button that reads all messages, and takes what they bring. */
  readAllText!: Label;

  isChoosing = false;

  private list: MessageList | null = null;
  /** The place of the one that is open. */
  private open = 0;
  private readonly chosen = new Set<number>();

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, index) => {
      const item = row.need(LegionMsgItem);
      item.list = this;
      if (this.list) item.initData(this.list, index);
    });
  }

  /** The next list opens its first message. */
  startAfresh(): void {
    this.list = null;
  }

  /** Where nothing has come or gone, the open message and the list stay where they are. */
  initData(list: MessageList): void {
    const isSameTab = this.list?.tab === list.tab;
    const isSame = isSameTab && this.list?.items.length === list.items.length;
    this.list = list;
    this.readAllText.textKey = 'dots' in list && list.items.some(hasGift) ? TAKE_ALL : READ_ALL;
    if (!isSameTab) this.setChoosing(false);
    if (!isSame) {
      this.open = 0;
      this.scrollView.scrollView.scrollTo({ x: 0, y: 0 });
    }
    this.showOpen();
  }

  isOpen(message: Message): boolean {
    return this.list?.items[this.open] === message;
  }

  onSelectCellItem(message: Message): void {
    const place = this.messages.indexOf(message);
    if (place < 0 || place === this.open) return;
    this.open = place;
    this.showOpen();
  }

  private showOpen(): void {
    if (this.list) this.layer.right.initData(this.list, this.open);
    this.refill();
  }

  refill(): void {
    this.scrollView.reload_data(this.messages);
  }

  private get messages(): readonly Message[] {
    return this.list?.items ?? [];
  }

  // Deleting

  isChosen({ Id }: Message): boolean {
    return this.chosen.has(Id);
  }

  choose({ Id }: Message, isChosen: boolean): void {
    if (isChosen) this.chosen.add(Id);
    else this.chosen.delete(Id);
  }

  onClickDeldte(): void {
    this.setChoosing(true);
  }

  onClickBackSelect(): void {
    this.setChoosing(false);
  }

  setChoosing(isChoosing: boolean): void {
    // Other buttons come under the player's finger.
    if (isChoosing !== this.isChoosing) bringNews(this.node);
    this.isChoosing = isChoosing;
    this.chosen.clear();
    this.buttonLayer.active = !isChoosing;
    this.buttonLayer2.active = isChoosing;
    this.refill();
  }

  onAllSelectBackTrue(): void {
    for (const { Id } of this.messages) this.chosen.add(Id);
    this.refill();
  }

  onDeleteMsg(): void {
    const ids = this.messages.map(({ Id }) => Id).filter((id) => this.chosen.has(id));
    this.layer.delete(ids);
  }

  onClickYjYDMsg(): void {
    this.layer.readAll();
  }
}
