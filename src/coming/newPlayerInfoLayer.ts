/*
 * Types newPlayerInfoLayer: initData needs a player, while show_layer takes a page whose
 * playerData may be null.
 */
import type { PlayerRecord } from '../core/records';
import type { StatisticsEntry } from '../home/menu/records';

declare module '../core/panels' {
  interface Panels {
    newPlayerInfoLayer: {
      initData(player: PlayerRecord): void;
      show_layer(page: { Items: StatisticsEntry[]; playerData: PlayerRecord | null; LayerId: number }): void;
    };
  }
}
