import { type Node, Spine } from '#engine';
import type { BuffEffect } from '../interfaces';

const ANIMATION = 'animation';

/** An effect that shows on a unit until it is taken away. */
export class newBattleBuff implements BuffEffect {
  private putBack: (() => void) | null;

  constructor(
    private readonly node: Node,
    putBack: () => void,
  ) {
    this.putBack = putBack;
  }

  playOnceAndCallback(done?: () => void): void {
    const bone = this.node.need(Spine);
    bone.end = [
      () => {
        this.clear();
        done?.();
      },
    ];
    bone.play(ANIMATION);
  }

  playOnce(): void {
    this.node.need(Spine).play(ANIMATION);
  }

  playForever(): void {
    this.node.need(Spine).play(ANIMATION, { loop: true });
  }

  clear(): void {
    this.putBack?.();
    this.putBack = null;
  }
}
