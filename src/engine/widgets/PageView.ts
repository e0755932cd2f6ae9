import { clock } from '../time/clock';
import { clamp, type Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { ScrollView } from './ScrollView';

/** How long a page takes to turn, in seconds. */
const TURN = 0.3;
/** A finger that leaves faster than this turns the page however short its way, in units a second. */
const FLICK = 200;
/** After so many seconds without a step, a wheel turns the next page. */
const PAUSE = 0.2;

/** Shows one page at a time. The pages are the content's children, side by side, each as wide as the view. */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  /** Whether the pages move along with the finger; else they turn when it leaves. */
  follows = true;

  private _page = 0;
  private pageWidth = 0;
  /** The way of the finger that is down, counted towards later pages. */
  private swiped = 0;
  /** The time of the wheel's last step. */
  private rolled = Number.NEGATIVE_INFINITY;

  /** The page that shows, or is about to, from 0. */
  get page(): number {
    return this._page;
  }

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  turnTo(page: number, seconds = TURN): void {
    this._page = clamp(page, 0, Math.max(0, this.pages.length - 1));
    this.measure();
    this.scrollTo({ x: this._page * this.pageWidth }, seconds);
  }

  protected override measure(): void {
    const { content } = this;
    const width = content?.parent?.width ?? 0;
    if (content && this.arrange(content, width)) {
      this.pageWidth = width;
      this.place(this._page * width, this.down.offset);
    }
    super.measure();
  }

  protected override drag(x: number, y: number): void {
    this.swiped -= x;
    if (this.follows) super.drag(x, y);
    else this.across.drag(-x, this.spring);
  }

  protected override letGo(): void {
    const { speed } = this.across;
    const place = this._page + this.swiped / this.pageWidth;
    this.swiped = 0;
    const nearest =
      Math.abs(speed) < FLICK ? Math.round(place) : speed > 0 ? Math.ceil(place) : Math.floor(place);
    this.turnTo(clamp(nearest, this._page - 1, this._page + 1));
  }

  /** On a trackpad one swipe comes in many small steps, for a second and longer: all of them mean one page. */
  protected override roll({ x = 0 }: Partial<Point>): void {
    if (clock.time - this.rolled > PAUSE) this.turnTo(this._page + Math.sign(x - this.across.offset));
    this.rolled = clock.time;
  }

  /** Returns whether the content's size has changed. */
  private arrange(content: Node, width: number): boolean {
    const length = width * this.pages.length;
    const isNew = length !== content.width || width !== this.pageWidth;
    content.width = length;
    const { x } = content.rect;
    this.pages.forEach((page, at) => {
      page.x = x + (at + 0.5) * width + (page.anchorX - 0.5) * page.width * page.scaleX;
    });
    return isNew;
  }
}
