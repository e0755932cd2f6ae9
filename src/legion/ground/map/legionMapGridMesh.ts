import { type Brush, Component, Sketch, type Tile, type TileMap } from '#engine';

/** Lays a grid over a map, one row and one column beyond its edges. All in one picture, which costs no time to move. */
export class legionMapGridMesh extends Component {
  groundTiled!: TileMap;

  override onLoad(): void {
    const { width, height } = this.groundTiled.size;
    const { tilewidth, tileheight } = this.groundTiled.data.shape;
    // Room on all sides, so that both have the same middle.
    this.node.fit(width + 2 * tilewidth, height + 2 * tileheight);
    this.node.need(Sketch).paint = (brush) => this.paint(brush);
  }

  private paint(brush: Brush): void {
    const { columns, rows } = this.groundTiled;
    for (let x = 0; x <= columns; x += 1) for (let y = 0; y <= rows; y += 1) this.outline(brush, { x, y });
    brush.strokeStyle = '#fff';
    brush.lineWidth = 4;
    brush.stroke();
  }

  private outline(brush: Brush, tile: Tile): void {
    const { rect } = this.node;
    const { x, y, width, height } = this.groundTiled.boxOf(tile);
    const [left, top] = [x - rect.x, rect.y + rect.height - y - height];
    const slope = (height - this.groundTiled.data.shape.hexsidelength) / 2;
    brush.moveTo(left + width / 2, top);
    brush.lineTo(left + width, top + slope);
    brush.lineTo(left + width, top + height - slope);
    brush.lineTo(left + width / 2, top + height);
    brush.lineTo(left, top + height - slope);
    brush.lineTo(left, top + slope);
    brush.closePath();
  }
}
