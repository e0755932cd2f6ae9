import { log } from '#engine';
import { phrase } from '../../texts/phrases';
import type { PlayerRecord } from '../records';
import { Bridge } from './Bridge';
import { type Order, orders } from './orders';

/** When a channel hears about a role: 1 first in a run, 2 new role, 3 any other time, 4 after a level-up. */
export type RoleScene = 1 | 2 | 3 | 4;

/** How a payment stands: a `payStatus`, and what else the channel tells, which nobody reads. */
export interface ChannelPayResult {
  status: string;
  [detail: string]: string;
}

/**
 * What the SDKs of the store channels have in common. The state of the game reports to them, so this file, which
 * they derive from, must not need that state.
 */
export abstract class ChannelSDK extends Bridge {
  /** The payments that wait for the channel's first word, by their orders. */
  private readonly waiting = new Map<string, (result: ChannelPayResult) => void>();

  /** Hears what the channel says later, also of orders from before the app was started. */
  onLateWord: (order: Order) => void = () => {};

  protected abstract readonly roleSex: string;

  /** Takes the values of a `ChannelOrder`. Settles when the channel reports back, however long that takes. */
  abstract pay(
    orderId: string,
    url: string,
    num: string,
    detail: string,
    value: string,
    productId?: string,
  ): Promise<ChannelPayResult>;

  login(): void {
    log.info(this.appClass);
    this.callApp('login');
  }

  setUserInfo(player: PlayerRecord, _flag: boolean, scene: RoleScene): void {
    this.callApp('outInGame', 's', JSON.stringify(this.roleInfo(player, scene)));
  }

  protected startPayment(types: string, orderId: string, ...values: string[]): Promise<ChannelPayResult> {
    return new Promise((settle) => {
      this.waiting.set(orderId, settle);
      this.callApp('pay', types, orderId, ...values);
    });
  }

  /** The channel tells how the payment of an order stands. */
  protected _payBack(number: string, result: ChannelPayResult): void {
    const order = orders.hear(number, result.status);
    if (!order) {
      log.info('no payment waits for this order', number);
      return;
    }
    log.info('the store speaks of a payment', order.id, order.product, order.status);
    const settle = this.waiting.get(order.id);
    this.waiting.delete(order.id);
    if (settle) settle(result);
    else this.onLateWord(order);
  }

  /** A role as the channels want to see it: all of it as texts. */
  protected roleInfo(player: PlayerRecord, scene: RoleScene): Record<string, string> {
    return {
      ingot: String(player.Money),
      playerId: String(player.UserId),
      factionName: '',
      vipLevel: String(player.VipLv),
      serverName: phrase('AutoTrans.3dc2a28'),
      playerLevel: String(player.Level),
      serverId: '1',
      playerName: String(player.NickName),
      campId: String(player.GroupId),
      roleSex: this.roleSex,
      careerId: '0',
      experience: String(player.Exp),
      coin: String(player.Coin),
      payment: '0',
      roleCTime: String(player.RoleCTime),
      sceneValue: String(scene - 1),
    };
  }
}
