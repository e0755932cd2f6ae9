import { log } from '#engine';
import { phrase } from '../../texts/phrases';
import type { PlayerRecord } from '../records';
import { Bridge } from './Bridge';

/** How the app's classes say that a payment has ended. */
export const payStatus = { Success: '0', Fail: '1', Checking: '2' } as const;

/** When a channel hears about a role: 1 first in a run, 2 new role, 3 any other time, 4 after a level-up. */
export type RoleScene = 1 | 2 | 3 | 4;

/** How a payment has ended: a `payStatus`, and what else the channel tells, which nobody reads. */
export interface ChannelPayResult {
  status: string;
  [detail: string]: string;
}

/**
 * What the SDKs of the store channels have in common. The state of the game reports to them, so this file, which
 * they derive from, must not need that state.
 */
export abstract class ChannelSDK extends Bridge {
  /** The payments that wait for the channel's word, by their orders. */
  private readonly waiting = new Map<string, (result: ChannelPayResult) => void>();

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

  /** Settles the payment of an order. Without a number, as some stores report failures, it is the only one there is. */
  protected _payBack(orderId: string, result: ChannelPayResult): void {
    const [only, ...others] = this.waiting.keys();
    const order = orderId || (others.length === 0 && only) || '';
    const settle = this.waiting.get(order);
    if (!settle) log.info('no payment waits for this order', orderId);
    this.waiting.delete(order);
    settle?.(result);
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
