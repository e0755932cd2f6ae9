import { Component, type Label, type Sprite } from '#engine';
import { showPicture } from '../../ui/cells/refill';

/** What an offering yields, while a finger lies on it. */
export class InfoNode extends Component {
  sprite!: Sprite;
  labelCount!: Label;
  labelAdd!: Label;

  initData(resource: number, amount: number, percent: number): void {
    this.node.active = true;
    showPicture(this.sprite, `goods/ui_${resource}`);
    this.labelCount.text = amount;
    this.labelAdd.text = `${percent}%`;
  }
}
