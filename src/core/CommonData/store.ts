import { apkSDK, type StoreChannel } from '../SDKs/apkSDK';

/** The store that the phone app comes from; null without one. */
export function getQd(): StoreChannel | null {
  return apkSDK.ins.QD;
}
