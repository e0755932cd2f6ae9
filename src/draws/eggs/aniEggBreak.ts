import { animate, Component, type Node, type Spine, type Sprite, stopMotions, to, wait } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import type { EggKind } from './records';

const kinds: EggKind[] = [1, 2, 3];
const pictureOf = (kind: EggKind): string => `hatchery/egg_${kind}`;
const skeletonOf = (kind: EggKind): string => `Spine/eggBreak${kind}/eggBreak${kind}`;

/** Seconds in which the room grows bright again, so that it does not flash up before what has hatched shows. */
const BRIGHTENING = 0.4;

/** An egg falls from above, cracks and breaks open. */
export class aniEggBreak extends Component {
  static needs(): string[] {
    return kinds.flatMap((kind) => [pictureOf(kind), skeletonOf(kind)]);
  }

  eggFallSpeed = 0.5;
  skePlayTime = 1;
  eggSpFadeOutTime = 0.25;
  eggSp!: Sprite;
  breakSkeleton!: Spine;
  /** Keeps touches from the panel. */
  touchMask!: Node;

  private whenDone: (() => void) | null = null;

  /** Settles when the animation has ended, by itself, by a tap or with the panel. */
  initData(kind: EggKind = 1): Promise<void> {
    this.finish();
    const { eggSp, breakSkeleton, eggFallSpeed, skePlayTime, eggSpFadeOutTime } = this;
    eggSp.image = pictureOf(kind);
    breakSkeleton.path = skeletonOf(kind);
    this.node.active = true;
    stopMotions(this.touchMask);
    this.touchMask.active = true;
    this.touchMask.opacity = 255;
    breakSkeleton.node.active = false;
    eggSp.node.active = true;
    eggSp.node.moveTo(0, 1000);
    animate(eggSp.node, to(eggFallSpeed, { y: 0 }, 'sineIn'), wait(eggSpFadeOutTime), (egg) => {
      egg.active = false;
    });
    this.after(eggFallSpeed, () => {
      breakSkeleton.node.active = true;
      breakSkeleton.play('animation');
      AudioMng.running.playBigOpen();
    });
    this.after(eggFallSpeed + skePlayTime, () => this.finish());
    return new Promise((resolve) => {
      this.whenDone = resolve;
    });
  }

  onClickNode(): void {
    this.finish();
  }

  /** Its timers rest while it is hidden, and nobody may wait for his monsters for that. */
  override onDisable(): void {
    this.finish();
  }

  private finish(): void {
    const { whenDone } = this;
    this.whenDone = null;
    this.stopTimers();
    stopMotions(this.eggSp.node);
    this.node.active = false;
    animate(this.touchMask, to(BRIGHTENING, { opacity: 0 }, 'sineIn'), (mask) => {
      mask.active = false;
    });
    whenDone?.();
  }
}
