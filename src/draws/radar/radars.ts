import type { TextKey } from '#engine';
import type { PlayerRecord } from '../../core/records';

export interface RadarKind {
  /** What the server calls it. */
  kind: number;
  /** The nodes of the cost panel that are on while it shows this radar. */
  marker: string;
  /** What its scans take from the player. */
  purse: keyof Pick<PlayerRecord, 'Libattery' | 'Hebattery' | 'Money'>;
  /** How much one scan takes, and how much ten do. */
  once: number;
  tenTimes: number;
  shortage: TextKey;
  /** Its finds count towards a sure SSR. */
  bringsLuck: boolean;
}

// biome-ignore format: one radar a line reads like a table
export const radars: readonly RadarKind[] = [
  { kind: 1, marker: 'type3', purse: 'Libattery', once: 1, tenTimes: 10, shortage: 'ChouJiang.ts3', bringsLuck: false },
  { kind: 2, marker: 'type2', purse: 'Hebattery', once: 1, tenTimes: 10, shortage: 'ChouJiang.ts4', bringsLuck: false },
  { kind: 3, marker: 'type1', purse: 'Money', once: 100, tenTimes: 900, shortage: 'ChouJiang.ts5', bringsLuck: true },
];
