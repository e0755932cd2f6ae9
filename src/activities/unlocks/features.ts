import type { FeatureRow, TextId } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import type { FeatureList } from '../records';

declare module '../../core/tables/rows' {
  interface Tables {
    taskMXSCRWData: FeatureTaskRow;
  }
}

/** A task that leads to a feature. */
interface FeatureTaskRow {
  rowid: number;
  /** Row of `MissonBassData`. */
  dyid: number;
  /** The amount that it asks for. */
  value: number;
  desid: TextId;
}

/** Of a feature. */
export const Progress = { toCome: 0, running: 1, rewarded: 2 } as const;

/** Of the reward for its tasks. */
export const Reward = { claimable: 1, claimed: 2 } as const;

/** What the server tells of a feature, with its row. */
export type Feature = FeatureList['Items'][number] & { cfg: FeatureRow };

/** Servers list them, but nothing of them is to be seen. */
const UNSEEN = [24, 25, 26];

/** The features in the order in which they open. */
export function inOrder(entries: FeatureList['Items']): Feature[] {
  const features = entries.flatMap((entry) => {
    const cfg = tables.MainOpenData[entry.Id];
    return cfg && !UNSEEN.includes(entry.Id) ? [{ ...entry, cfg }] : [];
  });
  return features.sort(
    ({ cfg: one }, { cfg: other }) => one.openlev - other.openlev || one.rowid - other.rowid,
  );
}
