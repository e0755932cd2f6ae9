import { Component, type Label, type Node, type Sprite } from '#engine';
import { add0 } from '../../../core/CommonData/time';
import type { TotemRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { showPicture } from '../../../ui/cells/refill';

/** The icon of a totem: the shape of its place in the colour of its quality, and the sign of its set. */
export class MDItem extends Component {
  levelLabel!: Label;
  bg!: Sprite;
  bg2!: Sprite;
  header!: Sprite;
  /** The frames for the two lowest qualities, and for each one above them. */
  boxUI: string[] = [];
  /** Marks what the monster wears, and what the player has selected. */
  curEquip!: Node;
  selectNode!: Node;

  private data: TotemRecord | null = null;

  initData(totem: TotemRecord): void {
    this.data = totem;
    const { start = 1, location = 1, type = 1 } = tables.TotemData[totem.TotemId] ?? {};
    this.levelLabel.text = totem.Level;
    this.bg.image = this.boxUI[Math.max(0, start - 2)] ?? '';
    showPicture(this.bg2, `tutengIcon/tutengdi_${location}${start > 1 ? `_${start - 1}` : ''}`);
    showPicture(this.header, `tutengIcon/tuteng${add0(type)}`);
  }

  setSelect(isSelected: boolean): void {
    this.selectNode.active = isSelected;
  }

  setCurEquip(isWorn: boolean): void {
    this.curEquip.active = isWorn;
  }

  getData(): TotemRecord | null {
    return this.data;
  }
}
