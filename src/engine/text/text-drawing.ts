import { Drawing } from '../render/drawing';
import type { Point } from '../tree/geometry';
import type { TextBlock } from './block';

/** A component that shows words: a label, a rich text, an edit box. One painter draws them all. */
export abstract class TextDrawing extends Drawing {
  /** What it shows now; null shows nothing. */
  abstract get block(): TextBlock | null;
  /** Where the block's upper-left corner lies, measured from the node's anchor, with y pointing down. */
  abstract get corner(): Point;
}
