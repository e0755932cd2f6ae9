import { clock, log } from '#engine';
import { ScutPre } from '../net/ScutPre';
import { type ChannelPayResult, ChannelSDK } from './ChannelSDK';
import { logOut } from './logOut';

/** The SDK that stands for the channels 1 to 15. */
class OrvSDK extends ChannelSDK {
  protected readonly roleSex = '0';

  pay(orderId: string, url: string, num: string, detail: string, value: string): Promise<ChannelPayResult> {
    return this.startPayment('sssss', orderId, url, num, detail, value);
  }

  protected readonly callBackList = {
    LOGIN: (accountid: string, sessionid: string) => {
      log.info('channel login', accountid);
      clock.after(0.5, () => ScutPre.send({ ActionId: 1009, accountid, sessionid }));
    },
    PAY: (
      desc: string,
      status: string,
      sum: string,
      chargetype: string,
      customorgerid: string,
      customstring: string,
    ) => this._payBack(customorgerid, { desc, status, sum, chargetype, customorgerid, customstring }),
    LOGINOUT: () => logOut(),
  };
}

export const orvSDK = new OrvSDK('ORVKUtil');
