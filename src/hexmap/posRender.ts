import { Component, isSameTile, type Label, screen } from '#engine';
import type { Cell } from './cells';
import type { mapMgr } from './mapMgr';
import type { miniMap } from './miniMap';

/** Tells which cell lies in the middle of the screen. A tap opens the small map. */
export class posRender extends Component {
  map!: mapMgr;
  posLabel!: Label;
  miniMap!: miniMap;

  private curPos: Cell = { x: 0, y: 0 };

  onClickPosBox(): void {
    this.miniMap.open();
  }

  override update(): void {
    const cell = this.map.scrPosToGridPos(screen.width / 2, screen.height / 2);
    if (!cell || isSameTile(cell, this.curPos)) return;
    this.curPos = cell;
    this.posLabel.text = `${cell.x},${cell.y}`;
  }
}
