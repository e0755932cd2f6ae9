import { Component, Node, Sprite, type Tile } from '#engine';
import type { LegionMap } from './LegionMap';

/** Marks the tiles to which the figure can go, and those that are in its way. */
export class StepMarks extends Component {
  static needs = () => [picture(true), picture(false)];

  /** The tiles that are marked now. */
  tiles: readonly Tile[] = [];

  /** One for each tile that was ever marked. */
  private readonly marks = new Map<string, Node>();

  show(map: LegionMap, tiles: readonly Tile[]): void {
    this.hide();
    this.tiles = tiles;
    for (const tile of tiles) {
      const mark = this.markOf(map, tile);
      mark.need(Sprite).image = picture(map.isFree(tile));
      mark.active = true;
    }
  }

  hide(): void {
    for (const mark of this.marks.values()) mark.active = false;
    this.tiles = [];
  }

  private markOf(map: LegionMap, tile: Tile): Node {
    const key = `${tile.x},${tile.y}`;
    const known = this.marks.get(key);
    if (known) return known;
    const mark = Object.assign(new Node(key), map.getNodeInMapPos(tile));
    mark.attach(Sprite);
    this.marks.set(key, mark);
    this.node.add(mark);
    return mark;
  }
}

function picture(isFree: boolean): string {
  return isFree ? 'tileMap/grid2' : 'tileMap/grid3';
}
