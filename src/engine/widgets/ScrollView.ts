import type { Reaction } from '../layout/element';
import { react } from '../layout/react';
import { type FingerTouch, WATCH, WHEEL, type WheelTurn } from '../touch/fingers';
import { Component } from '../tree/component';
import { clamp, type Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { ScrollAxis } from './scroll-axis';

/** How far a finger moves before it drags instead of tapping. */
const SLOP = 8;
/** A touch on content that glides faster than this stops it and does nothing else, in units a second. */
const FAST = 100;
/** Ways that come from rounding only. */
const ROUNDING = 1e-6;

/** A scroll over a time that code has asked for. */
interface Course {
  from: Point;
  to: Point;
  seconds: number;
  passed: number;
}

/**
 * Lets the player move a content that is larger than what shows of it. What shows is the content's parent,
 * mostly a node with a `Mask`. Offsets count from the upper left corner; a content that is shorter than the view
 * rests there.
 */
export class ScrollView extends Component {
  horizontal = false;
  vertical = true;
  /** Whether the player can move it; code always can. */
  draggable = true;
  /** Whether it glides on when the finger leaves. */
  inertia = true;
  /** Whether it can be pulled beyond its ends, from where it comes back. */
  spring = true;
  /** Whether a touch ends with a cancel for what lies in the content as soon as it drags that. */
  cancelsTouches = true;
  /** Runs in every frame in which the content has moved, whatever moved it. */
  scroll: Reaction<this>[] = [];
  /** Runs when the content has come to rest after a drag or a scroll by code. */
  end: Reaction<this>[] = [];

  protected readonly across = new ScrollAxis();
  protected readonly down = new ScrollAxis();
  private _content: Node | null = null;
  private course: Course | null = null;
  private finger: number | null = null;
  private isDragged = false;
  private isResting = true;
  /** Where the finger was last; before it drags, where its way began. */
  private last: Point = { x: 0, y: 0 };
  /** Where the content was when `scroll` last ran. */
  private told: Point = { x: 0, y: 0 };

  get content(): Node | null {
    return this._content;
  }
  set content(content: Node | null) {
    this._content = content;
    if (this.running) this.settle();
  }

  /** How far the content's upper left corner is scrolled out of the view. */
  get offset(): Point {
    this.measure();
    return { x: this.across.offset, y: this.down.offset };
  }

  /** The offset at which the content's end shows. */
  get maxOffset(): Point {
    this.measure();
    return { x: this.across.max, y: this.down.max };
  }

  /** Scrolls to an offset, as far as the content reaches. */
  scrollTo({ x, y }: Partial<Point>, seconds = 0): void {
    this.stop();
    this.isResting = false;
    const from = this.offset;
    const to = {
      x: x === undefined ? from.x : clamp(x, 0, this.across.max),
      y: y === undefined ? from.y : clamp(y, 0, this.down.max),
    };
    if (seconds > 0) this.course = { from, to, seconds, passed: 0 };
    else this.place(to.x, to.y);
  }

  scrollToTop(seconds = 0): void {
    this.scrollTo({ y: 0 }, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollTo({ y: Number.POSITIVE_INFINITY }, seconds);
  }

  scrollToLeft(seconds = 0): void {
    this.scrollTo({ x: 0 }, seconds);
  }

  scrollToRight(seconds = 0): void {
    this.scrollTo({ x: Number.POSITIVE_INFINITY }, seconds);
  }

  /** Ends what moves by itself. */
  stop(): void {
    this.course = null;
    this.across.stop();
    this.down.stop();
  }

  override onEnable(): void {
    this.node.on(WATCH, this.onTouch, this);
    this.node.on(WHEEL, this.onWheel, this);
    this.settle();
  }

  override onDisable(): void {
    this.node.off(WATCH, this.onTouch, this);
    this.node.off(WHEEL, this.onWheel, this);
    this.stop();
    this.finger = null;
    this.isDragged = false;
    this.isResting = true;
  }

  override update(seconds: number): void {
    if (!this._content) return;
    this.measure();
    if (this.isDragged) this.hold(seconds);
    else if (this.course) this.follow(this.course, seconds);
    else if (this.finger === null) this.glide(seconds);
    this.tell(this._content);
  }

  /** Brings the axes up to date with the tree. */
  protected measure(): void {
    const view = this._content?.parent;
    if (!view || !this._content) return;
    const { box } = this._content;
    this.across.length = view.width;
    this.across.max = Math.max(0, box.width - view.width);
    this.down.length = view.height;
    this.down.max = Math.max(0, box.height - view.height);
    const { x, y } = corner(this._content, view);
    this.across.offset = x;
    this.down.offset = y;
  }

  protected place(x: number, y: number): void {
    const view = this._content?.parent;
    if (!view || !this._content) return;
    const now = corner(this._content, view);
    if (Math.abs(x - now.x) > ROUNDING) this._content.x -= x - now.x;
    if (Math.abs(y - now.y) > ROUNDING) this._content.y += y - now.y;
  }

  /** The finger that drags the content has moved so far. */
  protected drag(x: number, y: number): void {
    if (this.horizontal) this.across.drag(-x, this.spring);
    if (this.vertical) this.down.drag(y, this.spring);
    this.place(this.across.offset, this.down.offset);
  }

  /** The finger has left the content that it dragged. */
  protected letGo(): void {
    if (!this.inertia) this.stop();
  }

  /** A mouse wheel moves the content to an offset. */
  protected roll(offset: Partial<Point>): void {
    this.scrollTo(offset);
  }

  private onTouch(touch: FingerTouch): void {
    if (touch.kind === 'touchStart') this.press(touch);
    else if (touch.id !== this.finger) return;
    else if (touch.kind === 'touchMove') this.move(touch);
    else this.lift();
  }

  private press(touch: FingerTouch): void {
    if (this.finger !== null) return;
    this.finger = touch.id;
    this.last = touch;
    if (!this.draggable || this.course) return;
    const speed = Math.hypot(this.across.speed, this.down.speed);
    this.stop();
    if (speed > FAST && this.cancelsTouches) touch.take();
  }

  private move(touch: FingerTouch): void {
    const view = this._content?.parent;
    // Code may take the content out of the player's hand, and give it back.
    if (!view || !this.draggable) this.drop();
    else if (this.isDragged || this.begins(touch)) {
      this.measure();
      const from = view.fromWorld(this.last.x, this.last.y);
      const to = view.fromWorld(touch.x, touch.y);
      this.drag(to.x - from.x, to.y - from.y);
    } else return;
    this.last = touch;
  }

  /** Whether a finger that is down drags from now on: it has come some way, in a direction that scrolls. */
  private begins(touch: FingerTouch): boolean {
    const x = touch.x - this.last.x;
    const y = touch.y - this.last.y;
    const way = Math.hypot(x, y);
    const scrolling = Math.hypot(this.horizontal ? x : 0, this.vertical ? y : 0);
    if (scrolling < SLOP || scrolling < way * Math.SQRT1_2) return false;
    if (touch.taker && touch.taker !== this.node) return false;
    if (this.cancelsTouches) touch.take();
    this.stop();
    this.isDragged = true;
    this.isResting = false;
    // The content does not leap by what the finger needed to begin.
    this.last = { x: this.last.x + (x * SLOP) / way, y: this.last.y + (y * SLOP) / way };
    return true;
  }

  private lift(): void {
    this.finger = null;
    if (!this.draggable) this.drop();
    if (this.isDragged) this.letGo();
    this.isDragged = false;
  }

  private drop(): void {
    if (this.isDragged) this.stop();
    this.isDragged = false;
  }

  private onWheel(turn: WheelTurn): void {
    if (!this.draggable) return;
    this.measure();
    const { across, down } = this;
    if (turn.dx !== 0 && this.horizontal && across.max > 0) this.roll({ x: across.offset + turn.dx });
    else if (turn.dy !== 0 && this.vertical && down.max > 0) this.roll({ y: down.offset + turn.dy });
    else return;
    turn.isTaken = true;
  }

  private hold(seconds: number): void {
    this.across.hold(seconds);
    this.down.hold(seconds);
  }

  private follow(course: Course, seconds: number): void {
    course.passed += seconds;
    const left = Math.max(0, 1 - course.passed / course.seconds) ** 3;
    const { from, to } = course;
    this.place(to.x + (from.x - to.x) * left, to.y + (from.y - to.y) * left);
    if (left === 0) this.course = null;
  }

  private glide(seconds: number): void {
    const { across, down } = this;
    if (!this.isMoving) return;
    this.isResting = false;
    if (this.horizontal) across.glide(seconds, this.spring);
    if (this.vertical) down.glide(seconds, this.spring);
    this.place(across.offset, down.offset);
  }

  private get isMoving(): boolean {
    return (this.horizontal && this.across.isMoving) || (this.vertical && this.down.isMoving);
  }

  /** Puts the content at once where it can rest. */
  private settle(): void {
    if (!this._content) return;
    this.measure();
    const { across, down } = this;
    this.place(
      across.offset - (this.horizontal ? across.over : 0),
      down.offset - (this.vertical ? down.over : 0),
    );
    this.told = { x: this._content.x, y: this._content.y };
  }

  private tell({ x, y }: Node): void {
    if (x !== this.told.x || y !== this.told.y) {
      this.told = { x, y };
      react(this.scroll, this);
    }
    if (this.isResting || this.finger !== null || this.course || this.isMoving) return;
    this.isResting = true;
    react(this.end, this);
  }
}

/** How far a content's upper left corner lies beyond that of the view. */
function corner(content: Node, view: Node): Point {
  const { box } = content;
  const { rect } = view;
  return { x: rect.x - box.x, y: box.y + box.height - rect.y - rect.height };
}
