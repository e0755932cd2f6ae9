import { animate, by, Component, screen, stopMotions } from '#engine';

/** How far below the top of the screen the lowest sign of a tall unit begins, so that some more fit below the clock. */
const FROM_TOP = 210;

/** How fast a sign makes room, in units a second. */
const HASTE = 600;

/** How far newer signs push one up until it begins to fade, and until it is gone: still below the clock. */
const FADES = 110;
const GONE = 160;

/** All that float at present: looking for them in each frame would take longer than the battle itself. */
const floating = new Set<FloatingSign>();

/** A number or a caption that floats up over a unit, at any battle speed for a second. It makes room for those below. */
export abstract class FloatingSign extends Component {
  private width = 0;
  private height = 0;
  private foot = 0;

  /** Begins over the unit's bar. The size is that of what can be read. */
  protected float(width: number, height: number, x = 0): void {
    const { node } = this;
    Object.assign(this, { width, height });
    // Over a boss there is no room below the clock.
    const low = Math.min(0, screen.height - FROM_TOP - (node.parent?.toScreen().y ?? 0));
    stopMotions(node);
    node.moveTo(x, low + x / 3);
    this.foot = node.y;
    node.opacity = 255;
    animate(node, by(1, { y: 40 - x / 3 }));
  }

  override onEnable(): void {
    floating.add(this);
  }

  override onDisable(): void {
    floating.delete(this);
  }

  override update(seconds: number): void {
    let covered = 0;
    for (const other of floating) covered = Math.max(covered, this.coveredBy(other));
    const { node } = this;
    if (covered > 0) node.y += Math.min(covered, HASTE * seconds);
    const left = Math.max(0, GONE - (node.y - this.foot)) / (GONE - FADES);
    node.opacity = Math.min(node.opacity, 255 * left);
  }

  /** How much of its height one lies over that is lower, also where that belongs to another unit. */
  private coveredBy(other: FloatingSign): number {
    const bar = this.node.parent!;
    const its = other.node.parent!;
    // All bars lie on the field itself.
    const above = bar.y + this.node.y - its.y - other.node.y;
    if (other === this || above < 0 || above >= other.height || its.parent !== bar.parent) return 0;
    const beside = Math.abs(bar.x + this.node.x - its.x - other.node.x);
    return beside < (this.width + other.width) / 2 ? other.height - above : 0;
  }
}
