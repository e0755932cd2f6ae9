import type { Font } from '../host';

/**
 * A text that was laid out: every run has its place. y points down in it, and its origin is its upper-left
 * corner.
 *
 * To paint one, take a canvas that is larger by `margin` on each side, go through the runs with `cssFont` of
 * their style and the "alphabetic" baseline, and first draw all outlines (strokes of twice their width, with
 * round joins), then fill all words: so no outline covers the letters beside it. The node's colour tints the
 * whole.
 */
export interface TextBlock {
  /** Blocks with the same key look the same, so that one picture serves them all. */
  readonly key: string;
  readonly width: number;
  readonly height: number;
  /** How far outlines and slanted letters may reach over the edges. */
  readonly margin: number;
  readonly runs: readonly TextRun[];
}

export type TextAlign = 'left' | 'center' | 'right';

/** Words of one style in one line. */
export interface TextRun {
  readonly text: string;
  /** Where it begins. */
  readonly x: number;
  /** The line that its letters stand on. */
  readonly baseline: number;
  readonly width: number;
  readonly style: TextStyle;
}

export interface TextStyle extends Font {
  /** "#rrggbb" */
  color: string;
  /** "#rrggbb"; "" means none. */
  outlineColor: string;
  /** How far the outline reaches around the letters. */
  outlineWidth: number;
}
