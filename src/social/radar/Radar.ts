import { animate, Component, type DragonBones, type Node, type Prefab, random, screen, to } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { Latest } from '../../core/common/Latest';
import { fight } from './fight';
import { freePlaces } from './free-places';

/** The edges of the screen stay free for the buttons. */
const EDGE = { x: 100, y: 150 };

/** Looks around, and shows whom it has found, each as a blip that can be tapped. */
export abstract class Radar<Found extends { Name: string }> extends Component {
  /** Holds the blips. */
  blips!: Node;
  enemyFight!: Prefab;
  /** Covers the screen while the radar sweeps. */
  radarNode!: Node;
  radarBones!: DragonBones;

  /** Of several scans the last one counts; leaving ends them all. */
  protected readonly scans = new Latest();

  /** Waits for the player to tap a new blip. */
  protected abstract listen(blip: fight<Found>): void;

  override onLoad(): void {
    this.radarNode.on('touchStart', (touch) => touch.stop());
  }

  override onDisable(): void {
    this.scans.forget();
    this.endSweep();
    this.blips.destroyChildren();
  }

  /** Lets them appear one after the other while the radar sweeps, which it does so many times at most. */
  protected async reveal(found: readonly Found[], sweeps: number): Promise<void> {
    const isNewest = this.scans.begin();
    const blips = this.place(found);
    for (const { node } of blips) node.opacity = 0;
    this.radarNode.active = true;
    AudioMng.running.radarButton();
    this.sweep(sweeps, isNewest);
    for (const { node } of blips) {
      await animate(node, to(0.5 + random(), { opacity: 255 }));
      if (!isNewest() || !this.exists) return;
    }
    if (blips.length > 0) this.endSweep();
  }

  /** Shows them at once, in place of all others. */
  protected place(found: readonly Found[]): fight<Found>[] {
    this.blips.destroyChildren();
    const width = screen.width - 2 * EDGE.x;
    const height = screen.height - 2 * EDGE.y;
    const places = freePlaces(found.length, { x: -width / 2, y: -height / 2, width, height });
    return found.map((one, index) => {
      const node = this.enemyFight.create();
      const blip = node.need<fight<Found>>(fight);
      blip.set_type(one);
      blip.setName(one.Name);
      node.moveTo(places[index]!.x, places[index]!.y);
      this.blips.add(node);
      this.listen(blip);
      return blip;
    });
  }

  private async sweep(turns: number, isNewest: () => boolean): Promise<void> {
    for (let turn = 0; turn < turns && this.radarNode.active; turn += 1) {
      await this.radarBones.play('leida');
      if (!isNewest()) return;
    }
    this.endSweep();
  }

  private endSweep(): void {
    AudioMng.running.stopRadar();
    this.radarNode.active = false;
  }
}
