import { Component, type Label, log, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { TotemRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { showPicture } from '../../ui/cells/refill';

/** One of the six places for totems. They stand in a ring. */
export class totemItemPos extends Component {
  /** Shows only while a totem is here. */
  totemRect!: Node;
  totemIcon!: Sprite;
  picImg!: Sprite;
  levelLabel!: Label;
  /** The frames for the two lowest qualities, and for each one above them. */
  boxSpriteFrame: string[] = [];

  private callback: ((place: string) => void) | null = null;

  initData(totem: Pick<TotemRecord, 'TotemId' | 'Level'> | null = null): void {
    this.totemRect.active = totem !== null;
    if (!totem) return;
    const quality = tables.TotemData[totem.TotemId]?.start ?? 1;
    const item = CommonData.getItemCfg(totem.TotemId);
    if (!item) log.info('缺失配置:', totem.TotemId);
    this.levelLabel.text = totem.Level;
    this.totemIcon.image = this.boxSpriteFrame[Math.max(0, quality - 2)] ?? '';
    showPicture(this.picImg, item?.pic);
  }

  /** Marks the place, as one that could hold a totem or one that is chosen. */
  setAddButtonVisible(count: number): void {
    this.node.at('ui_icon_add').active = count !== 0;
  }

  /** Gets the name of the place, "1" to "6", when the player taps it. */
  setCallBack(react: (place: string) => void): void {
    this.callback = react;
  }

  onClick(): void {
    this.callback?.(this.node.name);
  }
}
