import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { showPicture } from '../../../ui/cells/refill';
import type { LegionTech } from '../../records';
import { getMaxCfg, type TechViewEntry } from './techs';

/** A tech: its picture, its name and how far it has come. */
export class showTechItemDetail extends Component {
  icon!: Sprite;
  lvLabel!: Label;
  nameLabel!: Label;
  selectNode!: Node;

  private entry: TechViewEntry | LegionTech | null = null;

  /** Outside of the lists it is a plain tech, and a tap does nothing. */
  initData(entry: TechViewEntry | LegionTech | null): void {
    this.entry = entry;
    this.node.active = entry !== null;
    if (!entry) return;
    const top = getMaxCfg(entry.TypeId);
    showPicture(this.icon, `keji/ui_keji_100${entry.TypeId}`);
    this.lvLabel.text = `${entry.Level}/${top?.level ?? entry.Level}`;
    this.nameLabel.text = top ? CommonData.set_lg_func(top.tecnameid) : '';
    this.selectNode.active = 'isSelect' in entry && entry.isSelect;
  }

  getData(): TechViewEntry | LegionTech | null {
    return this.entry;
  }

  setIsSelect(isSelect: boolean): void {
    if (this.entry && 'isSelect' in this.entry) this.entry.isSelect = isSelect;
    this.selectNode.active = isSelect;
  }

  onClick(): void {
    const { entry } = this;
    if (!entry || !('Scene' in entry)) return;
    if (!entry.Mode) {
      entry.Scene.onClickTectItem(this);
    } else if (entry.isSelect || entry.Scene.onIsCanSelectItem()) {
      this.setIsSelect(!entry.isSelect);
      entry.Scene.onSelectItem(this);
    }
  }
}
