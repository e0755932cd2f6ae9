import { Component, log, type Node, scenes, type Touch, touchKinds } from '#engine';
import { Scut } from './Scut';
import { ScutPre } from './ScutPre';
import { openLogin } from './session';

const SECONDS_TO_DARK = 2.5;
const SECONDS_TO_TIP = 5;
const SECONDS_TO_NEXT_TIP = 10;

/** Those whose players wait. */
const clients = [Scut, ScutPre];

/** Lies over a whole scene while the player waits for a server, and helps when the wait gets long. */
export class loadingpre extends Component {
  dark!: Node;
  /** Asks whether to go on waiting. */
  tip!: Node;
  /** A mouse that runs while the player waits. */
  runner!: Node;

  showLoading(show: boolean): void {
    log.info(show ? 'showLoading' : 'unshowLoading');
    this.tip.active = false;
    if (!show) {
      this.onPageClose(this.node);
      this.stopTimers();
      return;
    }
    this.onPageOpen(this.node);
    this.dark.active = false;
    // The loading panel of a scene switch has one of its own.
    this.runner.active = !scenes.running.find('Canvas/loadNodeT/loading')?.shown;
    if (!this.hasTimer(this.onShowDark)) this.after(SECONDS_TO_DARK, this.onShowDark);
    if (!this.hasTimer(this.onShowTimeOut)) this.after(SECONDS_TO_TIP, this.onShowTimeOut);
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
    for (const client of clients) if (client.indicator?._isshow) client.Instance().reSend();
    this.after(SECONDS_TO_NEXT_TIP, this.onShowTimeOut);
  }

  /** Button "log out". */
  onClose(): void {
    for (const client of clients) client.indicator?.showLoading(false);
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
