import {
  animate,
  Component,
  type DragonBones,
  type Node,
  type Point,
  type Prefab,
  random,
  screen,
  to,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { Latest } from '../../core/common/Latest';
import { fight } from './fight';
import { freePlaces } from './free-places';

/** The edges of the screen stay free for the buttons. */
const EDGE = { x: 100, y: 150 };

/** Looks around, and shows whom it has found, each as a blip that can be tapped. */
export abstract class Radar<Found> extends Component {
  /** Holds the blips. */
  blips!: Node;
  enemyFight!: Prefab;
  /** Covers the screen while the radar sweeps. */
  radarNode!: Node;
  radarBones!: DragonBones;

  /** Of several scans the last one counts; leaving ends them all. */
  protected readonly scans = new Latest();

  /** Lets a new blip tell what it has found, and wait for the player to tap it. */
  protected abstract prepare(blip: fight<Found>): void;

  override onLoad(): void {
    this.radarNode.on('touchStart', (touch) => touch.stop());
  }

  override onDisable(): void {
    this.scans.forget();
    this.endSweep();
    this.blips.destroyChildren();
  }

  /** Lets them appear one after the other while the radar sweeps, which it does so many times at most. */
  protected async reveal(found: readonly Found[], sweeps = Number.POSITIVE_INFINITY): Promise<void> {
    const isNewest = this.scans.begin();
    const blips = this.place(found);
    for (const { node } of blips) node.opacity = 0;
    this.sweep(sweeps);
    for (const blip of blips) {
      await this.appear(blip);
      if (!isNewest() || !this.exists) return;
    }
    if (blips.length > 0) this.endSweep();
  }

  /** Settles when the next one can appear. */
  protected appear({ node }: fight<Found>): Promise<void> {
    return animate(node, to(0.5 + random(), { opacity: 255 }));
  }

  /** Shows them at once, in place of all others. */
  protected place(found: readonly Found[]): fight<Found>[] {
    this.blips.destroyChildren();
    const places = this.choosePlaces(found.length);
    return found.map((one, index) => {
      const node = this.enemyFight.create();
      const blip = node.need<fight<Found>>(fight);
      blip.set_type(one);
      node.moveTo(places[index]!.x, places[index]!.y);
      this.blips.add(node);
      this.prepare(blip);
      return blip;
    });
  }

  protected choosePlaces(count: number): Point[] {
    const width = screen.width - 2 * EDGE.x;
    const height = screen.height - 2 * EDGE.y;
    return freePlaces(count, { x: -width / 2, y: -height / 2, width, height });
  }

  protected async sweep(turns = Number.POSITIVE_INFINITY): Promise<void> {
    this.radarNode.active = true;
    AudioMng.running.radarButton();
    if (turns === Number.POSITIVE_INFINITY) {
      this.radarBones.play('leida', { loop: true });
      return;
    }
    for (let turn = 0; turn < turns; turn += 1) await this.radarBones.play('leida');
    this.endSweep();
  }

  protected endSweep(): void {
    AudioMng.running.stopRadar();
    this.radarNode.active = false;
  }
}
