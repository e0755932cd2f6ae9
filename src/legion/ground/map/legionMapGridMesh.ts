import { Component, copy, type Sprite, type TileMap } from '#engine';

/** Lays a grid over a map, one row and one column beyond its edges. */
export class legionMapGridMesh extends Component {
  groundTiled!: TileMap;
  /** What shows on each tile. */
  gridSp!: Sprite;

  override onLoad(): void {
    const { columns, rows } = this.groundTiled;
    for (let x = 0; x <= columns; x += 1) {
      for (let y = 0; y <= rows; y += 1) {
        const cell = copy(this.gridSp.node);
        const place = this.groundTiled.placeOf({ x, y });
        const inWorld = this.groundTiled.node.toWorld(place.x, place.y);
        Object.assign(cell, this.node.fromWorld(inWorld.x, inWorld.y), { active: true });
        this.node.add(cell);
      }
    }
  }
}
