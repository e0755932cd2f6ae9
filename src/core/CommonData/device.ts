import { log, platform } from '#engine';
import { settings } from '../../settings';
import { state } from './state';

/** As logins tell it: 1 iOS, also in its browsers, 2 the Android app, 3 anything else. */
export function getDeviceType(): number {
  const { shell, phoneBrowser } = platform;
  if (shell?.system === 'ios' || phoneBrowser === 'ios') return 1;
  return shell ? 2 : 3;
}

/** No rule of the shops depends on the system. */
export function getIsIos(): boolean {
  return false;
}

/** The client kind: 1001 on the web pages for phones, else 2001. The server list has entries for each. */
export function getSelectServer(): number {
  state._selectServer = platform.phoneBrowser || platform.address.includes('h5') ? 1001 : 2001;
  log.info('client kind', state._selectServer);
  return state._selectServer;
}

/** The Android app is in test mode where its files hold this marker. */
export function getIsInTest(): boolean {
  return platform.shell?.system === 'android' && platform.shell.hasFile('999.txt');
}

/** Whether the main menu offers the developer console. */
export function getIsTest(): boolean {
  return settings.developer !== null;
}
