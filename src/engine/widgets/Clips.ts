import { log } from '../log';
import { type Clip, pose } from '../motion/clip';
import { animate, stopMotions } from '../motion/motion';
import { action, forever } from '../motion/moves';
import { Component } from '../tree/component';

export interface ClipPlay {
  /** Seconds from the clip's start, also past its end. Without it the clip plays from where it begins. */
  from?: number;
  /** Below 0 it runs backwards. */
  speed?: number;
}

/** Plays clips on its node: one at a time, the newest. */
export class Clips extends Component {
  /** The first one is the default. */
  clips: readonly Clip[] = [];
  /** Whether the default clip plays each time the node shows. */
  playOnShow = false;

  override onEnable(): void {
    if (this.playOnShow) this.play();
  }

  /** How long a clip lasts, in seconds. */
  lengthOf(name?: string): number {
    return this.find(name)?.length ?? 0;
  }

  /**
   * Settles when the clip has run its length, at once where there is no such clip. When another one takes its
   * place, what waits for it does not go on.
   */
  play(name?: string, { from, speed = 1 }: ClipPlay = {}): Promise<void> {
    this.stop();
    const clip = this.find(name);
    if (!clip) {
      log.error(`${this.node.path} has no clip "${name ?? ''}"`);
      return Promise.resolve();
    }
    const [first, last] = speed < 0 ? [clip.length, 0] : [0, clip.length];
    const start = Math.min(clip.length, from ?? first);
    const run = (begin: number) => {
      const way = last - begin;
      return action<Clips>(way / speed, () => (progress) => pose(this.node, clip, begin + way * progress));
    };
    // Nothing of its old look is seen any more.
    pose(this.node, clip, start);
    return clip.loop ? animate(this, run(start), forever(run(first))) : animate(this, run(start));
  }

  /** Leaves everything as it is at this moment. */
  stop(): void {
    stopMotions(this);
  }

  private find(name?: string): Clip | undefined {
    return name === undefined ? this.clips[0] : this.clips.find((clip) => clip.name === name);
  }
}
