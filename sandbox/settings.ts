import type { Settings } from '../src/settings';

/** A key for nobody but this world and its clients. */
export const worldSignKey = '0123456789abcdef0123456789abcdef';

export const developerAccount = { UserName: 'developer', Pwd: 'developer' };

/** What this world tells its clients: all that they look for on the net is here. */
export function worldSettings(origin: string): Settings {
  return {
    loginServer: `${origin}/login/Service.aspx`,
    chatServer: `${origin}/chat/Service.aspx`,
    backOffice: origin,
    assetHost: origin,
    signKey: worldSignKey,
    gamePage: `${origin}/`,
    shareHost: origin,
    developer: {
      weChat: { ExId: 'developer', OtherInfo: '{"nickname":"Developer"}' },
      account: developerAccount,
    },
  };
}
