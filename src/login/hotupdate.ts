import { type AssetUpdater, Component, clock, log, platform, sound, store, type UpdateEvent } from '#engine';
import { CommonData } from '../core/CommonData';
import { md5 } from '../core/net/md5';
import { settings } from '../settings';
import { phrase } from '../texts/phrases';
import type { Loading } from './Loading';

type Progress = Extract<UpdateEvent, { kind: 'progress' }>;

const MOST_FAILURES = 99;
const MEGABYTE = 1024 * 1024;

/**
 * Brings the phone app's assets up to date before the game starts. Whatever goes wrong, the game starts with the
 * assets it has.
 */
export class hotupdate extends Component {
  /** The progress page; it shows as soon as there is something to download. */
  updateBar!: Loading;

  private callback = (): void => {};
  private sender: object = this;
  /** At work, until the game may start. */
  private updater: AssetUpdater | null = null;
  private _failCount = 0;
  private _lastDownloadTime = 0;
  private _lastDownloadedBytes = 0;

  /** Calls back, once, when the game may start. After an update it starts anew instead. */
  initUpdate(callback: () => void, sender: object): void {
    this.callback = callback;
    this.sender = sender;
    this.updater = platform.shell?.updater ?? null;
    if (!this.updater) {
      this.startGame();
      return;
    }
    this.updater.start({
      manifest: 'project.manifest',
      storage: `${this.updater.folder}remote`,
      // Operators also go back to an older version.
      compareVersions: (local, remote) => (local === remote ? 0 : -1),
      accepts: isOwnAddress,
      verify: (file, asset) => staysInside(asset.path) && this.calculateMD5(file) === asset.md5,
      onEvent: (event) => this.onUpdate(event),
    });
  }

  startGame(): void {
    this.stop();
    this.callback.call(this.sender);
  }

  calculateMD5(file: Uint8Array): string {
    return md5(file);
  }

  override onDestroy(): void {
    this.stop();
  }

  private stop(): void {
    this.updater?.stop();
    this.updater = null;
  }

  private onUpdate(event: UpdateEvent): void {
    if (!this.updater) return;
    switch (event.kind) {
      case 'noLocalManifest':
      case 'manifestDownloadFailed':
      case 'manifestInvalid':
      case 'upToDate':
        log.info('no update of the assets:', event.kind);
        this.startGame();
        break;
      case 'progress':
        this.updateBar.node.active = true;
        this.updateTime(event);
        break;
      case 'assetFailed':
      case 'decompressionFailed':
        log.error(`${event.kind}: ${event.path}`, event.reason);
        break;
      case 'failed':
        this.tryAgain(this.updater);
        break;
      case 'finished':
        this.startAnew(this.updater, event.searchPaths);
    }
  }

  updateTime({ percent, downloadedBytes, totalBytes }: Progress): void {
    const now = clock.now() / 1000;
    // Two reports can come within the same millisecond.
    const seconds = Math.max(now - this._lastDownloadTime, 0.001);
    const speed = (downloadedBytes - this._lastDownloadedBytes) / 1024 / seconds;
    this._lastDownloadTime = now;
    this._lastDownloadedBytes = downloadedBytes;
    this.updateBar.setPer(Math.floor(100 * percent));
    this.updateBar.detailLabel.text = CommonData.replaceStr(
      phrase([
        '正在下载：下载差异文件[{0}MB/{1}MB]，当前下载速度：{2}KB/s',
        '正在下載：下載差異檔案[{0}MB/{1}MB]，目前下載速度：{2}KB/s',
        'Downloading the update: {0} of {1} MB, {2} KB/s',
      ]),
      (downloadedBytes / MEGABYTE).toFixed(2),
      (totalBytes / MEGABYTE).toFixed(2),
      speed.toFixed(0),
    );
  }

  private tryAgain(updater: AssetUpdater): void {
    this._failCount += 1;
    if (this._failCount < MOST_FAILURES) {
      updater.retry();
      return;
    }
    this._failCount = 0;
    this.startGame();
  }

  /** The app looks for its files in these folders first, also when it starts the next time. */
  private startAnew(updater: AssetUpdater, folders: string[]): void {
    this.stop();
    const searchPaths = [...folders, ...updater.searchPaths];
    store.set('HotUpdateSearchPaths', JSON.stringify(searchPaths));
    updater.searchPaths = searchPaths;
    sound.stopAll();
    platform.shell?.restart();
  }
}

/** New code comes from one place, and nobody on the way can change it. */
function isOwnAddress(address: string): boolean {
  return settings.assetHost.startsWith('https://') && address.startsWith(`${settings.assetHost}/`);
}

/** Whether a file of the manifest lies in the download folder. */
function staysInside(path: string): boolean {
  return !/^[/\\]|^\w+:|(^|[/\\])\.\.([/\\]|$)/.test(path);
}
