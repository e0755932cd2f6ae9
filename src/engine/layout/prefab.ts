import type { Node } from '../tree/node';
import { build } from './build';
import type { NodeElement } from './element';

/** A layout that was loaded, from which any number of live nodes can be made. */
export class Prefab {
  private _template: Node | null = null;

  constructor(
    readonly path: string,
    readonly layout: NodeElement,
  ) {}

  /** The name of its root node. */
  get name(): string {
    return this.layout.fields.name ?? 'New Node';
  }

  /** A tree that is never shown, for those who ask a prefab's own components something. */
  get template(): Node {
    this._template ??= build(this.layout);
    return this._template;
  }

  create(): Node {
    return build(this.layout);
  }
}
