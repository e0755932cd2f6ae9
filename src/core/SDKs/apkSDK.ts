import { clock, log, type Node, platform, scenes } from '#engine';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { getDeviceType } from '../CommonData/device';
import { LOST, NO_CODE } from '../net/codes';
import { Scut } from '../net/Scut';
import { isSessionLost } from '../net/session';
import { ofPlayer } from '../player-state';
import type { GameReplies, PlayerRecord, ReplyRecord, RequestRecord } from '../records';
import { toast } from '../toast';
import type { ChannelSDK, RoleScene } from './ChannelSDK';
import { type Order, orders, payStatus } from './orders';
import { orvSDK } from './orvSDK';
import { paidOrders } from './paid-orders';
import { quickSDK } from './quickSDK';

declare module '../records' {
  interface GameReplies {
    1040: ChannelOrder;
    /** "1": the order is paid. */
    1041: string;
    1050: ChannelOrder;
    1051: string;
  }
}

/** The stores that the phone app is packaged for. */
export const StoreChannel = {
  ORVD: 1,
  HUAWEI: 2,
  OPPO: 3,
  VIVO: 4,
  MEIZU: 5,
  KUPAI: 6,
  JINLI: 7,
  LENOVO: 8,
  UC: 9,
  YYB: 10,
  XIAOMI: 11,
  QIHU: 12,
  BAIDU: 13,
  SSJJ: 14,
  BILI: 15,
  QUICK: 16,
} as const;

export type StoreChannel = (typeof StoreChannel)[keyof typeof StoreChannel];

const FAILED: Words = ['支付失败', '支付失敗', 'The payment has failed'];
const UNCONFIRMED: Words = [
  '订单不存在或者订单异常，请稍后在邮件中查看',
  '訂單不存在或者訂單異常，請稍後在郵件中查看',
  'There is a problem with your order. Please check your mail later.',
];

const ELSEWHERE: Words = ['请在手机应用中购买', '請在手機應用中購買', 'You can buy this in the phone app'];
const NOWHERE: Words = ['这里无法购买', '這裡無法購買', 'You cannot buy this here'];
const BUSY: Words = ['上一笔支付尚未完成', '上一筆支付尚未完成', 'Your last payment is not finished yet'];

/** Milliseconds that the game server has for a reply. */
const PATIENCE = 15000;

/** Seconds until something is asked again after the first refusal. */
const PAUSE = 5;

/** How often the game server may refuse to say what has become of a payment, before the player can go on buying. */
const REFUSALS = 5;

/** How a product is sold. What follows the payment does so even when the player has left the page meanwhile. */
interface Terms {
  /**
   * Cards, funds and packs can be bought only so often: none is sold while an earlier payment is open. Shop offers are.
   */
  isLimited?: boolean;
  /**
   * Shop offers and packs wait at the server until they are collected; the handler of 2258 gets them, of which each scene
   * has one. Cards and funds count by themselves.
   */
  collects?: boolean;
  /** Asks for the page anew, and settles with the reply. */
  refresh(): Promise<ReplyRecord>;
}

/** For what was sold before the app was started, or before the player logged in. */
const earlierTerms: Terms = { collects: true, refresh: () => Scut.send({ ActionId: 2001 }) };

/** What is sold in a scene, with its order as soon as there is one. */
interface Sale {
  terms?: Terms;
  shop: Node;
  order?: string;
}

/** What the player buys. */
class Purchases {
  /** The latest one, until it has ended. */
  sale: Sale | null = null;
  /** What he may still get since his login, by the orders. */
  readonly sales = new Map<string, Sale>();
  /** The orders that are paid, and that the game server is asked about until it knows. */
  readonly unconfirmed = new Set<string>();
}

const purchases = ofPlayer(Purchases);

/** The store that the phone app comes from: its login, what it wants to know of the player, and purchases. */
export class apkSDK {
  static readonly ins = new apkSDK();

  /** Panels open for those who exist. */
  readonly exists = true;

  constructor() {
    for (const sdk of [orvSDK, quickSDK]) sdk.onLateWord = (order) => this.hearLate(order);
  }

  /** Only the Android app has stores. */
  get isSupport(): boolean {
    return platform.shell?.system === 'android';
  }

  /** The store, by the marker file that the app was packaged with; null without one. */
  get QD(): StoreChannel | null {
    if (!this.isSupport) return null;
    return Object.values(StoreChannel).find((id) => platform.shell?.hasFile(`${id}.txt`)) ?? null;
  }

  private get sdk(): ChannelSDK | null {
    const { QD } = this;
    return QD === StoreChannel.QUICK ? quickSDK : QD && orvSDK;
  }

  /** The store's answer leads to a login on the login server. */
  login(): void {
    log.info('channel', this.isSupport, this.QD);
    this.sdk?.login();
  }

  /** Stores change accounts by themselves. */
  switchLogin(): void {}

  setUserInfo(player: PlayerRecord | null | undefined, flag: boolean, scene: RoleScene): void {
    if (player) this.sdk?.setUserInfo(player, flag, scene);
  }

  msgTips(text: string): void {
    toast(this, text);
  }

  timeOutPromise(milliseconds: number): Promise<void> {
    return clock.wait(milliseconds / 1000);
  }

  /** Settles with the reply's data, or with nothing when none has come in time; rejects when it is a refusal. */
  async sendMsgAsync<Action extends keyof GameReplies>(
    record: RequestRecord<Action>,
  ): Promise<GameReplies[Action] | undefined> {
    const asking = Scut.ask(record, { showErrors: false });
    const reply = await Promise.race([asking, this.timeOutPromise(PATIENCE)]);
    if (!reply || reply.ErrorCode === LOST) return undefined;
    if (reply.ErrorCode !== 0) throw new Error(reply.ErrorInfo);
    return reply.Data;
  }

  /**
   * Sells a product for real money. Settles with true once the game server has confirmed the payment; the player hears
   * here how it went, so that pages have nothing more to say or to look after:
   *
   *     apkSDK.ins.pay(pack.GoodsId, {
   *       isLimited: true,
   *       collects: true,
   *       refresh: () => Scut.send({ ActionId: 2065, Id: 7 }, (list) => this.exists && this.fill(list)),
   *     });
   *
   * Until the page knows of the purchase, nothing else can be bought, or the same would be paid twice. A store that never
   * answers keeps only the scene waiting in which the purchase has begun, and that for ten minutes; once it has taken the
   * money, all scenes wait until the game server knows, or has refused to say so several times.
   */
  async pay(product: string | number, terms?: Terms): Promise<boolean | undefined> {
    // The iOS app sells nothing, and who plays in the browser of an iPhone could get no other.
    if (!this.isSupport) return this.fail(getDeviceType() === 1 ? NOWHERE : ELSEWHERE);
    if (this.isSelling || purchases.unconfirmed.size > 0) return this.fail(BUSY);
    if (terms?.isLimited && orders.areOpen(Scut.Params.getUserId())) return this.fail(BUSY);
    const sale: Sale = { terms, shop: scenes.running };
    purchases.sale = sale;
    const isPaid = await this.trySell(product, sale);
    if (purchases.sale === sale) purchases.sale = null;
    return isPaid;
  }

  private get isSelling(): boolean {
    const { sale } = purchases;
    return !!sale?.shop.exists && !(sale.order && orders.isSilent(sale.order));
  }

  /**
   * Asks once about all that may be paid and has had no answer from the game server: it refused too often, the store has
   * told of it while the player was away, or the app was closed before it could. He hears only of what has come.
   */
  resume(): void {
    if (!this.sdk) return;
    const player = Scut.Params.getUserId();
    for (const order of this.dueTo(player)) this.askAgain(order, player, 1);
  }

  private dueTo(player: number): string[] {
    // Of what was ordered since the login the store can still tell.
    const earlier = orders.undecided(player).filter((order) => !purchases.sales.has(order));
    return [...paidOrders.of(player), ...earlier];
  }

  private async askAgain(order: string, player: number, times: number): Promise<void> {
    const { session } = Scut.Params;
    // It may have been asked twice, or the store has told of it meanwhile.
    const isDue = () =>
      session === Scut.Params.session &&
      !purchases.unconfirmed.has(order) &&
      this.dueTo(player).includes(order);
    if (!isDue()) return;
    const { ErrorCode, Data } = await askUntilAnswered(
      () => this.askAbout(order),
      isDue,
      () => times,
    );
    if (ErrorCode !== 0 || !isDue()) return;
    paidOrders.remove(player, order);
    if (Data === '1') await this.deliver(order);
  }

  /** No payment waits for this order any more. */
  private hearLate({ id, player, status }: Order): void {
    if (!this.isUpToServer(status)) return;
    paidOrders.add(player, id);
    // Another player could not ask for it. The game server may hear of it later still.
    if (player === Scut.Params.getUserId()) this.askAgain(id, player, REFUSALS);
  }

  private async trySell(product: string | number, sale: Sale): Promise<boolean | undefined> {
    const { terms, shop } = sale;
    try {
      return await this.sell(product, sale);
    } catch (error) {
      log.error('a purchase has failed', error);
      // What the page offers may be gone.
      if (terms && shop.exists) this.follow({ ...terms, collects: false }, shop);
      return this.fail(FAILED);
    }
  }

  private async sell(ProductId: string | number, sale: Sale): Promise<boolean | undefined> {
    const { sdk } = this;
    if (!sdk) return undefined;
    const player = Scut.Params.getUserId();
    const order = await this.sendMsgAsync({ ActionId: sdk === quickSDK ? 1050 : 1040, ProductId });
    if (!order) return this.fail(['请求超时', '請求逾時', 'The server does not answer']);
    // Whoever has left may be buying the same elsewhere by now. Nothing is paid yet.
    if (!sale.shop.exists) return undefined;

    const { OrderId, Url, Num, Detail, Value } = order;
    sale.order = OrderId;
    purchases.sales.set(OrderId, sale);
    orders.note(OrderId, player, String(ProductId));
    const { status } = await sdk.pay(OrderId, Url, Num, Detail, Value, order.ProductId);
    if (this.isUpToServer(status)) return this.confirm(OrderId, player);
    // Whoever has gone on to another one, or plays as somebody else, would take it for his own.
    if (purchases.sale !== sale) return undefined;
    if (status === payStatus.Checking) return this.fail(['审核中', '審核中', 'The payment is being checked']);
    return status === payStatus.Fail ? this.fail(FAILED) : undefined;
  }

  /** Whether the game server has to say if a payment has come. It also does where QUICK speaks of a failure. */
  private isUpToServer(status: string): boolean {
    return status === payStatus.Success || (status === payStatus.Fail && this.sdk === quickSDK);
  }

  /** The money is gone, or may be: the game server has to hear of it, whatever comes between. */
  private async confirm(order: string, player: number): Promise<boolean> {
    paidOrders.add(player, order);
    const { session } = Scut.Params;
    const present = Scut.Params.getUserId();
    // Only the one who has paid can ask for it: he will at his next login. Another player hears nothing of it.
    if (present !== player) return present === 0 && this.fail(UNCONFIRMED);

    const { ErrorCode, ErrorInfo, Data } = await this.insist(order);
    if (session !== Scut.Params.session) return false;
    if (ErrorCode === 0) paidOrders.remove(player, order);
    if (Data === '1') return this.deliver(order);
    if (ErrorCode !== 0 && !orders.isPaid(order)) throw new Error(ErrorInfo);
    return this.fail(UNCONFIRMED);
  }

  /** Asks about an order until there is an answer: several times where the store has the money, by now at least. */
  private async insist(order: string): Promise<ReplyRecord<string>> {
    const { session } = Scut.Params;
    purchases.unconfirmed.add(order);
    try {
      const isSessionOn = () => session === Scut.Params.session;
      const times = () => (orders.isPaid(order) ? REFUSALS : 1);
      const asking = askUntilAnswered(() => this.askAbout(order), isSessionOn, times);
      const isInTime = await Promise.race([asking, this.timeOutPromise(PATIENCE)]);
      if (!isInTime) this.fail(UNCONFIRMED);
      return await asking;
    } finally {
      purchases.unconfirmed.delete(order);
    }
  }

  /** Stores may tell the app of the money first: then another answer than "1" is none yet. */
  private async askAbout(OrderNo: string): Promise<ReplyRecord<string>> {
    const ActionId = this.sdk === quickSDK ? 1051 : 1041;
    const reply = await Scut.ask({ ActionId, OrderNo }, { showErrors: false });
    const isEarly = reply.ErrorCode === 0 && reply.Data !== '1' && orders.isPaid(OrderNo);
    return isEarly ? { ...reply, ErrorCode: NO_CODE } : reply;
  }

  /** The game server has the money. */
  private async deliver(order: string): Promise<true> {
    orders.settle(order);
    this.msgTips(phrase(['支付成功', '支付成功', 'Payment successful']));
    const { terms, shop } = purchases.sales.get(order) ?? { terms: earlierTerms, shop: scenes.running };
    purchases.sales.delete(order);
    if (terms) await this.follow(terms, shop);
    return true;
  }

  private async follow({ collects, refresh }: Terms, shop: Node): Promise<void> {
    try {
      if (collects) {
        const { ErrorCode, Data } = await Scut.ask({ ActionId: 2258 });
        // What was not collected soon has come by mail.
        if (ErrorCode === 0 && Data.length > 0) Scut.events.trigger(2258, Data);
      }
      await askUntilAnswered(refresh, () => shop.exists);
    } catch (error) {
      log.error('a page cannot show what was bought', error);
    }
  }

  private fail(reason: Words): false {
    this.msgTips(phrase(reason));
    return false;
  }
}

/** Asks again after each refusal, with growing pauses, at most so many times and as long as that makes sense. */
async function askUntilAnswered<Reply extends ReplyRecord>(
  ask: () => Promise<Reply>,
  mayGoOn: () => boolean,
  times = () => REFUSALS,
): Promise<Reply> {
  for (let time = 1, pause = PAUSE; ; time += 1, pause *= 2) {
    const reply = await ask();
    const { ErrorCode } = reply;
    if (ErrorCode === 0 || ErrorCode === LOST || isSessionLost(ErrorCode) || time >= times()) return reply;
    await clock.wait(pause);
    if (!mayGoOn()) return reply;
  }
}
