import { log } from '../log';
import { clock } from '../time/clock';
import type { Node } from '../tree/node';
import { scenes } from '../tree/scenes';
import { nodesUnder } from './hits';
import type { Touch, TouchKind } from './touch';

/**
 * What controls such as scroll views listen to: every touch on their node or below it, the innermost node
 * first, before all other listeners and whatever those stop. They get a `FingerTouch`.
 */
export const WATCH = 'touchWatch';

/** A control listens to this on its node to hear of a mouse wheel that turns over it. */
export const WHEEL = 'wheel';

/** Which way the content is to go on, in units. */
export interface WheelTurn {
  dx: number;
  dy: number;
}

/** Seconds after a tap in which another one on the same place belongs to it. Some players take so long for a double tap. */
export const DOUBLE_TAP = 0.5;

/** How many units two taps on the same place may lie apart: 6 mm on a phone. */
const SAME_PLACE = 60;

/** Seconds until a player has seen what has come up, and can hold back a tap on it. */
export const REACTION = 0.3;

/** Quick taps on the same place: when the first one ended, and the last one, also if that did nothing. */
interface Row {
  readonly start: number;
  end: number;
}

interface Finger {
  readonly id: number;
  /** What lay on top where it came down. */
  readonly target: Node | undefined;
  /** The way there: the next row of a list takes the place of one that has gone. */
  readonly path: string | undefined;
  /** The quick taps that it continues, and since when they mean the same thing as it does. */
  readonly row: Row | undefined;
  readonly since: number | undefined;
  /** Whether it still belongs to the first tap on that thing. */
  readonly isSecond: boolean;
  /** Whether nobody has seen yet what lies there: it can catch or drag that, but a tap does nothing. */
  readonly isRash: boolean;
  /** The news until it came down. */
  readonly news: number;
  readonly startX: number;
  readonly startY: number;
  x: number;
  y: number;
  holds: Hold[];
}

interface Tap {
  readonly finger: Finger;
  readonly end: number;
  /** The news until then. */
  readonly news: number;
  readonly row: Row;
  /** When the taps of that row began that meant the same thing. */
  readonly since: number;
}

const fingers = new Map<number, Finger>();
/** The last finger that has tapped, not moved something. */
let lastTap: Tap | null = null;
/** The finger whose tap is being carried out. */
let tapping: Finger | null = null;
/** How often boxes have brought something new, and for each of them which time it was, and when. */
let news = 0;
const bringers = new WeakMap<Node, { count: number; time: number }>();

/** To be called where a box comes up or shows something new: it may have been open already, with the same buttons. */
export function bringNews(box: Node): void {
  news += 1;
  bringers.set(box, { count: news, time: clock.time });
}

/** A finger came down. Places are in the world; ids tell fingers apart. */
export function touchStart(id: number, x: number, y: number): void {
  // Its end may have been lost on the way.
  touchCancel(id);
  const nodes = nodesUnder(scenes.running, x, y);
  const path = nodes[0]?.path;
  const before = quickTapAt(x, y);
  const since = before?.finger.path === path ? before?.since : undefined;
  const finger: Finger = {
    id,
    target: nodes[0],
    path,
    row: before?.row,
    since,
    isSecond: since !== undefined && clock.time - since <= DOUBLE_TAP,
    isRash: meetsNews(x, y),
    news,
    startX: x,
    startY: y,
    x,
    y,
    holds: [],
  };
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
  const isTap = isWhereItBegan(finger, x, y) && finger.holds.every(({ taker }) => !taker);
  // What has come while the finger was down it did not mean either.
  const isBlind = finger.isRash || bringsMoreThan(finger.news, finger.target);
  const row = finger.row ?? { start: clock.time, end: clock.time };
  row.end = clock.time;
  if (!isTap || !isBlind) {
    lastTap = isTap ? { finger, end: clock.time, news, row, since: finger.since ?? clock.time } : null;
    tapping = finger;
    follow(finger, 'touchEnd');
    tapping = null;
  }
  cancelAll(finger);
}

/** The finger was taken away from the game, by a call or by the system's own gestures. */
export function touchCancel(id: number): void {
  const finger = fingers.get(id);
  if (!finger) return;
  fingers.delete(id);
  cancelAll(finger);
}

/** A mouse wheel turned over a point. The innermost control that scrolls there gets it. */
export function wheel(x: number, y: number, turn: WheelTurn): void {
  for (let [node = null] = nodesUnder(scenes.running, x, y); node; node = node.parent) {
    if (node.emit(WHEEL, turn)) return;
  }
}

/**
 * Whether what is being done now comes from the second tap of a double tap, which means no more than the first one did.
 * Whoever still taps after that goes on tapping, and means each.
 */
export function isSecondTap(): boolean {
  return tapping?.isSecond ?? false;
}

/**
 * Whether the player taps again where the last tap has opened or moved something, and nobody has seen that yet, so nobody
 * means it: this is the second tap of a double tap, or one of a player who could not wait for a slow line.
 */
export function meetsNews(x: number, y: number): boolean {
  if (!lastTap) return false;
  const { finger, end, row } = lastTap;
  if (!isWhereItBegan(finger, x, y)) return false;
  const [top] = nodesUnder(scenes.running, finger.startX, finger.startY);
  const isNews = bringsMoreThan(lastTap.news, top);
  const isUnseen = bringsMoreThan(lastTap.news, top, clock.time - REACTION);
  if (clock.time - end > DOUBLE_TAP) return isUnseen;
  // Whoever closes one box after the other goes on with that, but means nothing that has lain below them.
  const goesOn = quickTapAt(x, y) !== null && clock.time - row.start > DOUBLE_TAP;
  if (goesOn && top?.path === finger.path) return false;
  if (goesOn && isNews && !finger.target?.shown) return isUnseen;
  return isNews || top !== finger.target;
}

/** The last tap, where one here would go on with it. */
function quickTapAt(x: number, y: number): Tap | null {
  if (!lastTap || clock.time - lastTap.row.end > DOUBLE_TAP) return null;
  return isWhereItBegan(lastTap.finger, x, y) ? lastTap : null;
}

function bringsMoreThan(seen: number, target: Node | undefined, since = 0): boolean {
  for (let node = target ?? null; node; node = node.parent) {
    const brought = bringers.get(node);
    if (brought && brought.count > seen && brought.time >= since) return true;
  }
  return false;
}

function isWhereItBegan({ startX, startY }: Finger, x: number, y: number): boolean {
  return Math.hypot(x - startX, y - startY) < SAME_PLACE;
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
    return this.finger.startX;
  }

  get startY(): number {
    return this.finger.startY;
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
