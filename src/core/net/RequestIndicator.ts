import { clock, loadPrefab, log, type Node, scenes } from '#engine';
import type { loadingpre } from '../../ui/loading/loadingpre';
import { state } from '../CommonData/state';

const OVERLAY = 'quanquan';
const ORDER = 1000;

const PATIENCE = 1.5;
/** The tutorial must not go on while a reply is missing. */
const TUTORIAL_PATIENCE = 0.1;

/** Whoever sends requests for a player who waits for the replies. */
interface Waiting {
  readonly isWaiting: boolean;
  reSend(): void;
}

/** Shows that the player waits for a server, on an overlay that each scene gets when it first needs one. */
export class RequestIndicator {
  private readonly senders = new Set<Waiting>();
  private _isOnCreateNode = false;

  /** At each request. The overlay comes when the reply is late; until the last one is there, it stays as it is. */
  expect(sender: Waiting, isMissing: () => boolean): void {
    this.senders.add(sender);
    clock.after(state._isNeedGuid ? TUTORIAL_PATIENCE : PATIENCE, () => {
      if (isMissing()) this.getLoadingNode();
    });
  }

  /** At each reply. Whoever handles it has the time to send another request. */
  onReply(): void {
    clock.after(0, () => {
      if (!this.isWaiting) scenes.running.find(OVERLAY)?.need<loadingpre>('loadingpre').showLoading(false);
    });
  }

  /** Sends again what the player waits for. */
  reSend(): void {
    for (const sender of this.waiting) sender.reSend();
  }

  /** Whether the player waits for any reply. */
  get isWaiting(): boolean {
    return this.waiting.length > 0;
  }

  private get waiting(): Waiting[] {
    return [...this.senders].filter(({ isWaiting }) => isWaiting);
  }

  /** Shows the running scene's overlay. One that is missing is made. */
  private async getLoadingNode(): Promise<void> {
    const overlay = scenes.running.find(OVERLAY) ?? (await this.create());
    if (this.isWaiting) overlay?.need<loadingpre>('loadingpre').showLoading(true);
  }

  private async create(): Promise<Node | null> {
    if (this._isOnCreateNode) return null;
    log.info('create one');
    this._isOnCreateNode = true;
    try {
      const overlay = (await loadPrefab('Copy/loadingpre')).create();
      overlay.name = OVERLAY;
      overlay.order = ORDER;
      scenes.running.add(overlay);
      return overlay;
    } catch (error) {
      log.error('the request indicator cannot be shown', error);
      return null;
    } finally {
      this._isOnCreateNode = false;
    }
  }
}

export const indicator = new RequestIndicator();
