import { copy, type Node } from '#engine';
import { type Cell, calHexArea } from './cells';

/** How many cells around its own each kind of building covers. */
const RADII = [3, 2, 1, 0, 2, 1];

/** Files name the kinds by letters, from this one on. */
export const FIRST_LETTER = 'A'.charCodeAt(0);

/** More than any map has rows. */
const LARGEST = 100_000;

interface Building {
  type: number;
  node: Node;
  area: number;
}

/** What stands on the world map. Several cells can belong to one building. */
export class Buildings {
  private readonly buildings = new Map<number, Building & { cell: Cell }>();
  /** By each cell that is covered: that on which the building stands. */
  private readonly covered = new Map<number, Cell>();
  /** Whether no file holds them as they stand. */
  hasChanged = false;

  constructor(
    /** The children are what buildings are copies of, by their kinds. */
    private readonly templates: Node,
    private readonly ground: Node,
  ) {}

  get all(): Iterable<{ type: number; cell: Cell }> {
    return this.buildings.values();
  }

  /** The kind of the building that stands on a cell, if one does. */
  typeAt(cell: Cell): number | undefined {
    return this.buildings.get(key(cell))?.type;
  }

  covers(cell: Cell): boolean {
    return this.covered.has(key(cell));
  }

  /** Builds where all cells that it takes are free. */
  build(cell: Cell, type: number, place: { x: number; y: number }, isStopped: (cell: Cell) => boolean): void {
    const template = this.templates.children[type];
    const area = radiusOf(type);
    const cells = calHexArea(cell, area);
    if (!template || cells.some(isStopped)) return;
    const node = Object.assign(copy(template), place, { active: true });
    // What stands further down lies in front.
    node.order = -place.y;
    this.ground.add(node);
    this.buildings.set(key(cell), { type, node, area, cell });
    for (const one of cells) this.covered.set(key(one), cell);
    this.hasChanged = true;
  }

  /** Removes the building that covers a cell. */
  remove(cell: Cell): void {
    const own = this.covered.get(key(cell));
    const building = own && this.buildings.get(key(own));
    if (!building) return;
    building.node.destroy();
    this.buildings.delete(key(own));
    for (const one of calHexArea(own, building.area)) this.covered.delete(key(one));
    this.hasChanged = true;
  }

  clear(): void {
    for (const { node } of this.buildings.values()) node.destroy();
    this.buildings.clear();
    this.covered.clear();
  }
}

export function radiusOf(type: number): number {
  return RADII[type] ?? 0;
}

/** Other than a text, it costs nothing to make: whoever saves the map asks for all of its cells. */
function key({ x, y }: Cell): number {
  return x * LARGEST + y;
}
