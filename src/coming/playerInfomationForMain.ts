/*
 * Types playerInfomationForMain in Panels, which shows its layoutNode to callers besides taking a
 * player.
 */
import type { Node } from '#engine';
import type { PlayerRecord } from '../core/records';

declare module '../core/panels' {
  interface Panels {
    playerInfomationForMain: { layoutNode: Node; initData(player: PlayerRecord): void };
  }
}
