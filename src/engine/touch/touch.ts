import type { Node } from '../tree/node';

export type TouchKind = 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel';

/** One finger on the screen, as the listeners of a node see it. All places are in the world. */
export interface Touch {
  readonly id: number;
  readonly x: number;
  readonly y: number;
  /** How far it moved since the last event. */
  readonly dx: number;
  readonly dy: number;
  readonly startX: number;
  readonly startY: number;
  /** The node that took the touch. */
  readonly target: Node;
  /** The node whose listeners run now: the target or a node above it. */
  readonly current: Node;
  /** Spares the nodes above; the other listeners of the same node still run. */
  stop(): void;
  /** Lets this event through to whatever lies below the target on the screen, other branches included. */
  letThrough(): void;
}
