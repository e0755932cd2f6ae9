import { Component, type Tile } from '#engine';
import type { SkirmishReply, WarMapItem, WarMapState } from '../records';

/** What stands on the war map: mines, monsters, boxes, camps, the boss and other players. */
export class MapThings extends Component {
  /** Until a fight's animation has ended, nothing else happens on the map. */
  isFighting = false;
  /** The tile with something on it that was tapped last. */
  _curWorkTile: Tile | null = null;

  private items: readonly WarMapItem[] = [];

  /** Builds and removes things as a new state of the map asks. */
  show({ Items }: WarMapState): void {
    this.items = Items;
  }

  clear(): void {
    this.items = [];
  }

  /** Whether there is something of a kind, see `Thing`. */
  has(type: number): boolean {
    return this.items.some(({ Type }) => Type === type);
  }

  itemOn({ x, y }: Tile): WarMapItem | null {
    return this.items.find((item) => item.X === x && item.Y === y) ?? null;
  }

  /** Whether the figure is out of sight there, as in a camp. */
  hidesFigure(_tile: Tile): boolean {
    return false;
  }

  /** Does what can be done with what stands next to the figure. False where nothing does. */
  workOn(_tile: Tile): boolean {
    return false;
  }

  /** Tells about what stands further away. */
  tellAbout(_tile: Tile): void {}

  askForBoss(): void {}

  /** Shows a fight on a tile, and how it has ended. */
  setBattleResult(_reply: SkirmishReply, _tile: Tile): void {}

  /** A chest opens, and disappears. */
  show_BoxSprite(_tile: Tile): void {}

  /** A crystal has given its power. */
  setOpenBuffBoxResult(_tile: Tile): void {}
}
