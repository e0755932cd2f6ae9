/*
 * Types welfareLayer in Panels; show_layer takes an unknown page, which must be narrowed before
 * use.
 */
import type { TabList } from '../home/menu/records';

declare module '../core/panels' {
  interface Panels {
    welfareLayer: { initData(tabs: TabList): void; show_layer(page: unknown): void };
  }
}
