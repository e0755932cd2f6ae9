import type { Component, TextKey } from '#engine';
import { Scut } from '../../core/net/Scut';
import { apkSDK } from '../../core/SDKs/apkSDK';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';

/** The `IsBuy` of a pack that was bought often enough, or whose time is over. */
export const NOT_FOR_SALE = 1;

/** Why a pack cannot be bought, by its `IsBuy`. */
const HINDRANCES: Record<number, TextKey> = { [NOT_FOR_SALE]: 'AutoTrans.D3457a40', 2: 'AutoTrans.D34c3de8' };

/** Whether a pack can be bought; if not, the player is told why. */
export function canBuy(owner: Component, isBuy: number): boolean {
  if (isBuy === 0) return true;
  toast(owner, phrase(HINDRANCES[isBuy] ?? 'AutoTrans.D34d4758'));
  return false;
}

/** Buys a pack for real money. The screen around its page hears how the activity stands then. */
export function buyPack(product: number, activity: number): void {
  apkSDK.ins.pay(product, {
    isLimited: true,
    collects: true,
    refresh: () => Scut.send({ ActionId: 2065, Id: activity }),
  });
}
