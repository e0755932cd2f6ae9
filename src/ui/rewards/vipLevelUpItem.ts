import type { Node } from '#engine';
import { LevelUpBox } from './LevelUpBox';

declare module '../../core/panels' {
  interface Panels {
    vipLevelUpItem: vipLevelUpItem;
  }
}

/** Celebrates a new VIP level. */
export class vipLevelUpItem extends LevelUpBox {
  /** Not filled yet: room for what the level brings. */
  perfabItem: Node | null = null;

  override setData(level: number): void {
    this.appear();
    this.lv2.text = `Lv.${level}`;
  }
}
