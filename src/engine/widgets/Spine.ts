import { SkeletonDrawing } from '../skeleton/skeleton-drawing';
import { spines } from '../skeleton/skeletons';
import type { SpineFigure } from '../skeleton/spine-figure';

/** A skeleton in the Spine format. An animation that loops tells its end after each round. */
export class Spine extends SkeletonDrawing<SpineFigure> {
  protected override readonly skeletons = spines;

  /** Shows another of the skeleton's pictures in one of its slots. */
  attach(slot: string, picture: string): void {
    if (this.isThere) this.figure?.attach(slot, picture);
  }
}
