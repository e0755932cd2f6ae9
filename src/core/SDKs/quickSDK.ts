import { clock, log } from '#engine';
import { onShowNextScene } from '../CommonData/sceneSwitch';
import { state } from '../CommonData/state';
import { ScutPre } from '../net/ScutPre';
import { tutorial } from '../tutorial';
import { type ChannelPayResult, ChannelSDK } from './ChannelSDK';
import { logOut } from './logOut';

/** The SDK of channel 16. */
class QuickSDK extends ChannelSDK {
  protected readonly roleSex = '男';

  pay(
    orderId: string,
    _url: string,
    num: string,
    detail: string,
    _value: string,
    goodsId?: string,
  ): Promise<ChannelPayResult> {
    const player = state._playerInfo;
    const role = player && { ...this.roleInfo(player, 2), goodsId };
    return this.startPayment('ssss', orderId, num, detail, JSON.stringify(role));
  }

  protected readonly callBackList = {
    LOGIN: (userId: string, token: string) => {
      log.info('channel login', userId);
      logInAfter(0.5, userId, token);
    },
    PAY: (status: string, sdkOrderId: string, cpOrderId: string) => {
      log.info('on Pay Call Back', status, sdkOrderId, cpOrderId);
      this._payBack(cpOrderId, { status, sdkOrderId, cpOrderId });
    },
    LOGINOUT: () => logOut(),
    SWITCHLOGIN: (userId: string, token: string) => {
      log.info('channel account switch', userId);
      onShowNextScene('LogRegister');
      tutorial()?.endGuide();
      logInAfter(2, userId, token);
    },
  };
}

function logInAfter(seconds: number, QUid: string, Token: string): void {
  clock.after(seconds, () => ScutPre.send({ ActionId: 1015, QUid, Token }));
}

export const quickSDK = new QuickSDK('QuickUtil');
