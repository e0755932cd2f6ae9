import { Component, type Label } from '#engine';

/** A line that tells what an attribute of a monster is now, and what it will be. */
export class growUpAttri extends Component {
  /** The name of the attribute and its value. */
  nameLabel!: Label;
  value2!: Label;

  /** Both values are ten-thousandths, shown with one decimal. The suffix "?" says that there is no next value. */
  initData(name: string, value: number, next: number, suffix = ''): void {
    this.arrow.active = true;
    this.show(name, value, next, suffix, 1);
  }

  /** The same with two decimals. It leaves the arrow to the screen. */
  initData3(name: string, value: number, next: number, suffix = ''): void {
    this.show(name, value, next, suffix, 2);
  }

  /** Shows two texts as they are. */
  initData2(name: string, first: string | number, second: string | number): void {
    this.nameLabel.text = `${name} ${first}`;
    this.value2.text = second;
  }

  private show(name: string, value: number, next: number, suffix: string, decimals: number): void {
    const text = (amount: number): string => (amount / 10000).toFixed(decimals);
    if (suffix === '?') {
      this.arrow.active = false;
      this.initData2(name, text(value), '');
    } else this.initData2(name, text(value) + suffix, text(next) + suffix);
  }

  private get arrow() {
    return this.node.at('ui_icon_jhlv');
  }
}
