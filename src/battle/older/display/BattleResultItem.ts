import { Component, type Label } from '#engine';

/** How many of something a battle has brought. */
export class BattleResultItem extends Component {
  count = 10;
  countlb!: Label;

  override onLoad(): void {
    this.initData(this.count);
  }

  initData(count: number): void {
    this.count = count;
    this.countlb.text = String(count);
  }
}
