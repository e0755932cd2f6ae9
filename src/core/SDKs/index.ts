import { AnySDK } from './AnySDK';
import { apkSDK } from './apkSDK';
import { HuaweiSDK } from './HuaweiSDK';
import { orvSDK } from './orvSDK';
import { quickSDK } from './quickSDK';

/** Whom the phone app calls, by these names. */
export const bridges = { AnySDK, apkSDK, HuaweiSDK, orvSDK, quickSDK };
