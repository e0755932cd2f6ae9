import { bringNews } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';
import { headBarNoBorder } from './headBarNoBorder';

declare module '../../core/panels' {
  interface Panels {
    headBarTemplate1: headBarTemplate1;
  }
}

/** The same with a button that leads back. */
export class headBarTemplate1 extends headBarNoBorder {
  private goBack: (() => void) | null = null;

  override onInitData(): void {
    this.goBack = null;
  }

  override refresh(player: PlayerRecord): void {
    const { goBack } = this;
    super.refresh(player);
    this.goBack = goBack;
  }

  /** What the button does until the screen fills the bar again. Without anything it leads to the last scene. */
  _setClickFunc(goBack: (() => void) | null): void {
    this.goBack = goBack;
  }

  /** By one step, also with a double tap: the button stays where it is, but leads elsewhere then. */
  onClickBackScene(): void {
    if (this.goBack) this.goBack();
    else CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
    bringNews(this.node);
  }
}
