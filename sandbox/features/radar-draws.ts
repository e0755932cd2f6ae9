import type { RadarDrawReply } from '../../src/draws/radar/records';
import type { PlayerCall } from '../handlers';
import { Refusal } from '../protocol';

/** The radar finds monsters: one or ten. */
export function drawByRadar(_call: PlayerCall): RadarDrawReply {
  throw new Refusal('雷达还没有修好');
}
