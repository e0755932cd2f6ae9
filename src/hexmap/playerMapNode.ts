import { type Button, Component } from '#engine';
import { type Cell, neighbour } from './cells';
import type { mapMgr } from './mapMgr';

/** The player's mark on the world map. It goes from cell to cell, and the fog opens around it. */
export class playerMapNode extends Component {
  map!: mapMgr;

  private curPos: Cell = { x: 0, y: 2 };

  override start(): void {
    this.setGridPos(this.curPos);
  }

  setGridPos(cell: Cell): void {
    this.curPos = cell;
    Object.assign(this.node, this.map.gridPosToWorldPos(cell));
    this.map.clearFogLayer(this.node);
    this.map.CameraSetToTarget(this.node);
  }

  /** `direction` is 1 to 6, clockwise from the top. */
  onClickMove(_button: Button, direction: string): void {
    const next = neighbour(this.curPos, Number(direction));
    if (!this.map.checkGridStop(next)) this.setGridPos(next);
  }
}
