import { clock, log, type Node, platform, scenes } from '#engine';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { toast } from '../../ui/boxes/toast';
import { Scut } from '../net/Scut';
import { LOST } from '../net/Sender';
import { isSessionLost } from '../net/session';
import type { GameReplies, PlayerRecord, ReplyRecord, RequestRecord } from '../records';
import { type ChannelSDK, payStatus, type RoleScene } from './ChannelSDK';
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
  'There is a problem with your order. Please look into your mail later.',
];

const ELSEWHERE: Words = ['请在手机应用中购买', '請在手機應用中購買', 'You can buy this in the phone app'];
const BUSY: Words = ['上一笔支付尚未完成', '上一筆支付尚未完成', 'Your last payment is not finished yet'];

/** Milliseconds that the game server has for a reply. */
const PATIENCE = 15000;

/** Seconds until something is asked again after a refusal: at first, and at most. */
const [SHORTEST, LONGEST] = [5, 60];

/** How often the game server may refuse to say whether an order is paid. Then the goods come by mail. */
const REFUSALS = 5;

/** What follows a payment. It does so even when the player has left the page meanwhile. */
export interface AfterPayment {
  /**
   * Shop offers and packs wait at the server until they are collected; the scene's handler of 2258 gets them. Cards
   * and funds count by themselves.
   */
  collects?: boolean;
  /** Asks for the page anew, and settles with the reply. */
  refresh(): Promise<ReplyRecord>;
}

/** The store that the phone app comes from: its login, what it wants to know of the player, and purchases. */
export class apkSDK {
  static readonly ins = new apkSDK();

  /** Panels open for those who exist. */
  readonly exists = true;
  /** The scene in which a purchase is under way. */
  private shop: Node | null = null;
  /** Payments that a store has taken, and the game server has not heard of yet. */
  private unconfirmed = 0;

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
   *       collects: true,
   *       refresh: () => Scut.send({ ActionId: 2065, Id: 7 }, (list) => this.exists && this.fill(list)),
   *     });
   *
   * Until the page knows of the purchase, nothing else can be bought, or the same would be paid twice. A store that never
   * answers keeps only the scene waiting in which the purchase has begun; once it has taken the money, all scenes wait
   * until the game server knows.
   */
  async pay(product: string | number, after?: AfterPayment): Promise<boolean | undefined> {
    if (!this.isSupport) return this.fail(ELSEWHERE);
    if (this.shop?.exists || this.unconfirmed > 0) return this.fail(BUSY);
    const shop = scenes.running;
    this.shop = shop;
    const isPaid = await this.trySell(product, shop);
    if (isPaid && after) await this.follow(after, shop);
    if (this.shop === shop) this.shop = null;
    return isPaid;
  }

  /** Brings what was paid for when the app closed, or the session ended, before the game server knew. */
  async resume(): Promise<void> {
    if (!this.sdk || this.unconfirmed > 0) return;
    const refresh = () => Scut.send({ ActionId: 2001 });
    const player = Scut.Params.getUserId();
    for (const order of paidOrders.of(player)) {
      const isPaid = this.close(await this.confirm(order, player));
      if (isPaid) await this.follow({ collects: true, refresh }, scenes.running);
    }
  }

  private async trySell(product: string | number, shop: Node): Promise<boolean | undefined> {
    try {
      return await this.sell(product, shop);
    } catch (error) {
      log.error('a purchase has failed', error);
      return this.fail(FAILED);
    }
  }

  private async follow({ collects, refresh }: AfterPayment, shop: Node): Promise<void> {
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

  private async sell(ProductId: string | number, shop: Node): Promise<boolean | undefined> {
    const { sdk } = this;
    if (!sdk) return undefined;
    const isQuick = sdk === quickSDK;
    const player = Scut.Params.getUserId();
    const order = await this.sendMsgAsync({ ActionId: isQuick ? 1050 : 1040, ProductId });
    if (!order) return this.fail(['请求超时', '請求逾時', 'The server does not answer']);
    // Whoever has left may be buying the same elsewhere by now. Nothing is paid yet.
    if (!shop.exists) return undefined;

    const { OrderId, Url, Num, Detail, Value } = order;
    const { status } = await sdk.pay(OrderId, Url, Num, Detail, Value, order.ProductId);
    switch (status) {
      case payStatus.Success:
        return this.close(await this.confirm(OrderId, player));
      case payStatus.Fail:
        // What this store calls a failure is up to the game server.
        if (!isQuick) return this.fail(FAILED);
        return this.close((await this.sendMsgAsync({ ActionId: 1051, OrderNo: OrderId })) === '1');
      case payStatus.Checking:
        return this.fail(['审核中', '審核中', 'The payment is being checked']);
      default:
        return undefined;
    }
  }

  /** The money is gone: the game server has to hear of it, whatever comes between. */
  private async confirm(OrderNo: string, player: number): Promise<boolean> {
    paidOrders.add(player, OrderNo);
    // Only the one who has paid can ask for it: he will at his next login.
    if (player !== Scut.Params.getUserId()) return false;
    const { session } = Scut.Params;
    const question = { ActionId: this.sdk === quickSDK ? 1051 : 1041, OrderNo } as const;
    const isSessionOn = () => session === Scut.Params.session;
    let refusals = 0;
    const mayAsk = ({ ErrorCode }: ReplyRecord) =>
      isSessionOn() && !isSessionLost(ErrorCode) && ++refusals < REFUSALS;

    this.unconfirmed += 1;
    try {
      const asking = askUntilAnswered(() => Scut.ask(question, { showErrors: false }), mayAsk);
      const isInTime = await Promise.race([asking, this.timeOutPromise(PATIENCE)]);
      if (!isInTime) this.fail(UNCONFIRMED);
      const { ErrorCode, Data } = await asking;
      if (isSessionOn() && (ErrorCode === 0 || refusals === REFUSALS)) paidOrders.remove(player, OrderNo);
      return Data === '1';
    } finally {
      this.unconfirmed -= 1;
    }
  }

  private close(isPaid: boolean): boolean {
    if (!isPaid) return this.fail(UNCONFIRMED);
    this.msgTips(phrase(['支付成功', '支付成功', 'Payment successful']));
    return true;
  }

  private fail(reason: Words): false {
    this.msgTips(phrase(reason));
    return false;
  }
}

/** Asks again after a refusal, with growing pauses, as long as that makes sense. */
async function askUntilAnswered(
  ask: () => Promise<ReplyRecord>,
  mayAsk: (refusal: ReplyRecord) => boolean,
): Promise<ReplyRecord> {
  for (let pause = SHORTEST; ; pause = Math.min(2 * pause, LONGEST)) {
    const reply = await ask();
    if (reply.ErrorCode === 0 || !mayAsk(reply)) return reply;
    await clock.wait(pause);
  }
}
