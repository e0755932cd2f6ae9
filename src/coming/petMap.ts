/*
 * Types petMap in Panels; its monsters have the type that GameReplies lists under 2266.
 */
import type { GameReplies } from '../core/records';

declare module '../core/panels' {
  interface Panels {
    petMap: { initData(monsters: GameReplies[2266]): void };
  }
}
