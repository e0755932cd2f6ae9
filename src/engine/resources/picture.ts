import type { PictureSource } from '../host';
import type { PictureEntry } from './resource-index';

/** A picture known by its path: its size is there at once, its pixels when they were loaded. */
export class Picture {
  private held: PictureSource | null = null;
  /** Whoever draws the pixels holds them too. */
  private known: WeakRef<PictureSource> | null = null;

  constructor(
    readonly path: string,
    readonly url: string,
    readonly width: number,
    readonly height: number,
    readonly border: PictureEntry['border'] | null = null,
  ) {}

  get source(): PictureSource | null {
    return this.held ?? this.known?.deref() ?? null;
  }
  set source(source: PictureSource | null) {
    this.held = source;
    this.known = source && new WeakRef(source);
  }

  /** Leaves the pixels to those who draw them. */
  release(): void {
    this.held = null;
  }

  /** The last part of its path. */
  get name(): string {
    return this.path.slice(this.path.lastIndexOf('/') + 1);
  }
}
