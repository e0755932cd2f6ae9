import { clamp } from '../tree/geometry';

/** How long a glide takes to lose most of its speed, in seconds. */
const GLIDE = 0.5;
/** How hard an end pulls the content back, in 1/s. */
const PULL = 14;
/** How much of the finger's way the content follows when it leaves its end. */
const GIVE = 0.55;
/** What happened this many seconds ago hardly counts for the finger's speed. */
const MEMORY = 0.05;
/** Below this speed, in units a second, the content rests. */
const REST = 8;
const ROUNDING = 0.01;

/**
 * One direction of a scroll view: how far the content is scrolled, and how it moves on by itself. It takes the
 * same way in few long frames as in many short ones.
 */
export class ScrollAxis {
  /** From 0 at the content's start to `max` at its end; beyond them while the player pulls it there. */
  offset = 0;
  max = 0;
  /** How much of the content shows. */
  length = 0;
  /** In units a second. */
  speed = 0;
  /** The finger's way since the last frame. */
  private way = 0;

  /** How far the content is out of its range: below 0 before its start, above 0 past its end. */
  get over(): number {
    const over = this.offset - clamp(this.offset, 0, this.max);
    return Math.abs(over) < ROUNDING ? 0 : over;
  }

  get isMoving(): boolean {
    return this.speed !== 0 || this.over !== 0;
  }

  /** Follows the finger. With a spring the ends give way, but ever less. */
  drag(way: number, spring: boolean): void {
    this.way += way;
    const { over, length } = this;
    const part = Math.min(Math.abs(over) / length, 0.95);
    // Where the content would be if it had no ends.
    const free = this.offset - over + (over === 0 ? 0 : over / (1 - part) / GIVE) + way;
    this.offset = clamp(free, 0, this.max);
    const beyond = (free - this.offset) * GIVE;
    if (spring && beyond !== 0) this.offset += beyond / (1 + Math.abs(beyond) / length);
  }

  /** A frame in which the finger holds the content. */
  hold(seconds: number): void {
    if (seconds > 0) this.speed += (this.way / seconds - this.speed) * (1 - Math.exp(-seconds / MEMORY));
    this.way = 0;
  }

  stop(): void {
    this.speed = 0;
    this.way = 0;
  }

  /** A frame in which the content moves by itself. */
  glide(seconds: number, spring: boolean): void {
    if (this.over !== 0) {
      this.returnToEnd(seconds, spring);
      return;
    }
    const end = this.speed > 0 ? this.max : 0;
    const reach = this.speed * GLIDE;
    const next = this.offset + reach * (1 - Math.exp(-seconds / GLIDE));
    if (next === clamp(next, 0, this.max)) {
      this.offset = next;
      this.speed = Math.abs(this.speed) < REST ? 0 : this.speed * Math.exp(-seconds / GLIDE);
      return;
    }
    const untilEnd = -GLIDE * Math.log(1 - (end - this.offset) / reach);
    this.offset = end;
    this.speed *= Math.exp(-untilEnd / GLIDE);
    this.returnToEnd(seconds - untilEnd, spring);
  }

  /** The end pulls like a spring that does not swing. */
  private returnToEnd(seconds: number, spring: boolean): void {
    const { over, speed } = this;
    const end = this.offset - over;
    const drive = speed + PULL * over;
    const left = Math.exp(-PULL * seconds);
    const next = (over + drive * seconds) * left;
    this.speed = (speed - PULL * drive * seconds) * left;
    const isThere = Math.abs(next) < 0.5 && Math.abs(this.speed) < REST;
    if (!spring || isThere) this.speed = 0;
    // Pushed back by the player, it goes on into its range.
    this.offset = !spring || isThere || next * over < 0 ? end : end + next;
  }
}
