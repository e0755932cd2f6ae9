import {
  type Button,
  Component,
  clock,
  type EditBox,
  type Node,
  type Prefab,
  platform,
  type ScrollView,
  scenes,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { CharUtility, History, MESSAGES_KEPT, type PublicHistory, type StoredMessage } from './CharUtility';
import { CHANNELS, getCharType, say } from './chat-server';
import { shorten } from './message-length';
import { NewCharItem } from './NewCharItem';
import { restButton } from './rest-button';

/** So long a message is on its way before the player hears of it. */
const SECONDS_TO_WORRY = 5;

const ON_ITS_WAY = [
  '网络不畅，消息稍后送达',
  '網路不暢，訊息稍後送達',
  'Poor connection. Your message will arrive later',
] as const;

/** The messages of one room or of one private talk, and the line to write in. */
export class charScrollLayer extends Component {
  scrollView!: ScrollView;
  charItem!: Prefab;
  /** Holds the line to write in. */
  liaotian!: Node;
  edit!: EditBox;
  btn!: Button;
  /** Shows while nothing was said where the player could. */
  nothing!: Node;

  private selectTag: number = History.system;
  /** Whom a private talk is with. */
  private _toUserId = 0;
  private height = 0;

  /** Shows a public room. */
  update_content(tab: PublicHistory): void {
    this.liaotian.active = tab !== History.system;
    const messages = CharUtility.getCharData(tab, CommonData._UserId ?? 0);
    this.show(
      tab,
      0,
      messages.sort((one, other) => one.Time - other.Time),
    );
  }

  update_siliao_content(messages: readonly StoredMessage[], partner: number): void {
    this.show(History.private, partner, messages);
  }

  private show(tab: number, partner: number, messages: readonly StoredMessage[]): void {
    this.selectTag = tab;
    this._toUserId = partner;
    this.content.destroyChildren();
    for (const message of messages) this.addOneMsg(message);
  }

  /** Adds a message, if it belongs here. */
  addOneMsg(message: StoredMessage): void {
    if (getCharType(message) !== this.selectTag) return;
    const row = this.charItem.create();
    this.content.add(row);
    row.need(NewCharItem).initData(message);
    if (this.content.children.length > MESSAGES_KEPT) this.content.children[0]!.destroy();
  }

  /** Follows the talk. */
  override update(): void {
    const { height, children } = this.content;
    this.nothing.active = this.selectTag !== History.system && children.length === 0;
    if (height === this.height) return;
    this.height = height;
    this.scrollView.scrollToBottom(0.1);
  }

  private get content(): Node {
    return this.scrollView.content!;
  }

  // Writing

  changedText(): void {
    const text = shorten(this.edit.text);
    if (text !== this.edit.text) this.edit.text = text;
  }

  /** The return key sends as the button does, which may still take its rest. */
  onEnter(): void {
    if (this.btn.interactable) this.onClickSend();
    // At a computer the player writes on, and a frame later his next letter could be lost. On phones the keyboard would
    // stay in front of the talk.
    if (!platform.shell && !platform.phoneBrowser) queueMicrotask(() => this.edit.edit());
  }

  onClickSend(): void {
    const { text } = this.edit;
    if (text === '') toast(this, phrase('ChatRoom.ts6'));
    else if (this.selectTag === History.system) {
      toast(this, phrase(['无此权限', '無此權限', 'You cannot write here']));
    } else {
      this.edit.text = '';
      restButton(this.btn, this.deliver(text));
    }
  }

  /** What has not got through returns to its place, unless the player has turned to somebody else. */
  private async deliver(text: string): Promise<void> {
    const { selectTag, _toUserId } = this;
    const sayLater = clock.after(SECONDS_TO_WORRY, () => toast(scenes.running, phrase(ON_ITS_WAY)));
    const problem = await say(CHANNELS[selectTag]!, text, _toUserId || undefined);
    sayLater();
    if (problem === '') return;
    toast(scenes.running, problem);
    const isSameTalk = this.running && selectTag === this.selectTag && _toUserId === this._toUserId;
    if (isSameTalk && this.edit.text === '') this.edit.text = text;
  }
}
