import type { PictureSource } from '../host';
import type { PictureEntry } from './resource-index';

/** A picture known by its path: its size is there at once, its pixels when they were loaded. */
export class Picture {
  source: PictureSource | null = null;

  constructor(
    readonly path: string,
    readonly url: string,
    readonly width: number,
    readonly height: number,
    readonly border: PictureEntry['border'] | null = null,
  ) {}

  /** The last part of its path. */
  get name(): string {
    return this.path.slice(this.path.lastIndexOf('/') + 1);
  }
}
