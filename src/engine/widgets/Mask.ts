import { Drawing } from '../render/drawing';
import type { Picture } from '../resources/picture';

/**
 * Shows what its node and the nodes below it draw only within the node's rectangle. With a picture, which fills the
 * rectangle, they show only where that is not transparent; touches go by the rectangle all the same.
 */
export class Mask extends Drawing {
  private _picture: Picture | null = null;

  get picture(): Picture | null {
    return this._picture;
  }
  set picture(picture: Picture | null) {
    this._picture = picture;
    this.redraw();
  }
}
