import { Component, type Node, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { Scut2 } from '../../core/net/Scut2';
import type { ChatContact, ChatMessage } from '../../core/records';
import { HuaweiSDK } from '../../core/SDKs/HuaweiSDK';
import { chatLine } from '../../ui/lists/ChatInfoItem';
import { History, MESSAGES_KEPT, type StoredMessage } from './CharUtility';
import { askForNews, Channel, getCharType } from './chat-server';
import { msgLayer } from './msgLayer';
import { newCharLayer } from './newCharLayer';
import { newPrivateChat } from './newPrivateChat';

const SECONDS_TO_NEWS = 5;

/** Where the marquee comes in, and where its end leaves, measured from the middle. */
const MARQUEE_START = 200;
const MARQUEE_END = -195;

/**
 * The chat of a screen. It asks the chat server for news as long as the screen is there, and hands them to the views
 * that the screen has. System messages run along a marquee.
 */
export class MiddleChatInfo extends Component {
  /** The marquee and its ground. */
  bg: Node | null = null;
  richText: RichText | null = null;
  /** Units a second. */
  speed = 100;
  /** The window with the public rooms. */
  chatRoomNode: Node | null = null;
  privateCharNode: Node | null = null;
  /** The line that shows what was said last. */
  minCharLayer: Node | null = null;

  protected readonly channel: number = Channel.newsOfMenu;
  private _maxSysChatId = 0;
  private _massages: ChatMessage[] | null = null;
  protected _index = 0;

  override onLoad(): void {
    Scut.events.add(2243, ({ OrderId }) => HuaweiSDK.delPayListItem(OrderId));
    this.every(SECONDS_TO_NEWS, this.Loginfunction);
    this.Loginfunction();
  }

  /** Asks for news, after a login where it takes one. What got no answer yet is asked again instead. */
  Loginfunction(): void {
    this.checkOrders();
    const line = Scut2.Instance();
    if (line.isWaiting) line.reSend();
    else if (Scut2._isLogin) askForNews(this.channel);
    else this.logIn();
  }

  private logIn(): void {
    const { _ServerId: ServerId, _UserId: UserId } = CommonData;
    Scut2.send({ ActionId: 1004, ServerId, UserId }, ({ UserId, SessionId }) => {
      Scut2.Params.bind(UserId, SessionId);
      Scut2._isLogin = true;
      if (this.exists) this.Loginfunction();
    });
  }

  /** Payments may still be open from long ago. */
  protected checkOrders(): void {
    for (const { reqId, shopId } of HuaweiSDK.getPayList() ?? []) HuaweiSDK.CheckOrder(reqId, shopId);
  }

  // What was said

  /** Keeps news for the marquee. */
  updataMassageData(messages: ChatMessage[]): void {
    const news = messages.filter((message) => this.isNew(message));
    this.ticker.push(...news);
    this.ticker.splice(0, this.ticker.length - MESSAGES_KEPT);
    if (this.chatRoomNode?.active && news.length > 0) CommonData.setMessageCache(this.ticker);
  }

  /** System messages may come again. */
  private isNew({ ChannelId, Id }: ChatMessage): boolean {
    if (ChannelId !== Channel.system) return true;
    if (Id <= this._maxSysChatId) return false;
    this._maxSysChatId = Id;
    return true;
  }

  /** Shows a message that was stored. */
  addNewCharMsg(message: StoredMessage): void {
    const isPrivate = getCharType(message) === History.private;
    const { chatRoomNode, privateCharNode, minCharLayer } = this;
    if (chatRoomNode?.active && !isPrivate) chatRoomNode.need(newCharLayer).appendData(message);
    if (privateCharNode?.active && isPrivate) privateCharNode.need(newPrivateChat).appendData(message);
    minCharLayer?.need(msgLayer).updateMsg(message);
  }

  /** Opens the window with the public rooms, at one of them. */
  onClickOpen(tab?: number): void {
    this.chatRoomNode?.need(newCharLayer).initData(tab);
  }

  /** Whether one of its windows covers a part of the screen. */
  get isOpen(): boolean {
    return Boolean(this.chatRoomNode?.active || this.privateCharNode?.active);
  }

  /** Opens the window, or closes it. */
  openChat(tab?: number): void {
    if (this.chatRoomNode?.active) this.chatRoomNode.active = false;
    else this.onClickOpen(tab);
  }

  open_newPrivateChat(contacts: ChatContact[]): void {
    this.privateCharNode?.need(newPrivateChat).initData(contacts);
  }

  // The marquee

  /** Shared with the chats of later screens, once it was saved. */
  protected get ticker(): ChatMessage[] {
    this._massages ??= CommonData.getMessageCache();
    return this._massages;
  }

  override update(seconds: number): void {
    const { richText, bg } = this;
    if (!richText || !bg) return;
    if (richText.text === '') {
      this.showNext(richText, bg, 0);
      return;
    }
    const { node } = richText;
    node.x -= seconds * this.speed;
    if (node.x <= MARQUEE_END - node.width) this.showNext(richText, bg, 1);
  }

  /** A message that runs once more does so unseen, until there is another one. */
  private showNext(richText: RichText, bg: Node, step: number): void {
    const text = this.getShowMsg(step);
    richText.node.x = MARQUEE_START;
    bg.active = text !== richText.text;
    richText.text = text;
  }

  /** The message that runs next, or, with the step 0, the one whose turn it is. The oldest one is forgotten. */
  getShowMsg(step: number): string {
    const { ticker } = this;
    const [oldest, ...others] = ticker.filter(
      ({ ChannelId, Type }) => ChannelId === Channel.system || Type === 1,
    );
    if (!oldest) return '';
    if (others.length > 0) ticker.splice(ticker.indexOf(oldest), 1);
    const candidates = others.length > 0 ? others : [oldest];
    this._index = (this._index + step) % candidates.length;
    return chatLine(candidates[this._index]!);
  }
}
