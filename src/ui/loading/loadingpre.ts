import { Component, log, type Node, scenes, type Touch, touchKinds } from '#engine';
import { indicator } from '../../core/net/RequestIndicator';
import { openLogin } from '../../core/net/session';

const SECONDS_TO_DARK = 2.5;
const SECONDS_TO_TIP = 5;
const SECONDS_TO_NEXT_TIP = 10;

/** Lies over a whole scene while the player waits for a server, and helps when the wait gets long. */
export class loadingpre extends Component {
  dark!: Node;
  /** Asks whether to go on waiting. */
  tip!: Node;
  /** A mouse that runs while the player waits. */
  runner!: Node;

  /** Told again, it goes on as it is: the player may be about to answer the question. */
  showLoading(show: boolean): void {
    // The loading panel of a scene switch has one of its own.
    this.runner.active = !scenes.running.find('Canvas/loadNodeT/loading')?.shown;
    if (show === this.node.active) return;
    log.info(show ? 'showLoading' : 'unshowLoading');
    this.tip.active = false;
    this.dark.active = false;
    if (show) {
      this.onPageOpen(this.node);
      this.after(SECONDS_TO_DARK, this.onShowDark);
      this.after(SECONDS_TO_TIP, this.onShowTimeOut);
    } else {
      this.onPageClose(this.node);
      this.stopTimers();
    }
  }

  onShowDark(): void {
    this.dark.active = true;
  }

  /** The war map asks its server all the time and needs nobody's help. */
  onShowTimeOut(): void {
    this.tip.active = scenes.running.name !== 'NewLegionGround';
  }

  /** Button "try again". */
  onRestConnect(): void {
    this.tip.active = false;
    indicator.reSend();
    this.after(SECONDS_TO_NEXT_TIP, this.onShowTimeOut);
  }

  /** Button "log out". */
  onClose(): void {
    this.showLoading(false);
    openLogin();
  }

  /** Shows a node that keeps all touches from what lies below it. */
  onPageOpen(page: Node): void {
    if (page.active) return;
    page.active = true;
    for (const kind of touchKinds) page.on(kind, this.onPageEvent, this);
  }

  onPageClose(page: Node): void {
    if (!page.active) return;
    page.active = false;
    for (const kind of touchKinds) page.off(kind, this.onPageEvent, this);
  }

  onPageEvent(touch: Touch): void {
    touch.stop();
  }
}
