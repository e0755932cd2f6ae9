import { Component, copy, isSameTile, Label, type Node } from '#engine';
import { type Cell, calHexArea } from './cells';
import type { mapMgr } from './mapMgr';

/** How many cells around it show while no building is chosen. */
const AROUND = 4;

const [FREE, TAKEN, STOPPED] = ['#ffffff', '#00ff00', '#ff0000'];

/** The cursor of the map's editor: cells with their numbers around the mouse. */
export class MapRod extends Component {
  /** What each cell is a copy of; it has a label "posLabel". */
  rodItem!: Node;

  /** The cell under the mouse, once it has been over the map. */
  cell: Cell | null = null;

  private readonly items: Node[] = [];

  /** `covered` are the cells that a building would take. */
  show(map: mapMgr, cell: Cell, covered: readonly Cell[]): void {
    this.cell = cell;
    const middle = Object.assign(this.node, map.gridPosToWorldPos(cell), { active: true });
    for (const item of this.items) item.active = false;
    const cells = covered.length > 0 ? covered : calHexArea(cell, AROUND);
    for (const [index, one] of cells.entries()) {
      const item = this.itemAt(index);
      const place = map.gridPosToWorldPos(one);
      Object.assign(item, { x: place.x - middle.x, y: place.y - middle.y, active: true });
      const label = item.at('posLabel', Label);
      label.text = `${one.x}, ${one.y}`;
      const isTaken = covered.some((other) => isSameTile(other, one));
      label.node.color = map.checkGridStop(one) ? STOPPED : isTaken ? TAKEN : FREE;
    }
  }

  hide(): void {
    this.cell = null;
    this.node.active = false;
  }

  private itemAt(index: number): Node {
    const known = this.items[index];
    if (known) return known;
    const item = copy(this.rodItem);
    this.items.push(item);
    this.node.add(item);
    return item;
  }
}
