import {
  type Clips,
  Component,
  clock,
  type DragonBones,
  insist,
  loadPrefab,
  log,
  type Node,
  scenes,
  store,
} from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { Scut } from '../core/net/Scut';
import { Scut2 } from '../core/net/Scut2';
import { ScutPre } from '../core/net/ScutPre';
import { apkSDK, StoreChannel } from '../core/SDKs/apkSDK';
import { loadTablesAhead } from '../core/tables/tables';
import { phrase } from '../texts/phrases';
import type { hotupdate } from './hotupdate';
import type { Loading } from './Loading';

/** The stores that want to be seen first, and for how long. */
const SPLASHING: (StoreChannel | null)[] = [StoreChannel.SSJJ, StoreChannel.BILI, StoreChannel.QUICK];
const SPLASH_SECONDS = 2;

/** The game's very first screen: the logo plays, the app brings itself up to date, and the login screens load. */
export class Login extends Component {
  /** Shows how far the login screens have come. */
  loadingbg!: Loading;
  /** The curtain behind the logo. Its clip lifts it. */
  armorbg!: Clips;
  armornode!: DragonBones;
  updatenode!: hotupdate;
  blackMask!: Node;
  /** The store's picture, over everything. */
  qDLogin!: Node;

  private _openTime = 0;

  override onLoad(): void {
    this.blackMask.active = false;
    CommonData.speak(store.get('language'));
    // Whoever comes back here has left the game: what is still on its way must not lead into it.
    for (const client of [Scut, ScutPre, Scut2]) client.leave();
    const splashes = SPLASHING.includes(apkSDK.ins.QD);
    this.qDLogin.active = splashes;
    this.armorbg.node.active = !splashes;
    if (splashes) this.after(SPLASH_SECONDS, this.endSplash);
    this.playLogo();
    this.loadAhead();
  }

  override onEnable(): void {
    this._openTime = Math.round(clock.now() / 1000);
  }

  override onDestroy(): void {
    this._openTime = Math.round(clock.now() / 1000) - this._openTime;
    CommonData.addLoadingTime(this._openTime, 'Login');
  }

  /** What the login begins with comes while the logo plays. What fails here is loaded, and told, when it is needed. */
  private async loadAhead(): Promise<void> {
    await Promise.allSettled([scenes.preload('LogRegister'), loadPrefab('prefabs/userAgreement')]);
    if (this.exists) loadTablesAhead();
  }

  private endSplash(): void {
    this.qDLogin.active = false;
    this.armorbg.node.active = true;
  }

  private async playLogo(): Promise<void> {
    AudioMng.running.playLogo();
    // A game without its logo is still a game.
    if (this.armornode.figure) await this.armornode.play('logodonghua');
    await this.armorbg.play();
    this.onFinish();
  }

  onFinish(): void {
    this.armorbg.node.active = false;
    AudioMng.running.playloginMusic();
    this.updatenode.initUpdate(this.autoToHomePage, this);
  }

  async autoToHomePage(): Promise<void> {
    this.loadingbg.setPer(0);
    this.loadingbg.node.active = true;
    await scenes
      .preload('LogRegister', (completed, total) => this.showProgress(completed, total))
      .catch((error) => log.error(error));
    // Unless something else has led away from here.
    insist(async () => this.exists && scenes.load('LogRegister'));
  }

  private showProgress(completed: number, total: number): void {
    this.loadingbg.setPer(Math.round((completed / total) * 100));
    this.loadingbg.detailLabel.text = CommonData.replaceStr(
      phrase([
        '正在加载场景：{0}/{1}(不消耗流量)',
        '正在載入場景：{0}/{1}(不消耗流量)',
        'Loading the scene: {0} of {1} (uses no mobile data)',
      ]),
      completed,
      total,
    );
  }

  // For buttons that lead past the login screens

  onLoadBattle(): void {
    this.loadingbg.node.active = true;
    CommonData.onShowNextScene('Battle');
  }

  onLoadCity(): void {
    CommonData.onShowNextScene('Home_tribal_scene');
  }
}
