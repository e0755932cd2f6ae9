import type { playerInfoBox } from '../information/playerInfoBox';
import { headBarNoBorder } from './headBarNoBorder';

/** The currencies above a popup. It explains those that the player presses. */
export class frameUI extends headBarNoBorder {
  infoBox!: playerInfoBox;

  override showInfo(text: string, x: number): void {
    this.infoBox.showAt(x, text);
  }

  override unShowInfo(): void {
    this.infoBox.hide();
  }
}
