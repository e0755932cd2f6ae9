import type { Container } from 'pixi.js';
import type { Class } from '../tree/component';
import type { Drawing } from './drawing';

/**
 * Draws one kind of component. The view's origin is the node's anchor; y points down in it. Painters keep
 * nothing but views: the renderer can be thrown away and built again at any moment. The renderer alone sets
 * a view's `alpha` and `visible`.
 */
export interface Painter<T extends Drawing, View extends Container = Container> {
  type: Class<T>;
  /** Says that the renderer may place the view itself, which saves a container for each node without children. */
  bare?: boolean;
  create(drawing: T): View;
  /** Brings the view up to date with the component, its node's size, anchor and colour. */
  update(view: View, drawing: T): void;
  /** Whether the view can still show the component; if not, it is made anew. Without this it always can. */
  fits?(view: View, drawing: T): boolean;
  /** Runs in every frame while the node shows, for what moves by itself. */
  frame?(view: View, drawing: T): void;
  destroy(view: View): void;
}
