/*
 * Types the panel fundLayer, which takes its tabs and a page's content separately.
 */
import type { FundReply, TabList } from '../home/menu/records';

declare module '../core/panels' {
  interface Panels {
    fundLayer: { initData(tabs: TabList): void; show_layer(page: FundReply): void };
  }
}
