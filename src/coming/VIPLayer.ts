/*
 * Types the panel VIPLayer, which takes the server's reply 2244 whole.
 */
import type { GameReplies } from '../core/records';

declare module '../core/panels' {
  interface Panels {
    VIPLayer: { initData(vip: GameReplies[2244]): void };
  }
}
