import { clock } from '../time/clock';
import type { Node } from '../tree/node';
import { scenes } from '../tree/scenes';
import { nodesUnder } from './hits';

/*
 * Which taps a player means. He sees what a tap has opened only a moment later: those that follow at once on the same
 * place are the second ones of double taps, or of a player who could not wait for a slow line.
 */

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
  /** Seconds between the last two, but no more than a double tap takes: no row gets slower and slower. */
  pace: number;
}

/** The last one that was carried out, unless a finger has moved something since. */
let last: Tap | null = null;
/** The one that is being carried out. */
let current: Tap | null = null;
/** How often boxes have brought something new, and for each of them which time it was, and when. */
let news = 0;
const bringers = new WeakMap<Node, { count: number; time: number }>();

/** To be called where a box comes up or shows something new: it may have been open already, with the same buttons. */
export function bringNews(box: Node): void {
  news += 1;
  bringers.set(box, { count: news, time: clock.time });
}

/**
 * Whether what is being done now comes from the second tap of a double tap, which means no more than the first one did.
 * Whoever still taps after that goes on tapping, and means each.
 */
export function isSecondTap(): boolean {
  return current?.isSecond ?? false;
}

/** Whether nobody has seen yet what lies at a place: the last tap there has opened or moved something. */
export function meetsNews(x: number, y: number): boolean {
  if (!last?.isAt(x, y)) return false;
  const top = last.findAgain();
  const isNews = bringsMoreThan(last.news, top);
  const isUnseen = bringsMoreThan(last.news, top, clock.time - REACTION);
  if (clock.time - last.end > DOUBLE_TAP) return isUnseen;
  // Whoever closes one box after the other goes on with that, but means nothing that has lain below them.
  if (last.goesOn && top?.path === last.path) return false;
  if (last.goesOn && isNews && !last.target?.shown) return isUnseen;
  // Whoever hits something else than that, as the first entry of a menu, has seen it.
  const isAimed = last.target?.shown && nodesUnder(scenes.running, x, y)[0] !== top;
  return isNews || (top !== last.target && !isAimed);
}

/** A finger that has come down on something. It taps that where it is lifted there. */
export class Tap {
  /** Of a list, the next row takes the place of one that has gone. */
  readonly path: string | undefined;
  /** The news until the finger came down, and then until it was lifted. */
  news = news;
  end = 0;
  /** The quick taps to which it belongs, and when those of them began that mean the same thing. */
  private row: Row | undefined;
  private since: number | undefined;
  readonly isSecond: boolean;
  private readonly isRash: boolean;

  constructor(
    readonly target: Node | undefined,
    readonly x: number,
    readonly y: number,
  ) {
    this.path = target?.path;
    const before = last?.isQuick && last.isAt(x, y) ? last : null;
    this.row = before?.row;
    if (before?.path === this.path) this.since = before?.since;
    this.isSecond = this.since !== undefined && clock.time - this.since <= DOUBLE_TAP;
    this.isRash = meetsNews(x, y);
  }

  /** Whether another tap at the same place would belong to the same row, which need not be even. */
  get isQuick(): boolean {
    return this.row !== undefined && clock.time - this.row.end <= Math.max(DOUBLE_TAP, 1.5 * this.row.pace);
  }

  /** Whether that row is longer than a double tap. */
  get goesOn(): boolean {
    return this.isQuick && clock.time - this.row!.start > DOUBLE_TAP;
  }

  isAt(x: number, y: number): boolean {
    return Math.hypot(x - this.x, y - this.y) < SAME_PLACE;
  }

  /** What lies on top by now where the finger came down. */
  findAgain(): Node | undefined {
    return nodesUnder(scenes.running, this.x, this.y)[0];
  }

  /** The finger was lifted, and has tapped or moved something. What the player does not mean is not carried out. */
  lift(isTap: boolean, carryOut: () => void): void {
    // What has come while the finger was down it did not mean either.
    const isBlind = this.isRash || bringsMoreThan(this.news, this.target);
    this.end = clock.time;
    this.since ??= this.end;
    this.row ??= { start: this.end, end: this.end, pace: 0 };
    this.row.pace = Math.min(this.end - this.row.end, DOUBLE_TAP);
    this.row.end = this.end;
    if (isTap && isBlind) return;
    this.news = news;
    last = isTap ? this : null;
    current = this;
    carryOut();
    current = null;
  }
}

function bringsMoreThan(seen: number, target: Node | undefined, since = 0): boolean {
  for (let node = target ?? null; node; node = node.parent) {
    const brought = bringers.get(node);
    if (brought && brought.count > seen && brought.time >= since) return true;
  }
  return false;
}
