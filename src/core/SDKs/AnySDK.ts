import { clock, log, platform, type SharePlugin, type UserPlugin } from '#engine';
import { settings } from '../../settings';
import { phrase } from '../../texts/phrases';
import { DOUBLE_TAP, OneAtATime } from '../common/OneAtATime';
import { Scut } from '../net/Scut';

declare module '../records' {
  interface GameReplies {
    1014: null;
  }
}

type LoginCallback = (userId: string, userInfo: string) => void;

/** The share picture has this long to arrive. */
const DOWNLOAD_SECONDS = 3;

/** What the phone app offers beside the stores: logins with WeChat, sharing, and purchases in the App Store. */
class Agent {
  _logincallback: LoginCallback | null = null;
  _user_plugin: UserPlugin | null = null;
  _loginOK = false;
  /** Until WeChat opens nothing shows, and players tap once more. */
  private readonly sharing = new OneAtATime(DOUBLE_TAP);

  /** Some services want to be started, or to know the device; none of the present ones. */
  init(): void {}
  registPushId(): void {}

  login(callback: LoginCallback): void {
    this._logincallback = callback;
    const plugin = platform.shell?.userPlugin;
    if (!plugin) return;
    this._user_plugin = plugin;
    plugin.listen((code, message) => this.onUserResult(code, message));
    plugin.login();
  }

  /** Whoever knows the user's id can log in with it, so the log does not. */
  onUserResult(code: string, message: string): void {
    log.info('on user result action.');
    log.info('msg:', message);
    log.info('code:', code);
    const plugin = this._user_plugin;
    if (code !== 'success' || !plugin) return;
    this._loginOK = true;
    this._logincallback?.(plugin.userId(), plugin.userInfo());
  }

  /** Null where the app has none. Only those who have logged in with WeChat in this run can share. */
  get sharePlugin(): SharePlugin | null {
    return this._loginOK ? (platform.shell?.sharePlugin ?? null) : null;
  }

  share(): void {
    const plugin = this.sharePlugin;
    if (!plugin) return;
    this.sharing.run(async () => {
      plugin.listen((code, message) => this.onShareResult(code, message));
      const picture = this.saveImage() ?? '';
      await clock.wait(platform.shell?.system === 'ios' ? 0 : DOWNLOAD_SECONDS);
      plugin.share({
        title: phrase([
          'Vellomar 是一个神奇的 游戏',
          'Vellomar 是一個神奇的 遊戲',
          'Vellomar is a magical game',
        ]),
        url: settings.gamePage,
        text: phrase([
          'Vellomar 有很多很萌的怪物',
          'Vellomar 有很多很萌的怪物',
          'Vellomar is full of cute monsters',
        ]),
        mediaType: '2',
        shareTo: '1',
        thumbImage: picture,
        imagePath: picture,
      });
    });
  }

  onShareResult(code: string, message: string): void {
    log.info('share result, resultcode:', code, ', msg: ', message);
  }

  /** The path of the picture to share; null in browsers. */
  saveImage(): string | null {
    return platform.shell && this.getNetFileData();
  }

  /** One app ships the picture, the other fetches it: it may still be on its way then. */
  getNetFileData(): string {
    const { shell } = platform;
    if (shell?.system === 'ios') return 'monster_icon127.jpg';
    return shell?.download(`${settings.shareHost}/upload2/monster_icon127.png`, 'temp.png') ?? '';
  }

  /** Writes a small picture of the running scene into a file. */
  async screenShot(path: string): Promise<void> {
    const picture = await platform.photograph(127, 0.1);
    if (picture) platform.shell?.saveFile(path, picture);
  }

  appStorePay(product: string): void {
    platform.shell?.callNative('IAPPayClass', 'Pay:', 's', product);
  }

  /** The game server has the App Store confirm the receipt. */
  onAppStorePayResult(receipt: string): void {
    if (receipt === 'error') {
      log.info('支付失败 !');
      return;
    }
    log.info('App Store: paid');
    Scut.send({ ActionId: 1014, OrderInfo: receipt });
  }
}

export const AnySDK = new Agent();
