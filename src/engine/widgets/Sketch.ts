import { Drawing } from '../render/drawing';

/** What a `Sketch` paints with: the 2D canvas of the web, with y pointing down from the node's upper left corner. */
export type Brush = OffscreenCanvasRenderingContext2D;

/** Shows what code paints in its node's rectangle. `redraw` has it painted again. */
export class Sketch extends Drawing {
  /** Pixels for each unit. Less than one looks soft, and costs little. */
  density = 1;

  /** Begins with an empty canvas each time, and may run at any moment: the picture of the screen can get lost. */
  paint: (brush: Brush) => void = () => {};
}
