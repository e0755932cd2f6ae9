import { Component, type Label, type Sprite } from '#engine';

const DIAMONDS = 10001;

/** What an offering yields, while a finger lies on it. */
export class InfoNode extends Component {
  sprite!: Sprite;
  /** For diamonds, and for everything else. */
  frames: string[] = [];
  labelCount!: Label;
  labelAdd!: Label;

  initData(resource: number, amount: number, percent: number): void {
    this.node.active = true;
    this.sprite.image = this.frames[resource === DIAMONDS ? 0 : 1]!;
    this.labelCount.text = amount;
    this.labelAdd.text = `${percent}%`;
  }
}
