import { Node } from '#engine';
import type { Cell } from './Cell';

/** A place for one cell. Screens put it where they want, keep it and refill it. */
export class CellHolder extends Node {
  /** The cell's own node. The component that fills it has the node's name. */
  curNode!: Node;
  func: ((id: number) => void) | null = null;

  /** Makes the cell tappable: a head for good, anything else until it is refilled. */
  set_finish_fun(react: (id: number) => void): void {
    this.func = react;
    if (!this.curNode.active) return;
    const cell = this.cell();
    cell.show_Item_Btn(true);
    cell.set_finish_fun(react);
  }

  /** 1 is grey, 0 normal. */
  set_Item_hui(state: number): void {
    if (this.curNode.active) this.cell().set_bg_hui(state);
  }

  protected cell<C extends Cell>(): C {
    return this.curNode.need<C>(this.curNode.name);
  }
}
