import { Component } from '#engine';
import type { barNode } from './barNode';

/** Tells how high a monster flies (mode 0), or how high it reaches (mode 1). */
export class barRect extends Component {
  itemList: barNode[] = [];

  setState(mode: 0 | 1, height: number): void {
    for (const [index, item] of this.itemList.entries()) {
      item.setState(mode === 0 ? index === height : index <= height);
    }
  }
}
