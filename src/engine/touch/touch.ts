import type { Node } from '../tree/node';

export const touchKinds = ['touchStart', 'touchMove', 'touchEnd', 'touchCancel'] as const;

export type TouchKind = (typeof touchKinds)[number];

/**
 * One finger on the screen, as the listeners of a node see it. The topmost node that listens and lies under
 * the finger takes the touch and keeps it: it hears each move, and in the end an end, or a cancel where the
 * finger was lifted elsewhere. All places are in the world.
 */
export interface Touch {
  readonly kind: TouchKind;
  /** Tells fingers apart. */
  readonly id: number;
  readonly x: number;
  readonly y: number;
  /** How far it moved since the last event that the target heard. */
  readonly dx: number;
  readonly dy: number;
  readonly startX: number;
  readonly startY: number;
  /** The node that took the touch. */
  readonly target: Node;
  /** The node whose listeners run now: the target or a node above it. */
  readonly current: Node;
  /** The node whose control has taken the touch for itself, as a list that the finger drags or stops. */
  readonly taker: Node | null;
  /** Spares the nodes above; the other listeners of the same node still run. */
  stop(): void;
  /**
   * Lets this event through to whatever lies below the target on the screen, other branches included. An
   * event that the target does not listen to goes the way of the last one.
   */
  letThrough(): void;
  /**
   * Hands this event on to another node, as if the finger were on that one. A node that got the start and not the
   * end gets a cancel when the finger lifts.
   */
  giveTo(node: Node): void;
}
