/*
 * Adds giveshujingLayer to the shared Panels type; it starts from a ConquerorRecord.
 */
import type { ConquerorRecord } from '../home/town/records';

declare module '../core/panels' {
  interface Panels {
    giveshujingLayer: { initData(conqueror: ConquerorRecord): void };
  }
}
