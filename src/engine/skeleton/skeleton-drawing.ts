import type { Reaction } from '../layout/element';
import { react } from '../layout/react';
import { log } from '../log';
import { Drawing } from '../render/drawing';
import type { Point } from '../tree/geometry';
import type { Figure, Happening, SkeletonData } from './figure';
import type { Skeletons } from './skeletons';

/** What an animation has come to: one of its events, or its end, which has no name. */
export interface Moment {
  animation: string;
  event: string;
}

export interface PlayOptions {
  /** Whether it begins again at its end. */
  loop?: boolean;
  /** Animations on different tracks play at a time, those on higher ones over the others. */
  track?: number;
}

interface Order extends PlayOptions {
  animation: string;
  done?: () => void;
  /** Its end was told, though it never began. */
  isGivenUp?: boolean;
}

/**
 * Shows a skeleton and plays its animations. What is to play while the skeleton still loads begins when it is
 * there; so long the last one goes on, and also where the new one cannot be loaded. It leaves the size of its node alone: one that is to be touched needs a size of its own.
 */
export abstract class SkeletonDrawing<F extends Figure> extends Drawing {
  static readonly copied = ['path', 'animation', 'loop', 'speed'];

  static needs({ path }: Record<string, unknown>): string[] {
    return typeof path === 'string' && path !== '' ? [path] : [];
  }

  /** Whether `animation` begins again at its end. */
  loop = false;
  /** 2 is twice as fast, 0 stands still. */
  speed = 1;
  /** What happens at the events of its animations. */
  event: Reaction<Moment>[] = [];
  /** What happens when an animation has come to its end, also one that there is none of. */
  end: Reaction<Moment>[] = [];

  protected abstract readonly skeletons: Skeletons<F>;

  private _figure: F | null = null;
  private _path = '';
  /** The path of the skeleton that shows. */
  private shownPath = '';
  /** The skeleton could not be loaded, and there is no other one. It is tried again when its path is given again. */
  private isMissing = false;
  private _animation = '';
  /** What is yet to begin. */
  private orders: Order[] = [];

  /** Where the skeleton lies among the resources; "" shows none, at once. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path && !this.isMissing) return;
    this._path = path;
    this.isMissing = false;
    const known = this.skeletons.get(path);
    if (known || path === '') this.show(known);
    else this.load(path);
  }

  /** What plays, or played last. */
  get animation(): string {
    return this._animation;
  }
  set animation(animation: string) {
    if (animation !== '') this.order({ animation });
  }

  /** The skeleton that shows; null while there is none. */
  get figure(): F | null {
    return this._figure;
  }

  /** Whether what shows is what was asked for last. */
  protected get isThere(): boolean {
    return this._figure !== null && this.shownPath === this._path;
  }

  /**
   * Settles at the animation's end, and where there is no such animation or no skeleton, without it. When another one
   * takes its place, what waits for it does not go on.
   */
  play(animation: string, { loop = false, track = 0 }: PlayOptions = {}): Promise<void> {
    return new Promise((done) => {
      this.order({ animation, loop, track, done: loop ? undefined : done });
      if (track === 0) this.loop = loop;
    });
  }

  /** Where a bone is, measured from the node; null where there is none of this name. */
  bone(name: string): Point | null {
    return this._figure?.bone(name) ?? null;
  }

  override update(seconds: number): void {
    if (this.isMissing) for (const order of this.orders) this.giveUp(order);
    const figure = this._figure;
    if (!figure) return;
    if (this.orders.length > 0 && this.isThere) {
      for (const order of this.orders.splice(0)) this.begin(figure, order);
    } else if (this.speed === 0) return;
    for (const happening of figure.advance(seconds * this.speed)) {
      // One of the reactions before may have ended it.
      if (this._figure === figure && this.exists) this.tell(happening);
    }
  }

  override onDestroy(): void {
    this.show(null);
  }

  private async load(path: string): Promise<void> {
    try {
      const data = await this.skeletons.load(path);
      if (this.exists && this._path === path) this.show(data);
    } catch (error) {
      log.error(error);
      if (this._path === path) this.stay();
    }
  }

  /** The last skeleton shows on, and does what it can of what the new one was to do. */
  private stay(): void {
    this.letGo();
    const figure = this._figure;
    this.isMissing = figure === null;
    if (!figure) return;
    this._path = this.shownPath;
    this.orders = this.orders.filter(({ animation }) => figure.has(animation));
  }

  /** Nobody has to wait for animations that may never begin. */
  private letGo(): void {
    for (const order of this.orders) {
      order.done?.();
      order.done = undefined;
    }
  }

  private show(data: SkeletonData<F> | null): void {
    this._figure?.end();
    this._figure = data?.create() ?? null;
    this.shownPath = this._path;
    this.redraw();
  }

  private order(order: Order): void {
    const { animation, track = 0 } = order;
    if (track === 0) this._animation = animation;
    // Without a skeleton nothing begins, and nobody needs more than the newest.
    this.orders = [...this.orders.filter((other) => (other.track ?? 0) !== track), order];
    if (this.isMissing) this.letGo();
  }

  /** Whoever goes on at its end does so. */
  private giveUp(order: Order): void {
    const { animation, loop = this.loop, isGivenUp } = order;
    order.isGivenUp = true;
    if (!loop && !isGivenUp) react(this.end, { animation, event: '' });
  }

  private begin(figure: F, order: Order): void {
    const { animation, loop = this.loop, track = 0, done } = order;
    if (figure.has(animation)) {
      figure.play({ animation, loop, track, done });
      return;
    }
    const known = figure.animations.join(', ');
    log.error(`${this.node.path}: the skeleton ${this._path} has no animation "${animation}", only ${known}`);
    done?.();
    this.giveUp(order);
  }

  private tell({ animation, event, done }: Happening): void {
    react(event === null ? this.end : this.event, { animation, event: event ?? '' });
    if (event === null) done?.();
  }
}
