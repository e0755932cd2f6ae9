import { clock, loadPrefab, log, type Node, scenes } from '#engine';
import { state } from '../CommonData/state';
import type { loadingpre } from './loadingpre';

const OVERLAY = 'quanquan';
const ORDER = 1000;

const PATIENCE = 1.5;
/** The tutorial must not go on while a reply is missing. */
const TUTORIAL_PATIENCE = 0.1;

/** Shows that one client waits for a reply, on the overlay that a scene has for all of them. */
export class RequestIndicator {
  /** A request was sent, and no reply has come since. */
  _isshow = false;
  private _isOnCreateNode = false;

  /** With an eager one, a request that the handler of a reply sends shows the overlay without another delay. */
  constructor(private readonly eager: boolean) {}

  /** The client says true at each request and false at each reply. */
  showLoading(waiting: boolean): void {
    this._isshow = waiting;
    const patience = state._isNeedGuid ? TUTORIAL_PATIENCE : PATIENCE;
    // With 0, whoever handles the reply has had the time to send another request.
    clock.after(waiting ? patience : 0, () => {
      if (this.eager || this._isshow === waiting) this.getLoadingNode(waiting);
    });
  }

  /** Brings the running scene's overlay up to date. One that is missing is made, where that is allowed. */
  getLoadingNode(mayCreate: boolean): void {
    const overlay = scenes.running.find(OVERLAY);
    if (overlay) this.tell(overlay);
    else if (mayCreate && !this._isOnCreateNode) this.create(scenes.running);
  }

  private async create(scene: Node): Promise<void> {
    log.info('create one');
    this._isOnCreateNode = true;
    try {
      const prefab = await loadPrefab('Copy/loadingpre');
      if (scene.exists) this.tell(scene.find(OVERLAY) ?? place(prefab.create(), scene));
    } catch (error) {
      log.error('the request indicator cannot be shown', error);
    } finally {
      this._isOnCreateNode = false;
    }
  }

  private tell(overlay: Node): void {
    overlay.need<loadingpre>('loadingpre').showLoading(this._isshow);
  }
}

function place(overlay: Node, scene: Node): Node {
  overlay.name = OVERLAY;
  overlay.order = ORDER;
  scene.add(overlay);
  return overlay;
}
