import type { Picture } from '../resources/picture';
import type { Point } from '../tree/geometry';

/** The files of a skeleton, read once for all who show it. */
export interface SkeletonData<F extends Figure = Figure> {
  /** The picture that its parts are cut out of. */
  readonly page: Picture;
  create(): F;
}

/** A skeleton that plays, whatever its format. It knows no node and draws nothing. */
export interface Figure {
  readonly data: SkeletonData;
  /** The names of its animations. */
  readonly animations: readonly string[];
  /** Whether it can play an animation. */
  has(animation: string): boolean;
  play(order: Order): void;
  /** Moves everything on. Tells what happened on the way, in order. */
  advance(seconds: number): readonly Happening[];
  /** Where a bone is, measured from the skeleton's origin. */
  bone(name: string): Point | null;
  /** Gives back what is not given back by itself. */
  end(): void;
}

export interface Order {
  animation: string;
  loop: boolean;
  /** Animations on different tracks play at a time, higher ones over lower ones. */
  track: number;
  /** Handed back with its end. */
  done?: () => void;
}

export interface Happening {
  animation: string;
  /** The name of an event that the animation raised; null stands for its end. */
  event: string | null;
  done?: () => void;
}
