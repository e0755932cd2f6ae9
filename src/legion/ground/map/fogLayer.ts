import { type Brush, Component, type Node, type Point, Sketch, type Touch } from '#engine';

/** Seconds from one look around to the next. */
const PAUSE = 0.5;

/** How much further the figure explores than it sees. */
const EXPLORED = 100;

/** Clouds lie where the player has never been, and a thin mist where he sees nothing now. The land shines through. */
const SKY = 'rgb(74, 104, 133)';
const CLOUD = 'rgb(104, 136, 164)';
const SHINE = 'rgba(0, 0, 0, .16)';
const MIST = 'rgba(38, 66, 96, .42)';

/** From one cloud to the next. */
const CLOUDS = 150;

/**
 * Fog lies over the war map. The player sees what is around his figure and some buildings, and remembers the ground that
 * he has come near to. Only what he sees answers to a tap.
 */
export class fogLayer extends Component {
  /** How far one sees. */
  cr = 10;
  playerNode: Node | null = null;

  private readonly targetList: Node[] = [];
  private updateTimer = 0;
  /** Where the player can see since the last look around, and where he has been. */
  private sight: Point[] = [];
  private explored: Point[] = [];

  override onLoad(): void {
    this.node.need(Sketch).paint = (brush) => this.paint(brush);
  }

  setPlayerNode(node: Node): void {
    this.playerNode = node;
  }

  /** Shows what is around a node, too. */
  addTarget(node: Node): void {
    this.targetList.push(node);
  }

  /** The player is on another land. He looks around at once. */
  forget(): void {
    this.explored = [];
    this.sight = [];
    this.updateTimer = PAUSE;
  }

  /** Whether the player sees what he has tapped. */
  checkClickPoint({ x, y }: Touch): boolean {
    if (!this.node.active) return true;
    const point = this.node.fromWorld(x, y);
    return this.sight.some((middle) => distance(middle, point) <= this.cr);
  }

  override update(seconds: number): void {
    this.updateTimer += seconds;
    if (this.updateTimer < PAUSE) return;
    this.updateTimer = 0;
    if (!this.playerNode) return;
    const sight = [this.playerNode, ...this.targetList].map((node) => this.placeOf(node));
    const isSame = sight.every((place, at) => this.sight[at] && distance(this.sight[at], place) < 1);
    if (isSame && sight.length === this.sight.length) return;
    this.sight = sight;
    const [own] = sight;
    if (own && !this.explored.some((place) => distance(place, own) < 1)) this.explored.push(own);
    this.node.need(Sketch).redraw();
  }

  private placeOf(node: Node): Point {
    const { x, y } = node.toWorld();
    return this.node.fromWorld(x, y);
  }

  private paint(brush: Brush): void {
    const { width, height } = this.node.rect;
    paintClouds(brush, width, height);
    brush.globalCompositeOperation = 'destination-out';
    cover(brush, SHINE, width, height);
    for (const place of this.explored) this.clear(brush, place, this.cr + EXPLORED);
    brush.globalCompositeOperation = 'destination-over';
    cover(brush, MIST, width, height);
    brush.globalCompositeOperation = 'destination-out';
    for (const place of this.sight) this.clear(brush, place, this.cr);
    brush.globalCompositeOperation = 'source-over';
    paintEdges(brush, width, height);
  }

  private clear(brush: Brush, { x, y }: Point, radius: number): void {
    const { rect } = this.node;
    const [left, top] = [x - rect.x, rect.y + rect.height - y];
    const shine = brush.createRadialGradient(left, top, radius * 0.7, left, top, radius);
    shine.addColorStop(0, '#000');
    shine.addColorStop(1, 'rgba(0, 0, 0, 0)');
    brush.fillStyle = shine;
    brush.fillRect(left - radius, top - radius, 2 * radius, 2 * radius);
  }
}

/** The last pixels reach past the edges. */
function cover(brush: Brush, colour: string, width: number, height: number): void {
  brush.fillStyle = colour;
  brush.fillRect(0, 0, width + CLOUDS, height + CLOUDS);
}

/** The same ones each time, in shifted rows. */
function paintClouds(brush: Brush, width: number, height: number): void {
  cover(brush, SKY, width, height);
  brush.fillStyle = CLOUD;
  for (let y = 0, row = 0; y < height + CLOUDS; y += CLOUDS * 0.6, row += 1) {
    for (let x = (row % 2) * CLOUDS * 0.7, column = 0; x < width + CLOUDS; x += CLOUDS * 1.4, column += 1) {
      const size = CLOUDS * (0.3 + 0.07 * ((3 * column + 5 * row) % 4));
      brush.beginPath();
      brush.ellipse(x, y, size * 1.5, size * 0.6, 0, 0, 2 * Math.PI);
      brush.ellipse(x - size * 0.2, y - size * 0.4, size * 0.7, size * 0.6, 0, 0, 2 * Math.PI);
      brush.fill();
    }
  }
}

/** The land ends in clouds. */
function paintEdges(brush: Brush, width: number, height: number): void {
  brush.fillStyle = CLOUD;
  const puff = (x: number, y: number) => {
    brush.beginPath();
    brush.arc(x, y, CLOUDS, 0, 2 * Math.PI);
    brush.fill();
  };
  for (let x = 0; x < width + CLOUDS; x += CLOUDS * 0.9) for (const y of [0, height]) puff(x, y);
  for (let y = 0; y < height + CLOUDS; y += CLOUDS * 0.9) for (const x of [0, width]) puff(x, y);
}

function distance(one: Point, other: Point): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}
