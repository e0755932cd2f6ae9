/*
 * Types levelActivityLayer in Panels, filled from a FeatureList.
 */
import type { FeatureList } from '../home/menu/records';

declare module '../core/panels' {
  interface Panels {
    levelActivityLayer: { initData(features: FeatureList): void };
  }
}
