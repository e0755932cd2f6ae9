import type { Touch, TouchKind } from '../touch/touch';
import { Change, noteChange } from './changes';
import { type Class, Component, isOfClass } from './component';
import {
  apply,
  bounds,
  clamp,
  combine,
  invert,
  type Lens,
  type Point,
  type Rect,
  type Transform,
} from './geometry';
import { arrive, hide, leave, show } from './life';

export interface Listener {
  kind: string;
  react: (event: never) => void;
  owner: object | null;
}

/**
 * One thing of a scene: a place, a size, children, and components that make it something. y points up,
 * angles are counter-clockwise degrees. The position is where the anchor lies, measured from the parent's
 * anchor.
 */
export class Node {
  name: string;
  /** What the renderer has yet to mirror; see `Change`. */
  changes = 0;
  /** The renderer's own counterpart of this node. */
  view: object | null = null;
  /** True while it and all above it are active in the running scene. Kept by the life steps alone. */
  shown = false;
  listeners: Listener[] = [];
  /** Through which what lies below is seen. */
  lens: Lens | null = null;
  /** Whether pictures and texts leave the width or height alone, since it was given; see `fit`. */
  widthFixed = false;
  heightFixed = false;

  private _parent: Node | null = null;
  private readonly _children: Node[] = [];
  private readonly _components: Component[] = [];
  private _exists = true;
  private _active = true;
  private _x = 0;
  private _y = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _scaleX = 1;
  private _scaleY = 1;
  private _swell = 1;
  private _angle = 0;
  private _opacity = 255;
  private _color = '#ffffff';
  private _order = 0;

  constructor(name = 'New Node') {
    this.name = name;
  }

  // Place and look

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    if (value === this._x) return;
    this._x = value;
    noteChange(this, Change.place);
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    if (value === this._y) return;
    this._y = value;
    noteChange(this, Change.place);
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.resize(value, this._height);
  }

  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.resize(this._width, value);
  }

  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    if (value === this._anchorX) return;
    this._anchorX = value;
    noteChange(this, Change.drawing);
  }

  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    if (value === this._anchorY) return;
    this._anchorY = value;
    noteChange(this, Change.drawing);
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    if (value === this._scaleX) return;
    this._scaleX = value;
    noteChange(this, Change.place);
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    if (value === this._scaleY) return;
    this._scaleY = value;
    noteChange(this, Change.place);
  }

  /** How much larger it is drawn than it is. Touches do not notice, so that nothing is missed while it moves. */
  get swell(): number {
    return this._swell;
  }
  set swell(value: number) {
    if (value === this._swell) return;
    this._swell = value;
    noteChange(this, Change.place);
  }

  /** Both scales; reads as the horizontal one. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(value: number) {
    this.scaleX = value;
    this.scaleY = value;
  }

  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    if (value === this._angle) return;
    this._angle = value;
    noteChange(this, Change.place);
  }

  /** 0 to 255; children fade with it. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    // An ease may go past the end.
    const opacity = clamp(value, 0, 255);
    if (opacity === this._opacity) return;
    this._opacity = opacity;
    noteChange(this, Change.look);
  }

  /** "#rrggbb", laid over what this node draws; children keep their own. */
  get color(): string {
    return this._color;
  }
  set color(value: string) {
    if (value === this._color) return;
    this._color = value;
    noteChange(this, Change.look);
  }

  moveTo(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  resize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    noteChange(this, Change.drawing);
    for (const component of this._components) component.onResize();
  }

  /** Takes the size of its picture or text, as far as its layout gave none. */
  fit(width: number, height: number): void {
    this.resize(this.widthFixed ? this._width : width, this.heightFixed ? this._height : height);
  }

  // Conversions. They read the tree as it is now, so they are right at once after a move.

  /** From this node's space to its parent's. */
  get transform(): Transform {
    const turn = (this._angle * Math.PI) / 180;
    const cos = this._angle === 0 ? 1 : Math.cos(turn);
    const sin = this._angle === 0 ? 0 : Math.sin(turn);
    return {
      a: cos * this._scaleX,
      b: sin * this._scaleX,
      c: -sin * this._scaleY,
      d: cos * this._scaleY,
      tx: this._x,
      ty: this._y,
    };
  }

  /** From this node's space to the world, whose origin is the screen's lower-left corner. */
  get worldTransform(): Transform {
    let transform = this.transform;
    for (let above = this._parent; above; above = above._parent) {
      transform = combine(above.transform, transform);
    }
    return transform;
  }

  /** A point measured from this node's anchor, in the world. */
  toWorld(x = 0, y = 0): Point {
    return apply(this.worldTransform, x, y);
  }

  /** A point of the world, measured from this node's anchor. */
  fromWorld(x: number, y: number): Point {
    return apply(invert(this.worldTransform), x, y);
  }

  /** Where on the screen a point is seen that is measured from this node's anchor: below a `Tilt`, not where it lies. */
  toScreen(x = 0, y = 0): Point {
    const place = this.toWorld(x, y);
    const window = this.window();
    if (!window?.lens) return place;
    const seen = window.lens.project(window.fromWorld(place.x, place.y));
    return window.toWorld(seen.x, seen.y);
  }

  /** What is seen at a point of the screen, measured from this node's anchor. */
  fromScreen(x: number, y: number): Point {
    const window = this.window();
    if (!window?.lens) return this.fromWorld(x, y);
    const inside = window.lens.unproject(window.fromWorld(x, y));
    const place = window.toWorld(inside.x, inside.y);
    return this.fromWorld(place.x, place.y);
  }

  /** The nearest node above with a lens. */
  private window(): Node | null {
    let above = this._parent;
    while (above && !above.lens) above = above._parent;
    return above;
  }

  /** A point measured from this node's lower-left corner, in the world. */
  cornerToWorld(x = 0, y = 0): Point {
    return this.toWorld(x - this._anchorX * this._width, y - this._anchorY * this._height);
  }

  /** A point of the world, measured from this node's lower-left corner. */
  cornerFromWorld(x: number, y: number): Point {
    const point = this.fromWorld(x, y);
    return { x: point.x + this._anchorX * this._width, y: point.y + this._anchorY * this._height };
  }

  /** Its own rectangle, measured from its anchor. */
  get rect(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  /** The upright box around it in its parent's space. */
  get box(): Rect {
    return bounds(this.transform, this.rect);
  }

  /** The upright box around it in the world. */
  get worldBox(): Rect {
    return bounds(this.worldTransform, this.rect);
  }

  // The tree

  get parent(): Node | null {
    return this._parent;
  }

  /** In drawing order: later ones lie above earlier ones. */
  get children(): readonly Node[] {
    return this._children;
  }

  /** False once it was destroyed. */
  get exists(): boolean {
    return this._exists;
  }

  /** "Canvas/box/ok": where it stands, from the scene's root. */
  get path(): string {
    if (!this._parent?._parent) return this.name;
    return `${this._parent.path}/${this.name}`;
  }

  /**
   * Puts a node under this one, on top or at an index, taking it from where it was. A shown node that stays
   * shown notices nothing.
   */
  add(child: Node, index = Number.POSITIVE_INFINITY): void {
    if (!child._exists) throw new Error(`${child.name} was destroyed and cannot be added to ${this.path}`);
    for (let above: Node | null = this; above; above = above._parent) {
      if (above === child) throw new Error(`${child.path} cannot be added to itself or below itself`);
    }
    child.detach();
    child._parent = this;
    this._children.splice(Math.max(0, Math.min(index, this._children.length)), 0, child);
    this.sortChildren();
    if (this.shown && child._active) {
      if (!child.shown) show(child);
    } else if (child.shown) hide(child);
  }

  /** Takes it out of the tree; it can be added again. */
  remove(): void {
    if (!this._parent) return;
    this.detach();
    if (this.shown) hide(this);
  }

  /** Takes it out of the tree for good, with all below it. */
  destroy(): void {
    if (!this._exists) return;
    this.remove();
    this.end();
  }

  destroyChildren(): void {
    for (const child of [...this._children]) child.destroy();
  }

  /** Its place among its siblings; a number past the end means last. */
  get index(): number {
    return this._parent ? this._parent._children.indexOf(this) : 0;
  }
  set index(value: number) {
    const siblings = this._parent?._children;
    if (!siblings) return;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(value < 0 ? siblings.length : Math.min(value, siblings.length), 0, this);
    this._parent?.sortChildren();
  }

  /** Siblings with a higher order lie above; equals keep their places. */
  get order(): number {
    return this._order;
  }
  set order(value: number) {
    if (value === this._order) return;
    this._order = value;
    this._parent?.sortChildren();
  }

  get active(): boolean {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    noteChange(this, Change.look);
    if (!this._parent?.shown) return;
    if (value) show(this);
    else hide(this);
  }

  // Finding things

  /** The node at a path of names below this one ("." is itself), or null. */
  find(path: string): Node | null;
  find<T extends Component>(path: string, type: Class<T>): T | null;
  find<T extends Component>(path: string, type?: Class<T>): Node | T | null {
    let node: Node | undefined = this;
    if (path !== '.' && path !== '') {
      for (const name of path.split('/')) {
        node = node._children.find((child) => child.name === name);
        if (!node) return null;
      }
    }
    return type ? node.get(type) : node;
  }

  /** Like `find`, where the thing must be there. */
  at(path: string): Node;
  at<T extends Component>(path: string, type: Class<T>): T;
  at<T extends Component>(path: string, type?: Class<T>): Node | T {
    const found = type ? this.find(path, type) : this.find(path);
    if (!found) throw new Error(`${this.path} has no ${type ? `${type.name} at ` : ''}"${path}"`);
    return found;
  }

  // Components

  get components(): readonly Component[] {
    return this._components;
  }

  /** The first component of a class or of its subclasses, by the class or by its name; or null. */
  get<T extends Component>(type: Class<T> | string): T | null {
    return this._components.find((component) => isOfClass(component, type)) ?? null;
  }

  /** Like `get`, where the component must be there. */
  need<T extends Component>(type: Class<T> | string): T {
    const found = this.get<T>(type);
    if (!found) throw new Error(`${this.path} has no ${typeof type === 'string' ? type : type.name}`);
    return found;
  }

  getAll<T extends Component>(type: Class<T> | string): T[] {
    return this._components.filter((component) => isOfClass(component, type));
  }

  /** All components of a class on this node and below it, in tree order. */
  getAllBelow<T extends Component>(type: Class<T> | string): T[] {
    const found = this.getAll<T>(type);
    for (const child of this._children) found.push(...child.getAllBelow<T>(type));
    return found;
  }

  /** Gives the node a new component; on a shown node it loads and is enabled before the call returns. */
  attach<T extends Component>(type: new () => T, fields: Partial<T> = {}): T {
    const component = new type();
    component.authored = Object.keys(fields);
    this.place(component);
    Object.assign(component, fields);
    arrive(component);
    return component;
  }

  /** Places a component without running its steps; `attach` is the way for everybody but the layout builder. */
  place(component: Component): void {
    component.node = this;
    this._components.push(component);
    noteChange(this, Change.drawing);
  }

  /** Forgets a component; `destroy` of the component is the way for everybody. */
  drop(component: Component): void {
    const index = this._components.indexOf(component);
    if (index >= 0) this._components.splice(index, 1);
    noteChange(this, Change.drawing);
  }

  // Events

  /**
   * Listens to the touches on this node, or to an event of the game's own. With an owner, the reaction runs
   * as its method and ends with it.
   */
  on<O extends object>(kind: TouchKind, react: (this: O, touch: Touch) => void, owner: O): void;
  on(kind: TouchKind, react: (touch: Touch) => void): void;
  on<O extends object>(kind: string, react: (this: O, event: never) => void, owner?: O): void;
  on(kind: string, react: (event: never) => void, owner: object | null = null): void {
    this.listeners.push({ kind, react, owner });
  }

  /** Ends what `on` began with the same three values. */
  off<O extends object>(kind: string, react: (this: O, event: never) => void, owner?: O): void {
    const listens = (listener: Listener): boolean =>
      listener.kind === kind && listener.react === react && listener.owner === (owner ?? null);
    this.listeners = this.listeners.filter((listener) => !listens(listener));
  }

  /** Tells those who listen to this node. Returns whether anybody did. */
  emit(kind: string, event?: unknown): boolean {
    const listening = this.listeners.filter((listener) => listener.kind === kind);
    for (const listener of listening) {
      const { react, owner } = listener;
      // One of those before may have ended it.
      if (!this.listeners.includes(listener)) continue;
      if (owner instanceof Component && !owner.exists) continue;
      react.call(owner, event as never);
    }
    return listening.length > 0;
  }

  private detach(): void {
    const parent = this._parent;
    if (!parent) return;
    parent._children.splice(parent._children.indexOf(this), 1);
    this._parent = null;
    noteChange(parent, Change.children);
  }

  private sortChildren(): void {
    if (this._children.some((child, at) => at > 0 && child._order < this._children[at - 1]!._order)) {
      this._children.sort((one, other) => one._order - other._order);
    }
    noteChange(this, Change.children);
  }

  /** Children end first, so that a component can still speak to what stands above it. */
  private end(): void {
    for (const child of [...this._children]) child.end();
    this._exists = false;
    for (const component of [...this._components]) leave(component);
    this.listeners = [];
    noteChange(this, Change.look);
  }
}
