import { Component, log, type Node, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { Scut2 } from '../../core/net/Scut2';
import type { ChatContact, ChatMessage } from '../../core/records';
import { HuaweiSDK } from '../../core/SDKs/HuaweiSDK';
import { chatLine } from '../../ui/lists/ChatInfoItem';
import { CharUtility, History, MESSAGES_KEPT, type StoredMessage } from './CharUtility';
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
  private readonly logins = new OneAtATime();
  private _maxSysChatId = 0;
  private _massages: ChatMessage[] | null = null;
  /** What runs along the marquee. */
  private shown: ChatMessage | undefined;

  override onLoad(): void {
    Scut.events.add(2243, ({ OrderId }) => HuaweiSDK.delPayListItem(OrderId));
    this.every(SECONDS_TO_NEWS, this.Loginfunction);
    this.Loginfunction();
  }

  /** Asks for news, after a login where it takes one. */
  Loginfunction(): void {
    this.checkOrders();
    if (Scut2._isLogin) askForNews(this.channel);
    else
      this.logins
        .run(() => this.logIn())
        .catch((error) => log.error('the reply to 1004 could not be used', error));
  }

  private async logIn(): Promise<void> {
    if (Scut2.isElsewhere && !(await isStillInGame())) return;
    Scut2.isElsewhere = false;
    const { _ServerId: ServerId, _UserId: UserId } = CommonData;
    // A second login would end the first one, so none is sent again while it may still arrive.
    const { ErrorCode, Data } = await Scut2.ask({ ActionId: 1004, ServerId, UserId }, { isAwaited: false });
    if (ErrorCode !== 0 || !this.exists) return;
    Scut2.Params.bind(Data.UserId, Data.SessionId);
    Scut2._isLogin = true;
    this.Loginfunction();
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

  /** Opens the window, or closes it. With a message it opens at its room, and a private one opens its talk. */
  openChat(message?: ChatMessage | StoredMessage): void {
    const room = message && getCharType(message);
    if (this.chatRoomNode?.active) this.chatRoomNode.active = false;
    else if (message && room === History.private) CharUtility.answer(CommonData._UserId ?? 0, message);
    else this.onClickOpen(room);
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
    const { node } = richText;
    node.x -= seconds * this.speed;
    if (richText.text === '' || node.x <= MARQUEE_END - node.width) this.showNext(richText, bg);
  }

  /** A message that runs once more does so unseen, until there is another one. */
  private showNext(richText: RichText, bg: Node): void {
    const text = this.getShowMsg();
    richText.node.x = MARQUEE_START;
    bg.active = text !== richText.text;
    richText.text = text;
  }

  /** The message that comes after the one that runs, or that one again. What was before it is forgotten. */
  getShowMsg(): string {
    const { ticker } = this;
    const next = ticker.find((message) => message !== this.shown && isOfSystem(message));
    if (next) {
      this.shown = next;
      ticker.splice(0, ticker.indexOf(next));
    }
    return this.shown ? chatLine(this.shown) : '';
  }
}

/**
 * The chat server lets in any device of a player, and tells each message once. The game server answers only the one that
 * came last, and leads the others to the login.
 */
async function isStillInGame(): Promise<boolean> {
  const { ErrorCode } = await Scut.ask({ ActionId: 2052 }, { isAwaited: false });
  return ErrorCode === 0;
}

function isOfSystem({ ChannelId, Type }: ChatMessage): boolean {
  return ChannelId === Channel.system || Type === 1;
}
