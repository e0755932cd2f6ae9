import { clock, log, scenes, store } from '#engine';
import { onShowNextScene } from '../CommonData/sceneSwitch';
import { Base64 } from '../net/Base64';
import { Scut } from '../net/Scut';
import { ScutPre } from '../net/ScutPre';
import { Bridge } from './Bridge';

declare module '../records' {
  interface GameReplies {
    2243: PaymentNotice;
  }
}

/** A payment that the game server has not confirmed yet. */
export interface PendingOrder {
  /** The app's number for it. */
  reqId: string;
  shopId: string;
}

const PENDING_ORDERS = 'payListLocalStore';

/** The app tells of what has happened before it is back on the screen. */
const DELAY = 0.5;

/** The older way to the Huawei store. Its payments are asked for again until the game server has confirmed them. */
class Huawei extends Bridge {
  private _payCb: (() => void) | null = null;

  login(): void {
    this.callApp('login');
  }

  pay(first: string, second: string, third: number, fourth: number, done: (() => void) | null = null): void {
    this._payCb = done;
    this.callApp('Pay', 'ssfi', first, second, third, fourth);
  }

  CheckOrder(reqId: string, shopId: string): void {
    log.info('CheckOrder', reqId, shopId);
    this.callApp('CheckOrder', 'si', reqId, Number.parseInt(shopId, 10));
  }

  /** Null when none was ever stored. */
  getPayList(): PendingOrder[] | null {
    try {
      const orders: unknown = JSON.parse(store.get(PENDING_ORDERS) ?? 'null');
      return Array.isArray(orders) ? orders.filter(isPendingOrder) : null;
    } catch (error) {
      log.error('the pending orders cannot be read', error);
      return null;
    }
  }

  addPayListItem(reqId: string, shopId: string): void {
    this.storeOrders([...(this.getPayList() ?? []), { reqId, shopId }]);
  }

  delPayListItem(reqId: string | number): void {
    const orders = this.getPayList();
    if (!orders) return;
    log.info('删除订单：', reqId);
    const left = orders.filter((order) => String(order.reqId) !== String(reqId));
    log.info('当前订单列表长度：', left.length);
    this.storeOrders(left);
  }

  private storeOrders(orders: PendingOrder[]): void {
    store.set(PENDING_ORDERS, JSON.stringify(orders));
  }

  /** The game server gives the goods. */
  payCallBack(OrderId: string, GoodsId: string): void {
    log.info('payCallBack', OrderId, GoodsId);
    clock.after(DELAY, () => {
      Scut.send({ ActionId: 2243, GoodsId, OrderId });
      const done = this._payCb;
      this._payCb = null;
      done?.();
    });
  }

  payFailCallBack(reqId: string, message: string): void {
    this.delPayListItem(reqId);
    log.info('payFailCallBack', reqId, message);
  }

  private logIn(PlayerId: string, Ts: string, PlayerLevel: string, sign: string): void {
    const GameSign = Base64.encode(sign);
    clock.after(DELAY, () => ScutPre.send({ ActionId: 1012, PlayerId, Ts, PlayerLevel, GameSign }));
  }

  private logOut(): void {
    const scene = scenes.running;
    if (scene.name === 'Login') return;
    if (scene.name !== 'LogRegister') {
      onShowNextScene('LogRegister');
      return;
    }
    scene.at('Canvas/firstBG').active = true;
    scene.at('Canvas/thirdBG').active = false;
  }

  protected readonly callBackList = {
    ORDERID: (reqId: string, shopId: string) => this.addPayListItem(reqId, shopId),
    LOGIN: (playerId: string, ts: string, level: string, sign: string) =>
      this.logIn(playerId, ts, level, sign),
    PAY: (orderId: string, goodsId: string) => this.payCallBack(orderId, goodsId),
    PAYFAIL: (reqId: string, message: string) => this.payFailCallBack(reqId, message),
    LOGOUT: () => clock.after(DELAY, () => this.logOut()),
  };
}

function isPendingOrder(entry: unknown): entry is PendingOrder {
  return typeof entry === 'object' && entry !== null && 'reqId' in entry && 'shopId' in entry;
}

export const HuaweiSDK = new Huawei('HuaweiSDKUtil');
