import { log } from '../log';
import type { Node } from '../tree/node';
import { scenes } from '../tree/scenes';
import { nodesUnder } from './hits';
import { Tap } from './taps';
import type { Touch, TouchKind } from './touch';

/**
 * What controls such as scroll views listen to: every touch on their node or below it, the innermost node
 * first, before all other listeners and whatever those stop. They get a `FingerTouch`.
 */
export const WATCH = 'touchWatch';

/** A control listens to this on its node to hear of a mouse wheel that turns over it. */
export const WHEEL = 'wheel';

/** Which way the content is to go on, in units: either sideways or down. */
export interface WheelTurn {
  dx: number;
  dy: number;
  /** Said by the control that goes that way. */
  isTaken?: boolean;
}

interface Finger {
  readonly id: number;
  readonly tap: Tap;
  x: number;
  y: number;
  holds: Hold[];
}

const fingers = new Map<number, Finger>();

/** A finger came down. Places are in the world; ids tell fingers apart. */
export function touchStart(id: number, x: number, y: number): void {
  // Its end may have been lost on the way.
  touchCancel(id);
  const nodes = nodesUnder(scenes.running, x, y);
  const finger: Finger = { id, tap: new Tap(nodes[0], x, y), x, y, holds: [] };
  fingers.set(id, finger);
  for (const node of nodes) {
    if (node.shown && isNew(finger, node) && !new Hold(finger, node).tell('touchStart')) return;
  }
}

export function touchMove(id: number, x: number, y: number): void {
  const finger = fingers.get(id);
  if (!finger) return;
  finger.x = x;
  finger.y = y;
  follow(finger, 'touchMove');
}

export function touchEnd(id: number, x: number, y: number): void {
  const finger = fingers.get(id);
  if (!finger) return;
  finger.x = x;
  finger.y = y;
  fingers.delete(id);
  const isTap = finger.tap.isAt(x, y) && finger.holds.every(({ taker }) => !taker);
  finger.tap.lift(isTap, () => follow(finger, 'touchEnd'));
  cancelAll(finger);
}

/** The finger was taken away from the game, by a call or by the system's own gestures. */
export function touchCancel(id: number): void {
  const finger = fingers.get(id);
  if (!finger) return;
  fingers.delete(id);
  cancelAll(finger);
}

/**
 * A mouse wheel turned over a point. The innermost control that scrolls that way gets it. As most wheels only turn up and
 * down, they also move what goes sideways, unless that lies in a list that they can move.
 */
export function wheel(x: number, y: number, { dx, dy }: WheelTurn): void {
  const [top] = nodesUnder(scenes.running, x, y);
  if (Math.abs(dx) > Math.abs(dy)) turnAbove(top, { dx, dy: 0 });
  else if (!turnAbove(top, { dx: 0, dy })) turnAbove(top, { dx: dy, dy: 0 });
}

/** Returns whether anything has moved. */
function turnAbove(top: Node | undefined, turn: WheelTurn): boolean {
  for (let node = top ?? null; node && !turn.isTaken; node = node.parent) node.emit(WHEEL, turn);
  return turn.isTaken ?? false;
}

/** Tells the topmost taker, and those below it as far as it lets the event through. */
function follow(finger: Finger, kind: TouchKind): void {
  for (const hold of finger.holds.filter(({ given }) => !given)) if (!hold.tell(kind)) return;
}

function cancelAll(finger: Finger): void {
  for (const hold of [...finger.holds]) hold.tell('touchCancel');
}

function isNew(finger: Finger, node: Node): boolean {
  return !finger.holds.some(({ path }) => path.includes(node));
}

/** The touch of one finger on one node. Whoever hears it begin hears it end. */
class Hold {
  /** The target and the nodes above it, as they stood at the start, without those that hear of it already. */
  readonly path: Node[] = [];
  /** Where the finger was at the last event told. */
  x: number;
  y: number;
  /** The node whose control has taken the touch for itself. */
  taker: Node | null = null;
  private open = false;

  constructor(
    private readonly finger: Finger,
    readonly first: Node,
    /** Whether it came from code, which then hands on each event. */
    readonly given = false,
  ) {
    for (let node: Node | null = first; node && isNew(finger, node); node = node.parent) this.path.push(node);
    this.x = finger.x;
    this.y = finger.y;
    finger.holds.push(this);
  }

  /** Returns whether what lies below gets the event too. */
  tell(kind: TouchKind): boolean {
    const { finger } = this;
    const [target] = this.path;
    const isLost = !target?.shown;
    // Code that hands a touch on decides itself where it ends.
    const isCancelled = isLost || (kind === 'touchEnd' && !this.given && !isUnder(finger, target));
    const told = isCancelled ? 'touchCancel' : kind;
    if (told === 'touchEnd' || told === 'touchCancel') {
      finger.holds = finger.holds.filter((hold) => hold !== this);
    }
    const touch = new FingerTouch(finger, this, told);
    this.x = finger.x;
    this.y = finger.y;
    touch.watch();
    const wasHeard = touch.bubble();
    if (wasHeard || touch.isLetThrough) this.open = touch.isLetThrough;
    return this.open || isLost;
  }
}

function isUnder({ x, y }: Finger, node: Node): boolean {
  return nodesUnder(scenes.running, x, y).includes(node);
}

/** A touch as controls get it: they can take it for themselves. */
export class FingerTouch implements Touch {
  current: Node;
  isLetThrough = false;
  readonly x: number;
  readonly y: number;
  readonly dx: number;
  readonly dy: number;
  private isStopped = false;

  constructor(
    private readonly finger: Finger,
    private readonly hold: Hold,
    readonly kind: TouchKind,
    private readonly path = hold.path,
  ) {
    this.current = path[0]!;
    this.x = finger.x;
    this.y = finger.y;
    this.dx = finger.x - hold.x;
    this.dy = finger.y - hold.y;
  }

  get id(): number {
    return this.finger.id;
  }

  get startX(): number {
    return this.finger.tap.x;
  }

  get startY(): number {
    return this.finger.tap.y;
  }

  get target(): Node {
    return this.path[0]!;
  }

  /** The node whose control has taken the touch for itself; others then leave it alone. */
  get taker(): Node | null {
    return this.hold.taker;
  }

  stop(): void {
    this.isStopped = true;
  }

  letThrough(): void {
    this.isLetThrough = true;
  }

  giveTo(node: Node): void {
    const { finger, kind } = this;
    if (kind !== 'touchStart') finger.holds.find(({ given, first }) => given && first === node)?.tell(kind);
    else if (node.shown && isNew(finger, node)) new Hold(finger, node, true).tell(kind);
  }

  /** The current node becomes the target; for all below it that heard of the touch it ends with a cancel. */
  take(): void {
    this.hold.taker = this.current;
    const below = this.path.splice(0, this.path.indexOf(this.current));
    if (below.length === 0) return;
    const cancel = new FingerTouch(this.finger, this.hold, 'touchCancel', below);
    cancel.watch();
    if (this.kind !== 'touchStart') cancel.bubble();
  }

  watch(): void {
    for (const node of [...this.path]) this.reach(node, WATCH);
  }

  /** Returns whether the target listened. */
  bubble(): boolean {
    const { target } = this;
    let wasHeard = false;
    for (const node of [...this.path]) {
      if (this.reach(node, this.kind) && node === target) wasHeard = true;
      if (this.isStopped) break;
    }
    return wasHeard;
  }

  /** A listener's error must not leave the others without the end of a touch. */
  private reach(node: Node, kind: string): boolean {
    this.current = node;
    try {
      return node.emit(kind, this);
    } catch (error) {
      log.error(`${node.path}: a listener to ${this.kind} failed`, error);
      return true;
    }
  }
}
