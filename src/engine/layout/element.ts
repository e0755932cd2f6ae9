import type { Class, Component } from '../tree/component';
import type { Node } from '../tree/node';
import type { Prefab } from './prefab';

/** Layouts are plain data: what a `.prefab.tsx` or `.scene.tsx` file yields. */
export type Element = NodeElement | ComponentElement;

export interface NodeElement {
  kind: 'node';
  fields: NodeAttributes;
  components: ComponentElement[];
  children: NodeElement[];
}

export interface ComponentElement {
  kind: 'component';
  type: new () => Component;
  fields: Record<string, unknown>;
}

export type Children = Element | null | false | undefined | readonly Children[];

/** What a layout can say of a node. A size that is given stays; else pictures and texts decide it. */
export interface NodeAttributes {
  name?: string;
  active?: boolean;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  color?: string;
  order?: number;
}

declare const target: unique symbol;

/** A node or component elsewhere in the same layout, found when the layout is built. */
export interface Reference<T> {
  kind: 'reference';
  path: string;
  type: Class<Component> | null;
  readonly [target]?: T;
}

/**
 * Points at a node of the layout, or at a component on it. The path is measured from the node that carries
 * the component ("." is itself, "" too); one that begins with "/" from the layout's root.
 */
export function at(path: string): Reference<Node>;
export function at<T extends Component>(path: string, type: Class<T>): Reference<T>;
export function at(path: string, type: Class<Component> | null = null): Reference<Node | Component> {
  return { kind: 'reference', path, type };
}

/** A prefab that the layout needs; it is loaded before the layout is built. */
export interface PrefabReference {
  kind: 'prefab';
  path: string;
}

export function prefab(path: string): PrefabReference {
  return { kind: 'prefab', path };
}

/** What a button or another control does: a method of a component, given the control and a text. */
export interface Call {
  kind: 'call';
  target: Class<Component> | Reference<Component>;
  method: string;
  text: string;
}

type MethodNames<T> = {
  [K in keyof T]: T[K] extends (...values: never[]) => unknown ? K : never;
}[keyof T] &
  string;

/**
 * Calls a method of a component with the control and the text. By its class alone, the component is the
 * nearest one on the control's own node or above it.
 */
export function call<T extends Component>(
  target: Class<T> | Reference<T>,
  method: MethodNames<T>,
  text = '',
): Call {
  return { kind: 'call', target, method, text };
}

/** A call whose component has been found. */
export interface BoundCall {
  component: Component;
  method: string;
  text: string;
}

/** What runs when something happens to a control: bound in a layout, or a function that code adds. */
export type Reaction<Source> = BoundCall | ((source: Source) => void);

/** How a field is written in a layout: references in place of live objects. */
type Given<Value> = Value extends Node
  ? Reference<Node>
  : Value extends Component
    ? Reference<Value>
    : Value extends Prefab
      ? PrefabReference
      : Value extends BoundCall
        ? Call
        : Value extends (...values: never[]) => unknown
          ? never
          : Value extends readonly (infer Item)[]
            ? readonly Given<Item>[]
            : Value;

type DataNames<T> = {
  [K in keyof T]: T[K] extends (...values: never[]) => unknown
    ? never
    : IsSame<{ [Name in K]: T[K] }, { -readonly [Name in K]: T[K] }> extends true
      ? K
      : never;
}[keyof T];

/** Two types are the same for the compiler only if they also agree on what is `readonly`. */
type IsSame<One, Other> =
  (<T>() => T extends One ? 1 : 2) extends <T>() => T extends Other ? 1 : 2 ? true : false;

/** The data fields of a component that can be set, without those that the scene layer keeps. */
export type ComponentAttributes<T> = {
  [K in Exclude<DataNames<T>, Exclude<keyof Component, 'enabled'>>]?: Given<T[K]>;
};
