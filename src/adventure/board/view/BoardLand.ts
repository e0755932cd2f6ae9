import { animate, Component, Node, type Point, Sprite, to, wait } from '#engine';

/** How far the edge of the land shows below it. */
const CLIFF = 36;

const RISE = 0.45;

/** What can grow at each side of a tile, and where: what stands before it has to be low. */
const SIDES = [
  { x: 80, y: -30, kinds: [1, 2, 3] },
  { x: 10, y: -84, kinds: [2, 3] },
  { x: -14, y: 66, kinds: [0, 0, 1, 2] },
  { x: -80, y: -26, kinds: [3, 1, 2] },
];

/** The islands below the tiles. They come out of the clouds piece by piece, as far as the figure can see. */
export class BoardLand extends Component {
  /** Layers, from the lowest on: the line around the land, its edge, its ground, what grows on it, and the mist. */
  shores!: Node;
  soils!: Node;
  meadows!: Node;
  growth!: Node;
  mist!: Node;

  private land = 1;
  private readonly raised = new Set<string>();

  /** Sinks all islands. Those to come belong to this land. */
  begin(land: number): void {
    this.land = land;
    this.raised.clear();
    for (const layer of [this.shores, this.soils, this.meadows, this.growth, this.mist])
      layer.destroyChildren();
  }

  /** Raises the land around a place, once. `open` tells at which sides there is no tile. */
  raise({ x, y }: Point, open: readonly boolean[], delay: number): void {
    const key = `${x},${y}`;
    if (this.raised.has(key)) return;
    this.raised.add(key);
    const path = `copyGrid/land/${this.land}`;
    // The same at every visit.
    const seed = Math.abs(Math.round(7 * x + 13 * y));
    this.add(this.shores, 'copyGrid/land/shore', x, y, delay);
    this.add(this.shores, 'copyGrid/land/shore', x, y - CLIFF, delay);
    this.add(this.soils, `${path}/soil`, x, y - CLIFF, delay);
    this.add(this.meadows, `${path}/grass${seed % 3}`, x, y, delay);
    for (const [side, { x: dx, y: dy, kinds }] of SIDES.entries()) {
      const roll = (seed * (side + 3)) % 11;
      if (open[side] && roll < 7)
        this.plant(`${path}/grows${kinds[roll % kinds.length]}`, x + dx, y + dy, delay);
    }
    if (delay > 0) this.clearMist(x, y, delay);
  }

  private add(layer: Node, image: string, x: number, y: number, delay: number): Node {
    const node = Object.assign(new Node('piece'), { x, y });
    layer.add(node);
    node.attach(Sprite, { image });
    if (delay === 0) return node;
    node.opacity = 0;
    animate(node, wait(delay), to(RISE, { opacity: 255 }));
    return node;
  }

  private plant(image: string, x: number, y: number, delay: number): void {
    const plant = this.add(this.growth, image, x, y, delay);
    plant.anchorY = 0;
    // The nearer ones stand before the others.
    plant.order = -Math.round(y);
    if (delay === 0) return;
    plant.scaleY = 0;
    animate(plant, wait(delay + 0.15), to(0.4, { scaleY: 1 }, 'backOut'));
  }

  private clearMist(x: number, y: number, delay: number): void {
    const cloud = this.add(this.mist, 'copyGrid/cloud', x, y, 0);
    Object.assign(cloud, { scale: 1.3, opacity: 0 });
    const side = x % 2 ? 60 : -60;
    animate(
      cloud,
      wait(Math.max(0, delay - 0.1)),
      to(0.12, { opacity: 235 }),
      to(0.75, { x: x + side, y: y + 30, scale: 1.9, opacity: 0 }, 'quadOut'),
      () => cloud.destroy(),
    );
  }
}
