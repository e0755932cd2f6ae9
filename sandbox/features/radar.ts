import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { idleCaptives, laborOf } from './prison';

export const game: GameHandlers = {
  /** Whom the radar finds, and what the captives work at. */
  2024: (call) => {
    const labor = laborOf(call);
    return { Items: [], CurPrison: call.player.captives.length, LeftCount: 0, MaxCount: 0, ...labor };
  },

  /** The captives that can be put to work; with `Result` the end of a capture. */
  2026: (call) => {
    if (call.fields.has('Result')) throw new Refusal('战斗已经结束');
    return idleCaptives(call);
  },
};
