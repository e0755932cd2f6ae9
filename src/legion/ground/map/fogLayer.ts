import { type Brush, Component, type Node, type Point, Sketch, type Touch } from '#engine';

/** Seconds from one look around to the next. */
const PAUSE = 0.5;

/** How much further the figure explores than it sees. */
const EXPLORED = 100;

/** What lies where the player has never been, and where he sees nothing now. */
const UNKNOWN = 'rgba(18, 24, 40, .8)';
const VEIL = 'rgba(18, 24, 40, .4)';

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
  private readonly explored: Point[] = [];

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
    const { rect } = this.node;
    const fill = (colour: string) => {
      brush.fillStyle = colour;
      brush.fillRect(0, 0, rect.width, rect.height);
    };
    const clear = ({ x, y }: Point, radius: number) => {
      const [left, top] = [x - rect.x, rect.y + rect.height - y];
      const shine = brush.createRadialGradient(left, top, radius * 0.7, left, top, radius);
      shine.addColorStop(0, '#000');
      shine.addColorStop(1, 'rgba(0, 0, 0, 0)');
      brush.fillStyle = shine;
      brush.fillRect(left - radius, top - radius, 2 * radius, 2 * radius);
    };
    fill(UNKNOWN);
    brush.globalCompositeOperation = 'destination-out';
    for (const place of this.explored) clear(place, this.cr + EXPLORED);
    brush.globalCompositeOperation = 'destination-over';
    fill(VEIL);
    brush.globalCompositeOperation = 'destination-out';
    for (const place of this.sight) clear(place, this.cr);
  }
}

function distance(one: Point, other: Point): number {
  return Math.hypot(one.x - other.x, one.y - other.y);
}
