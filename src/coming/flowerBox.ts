/*
 * Types the panel flowerBox, which must cope without roses and without a player.
 */
import type { PlayerRecord, RosesRecord } from '../core/records';

declare module '../core/panels' {
  interface Panels {
    flowerBox: { initData(roses: RosesRecord | undefined, player: PlayerRecord | null): void };
  }
}
