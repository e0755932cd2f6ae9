import { Component } from '../tree/component';
import type {
  Children,
  ComponentAttributes,
  ComponentElement,
  Element,
  NodeAttributes,
  NodeElement,
} from './element';

type Attributes = Record<string, unknown> & { children?: Children };

/** A function that yields a part of a layout, for pieces that many layouts share. */
type Piece = (attributes: Attributes) => Element;

export function jsx(type: 'node' | (new () => Component) | Piece, attributes: Attributes): Element {
  if (type === 'node') return node(attributes);
  if (isComponentClass(type)) return { kind: 'component', type, fields: attributes };
  return type(attributes);
}

export const jsxs = jsx;
export const jsxDEV = jsx;

/** `<>...</>` has no meaning here: a layout has one root. */
export function Fragment(): never {
  throw new Error('a layout has one root node; fragments have no place in it');
}

function isComponentClass(type: (new () => Component) | Piece): type is new () => Component {
  return type.prototype instanceof Component;
}

function node({ children, ...fields }: Attributes): NodeElement {
  const element: NodeElement = {
    kind: 'node',
    fields: fields as NodeAttributes,
    components: [],
    children: [],
  };
  place(element, children);
  return element;
}

function place(parent: NodeElement, child: Children): void {
  if (!child) return;
  if ('kind' in child) {
    if (child.kind === 'node') parent.children.push(child);
    else parent.components.push(child);
    return;
  }
  for (const one of child) place(parent, one);
}

export namespace JSX {
  export type Element = NodeElement | ComponentElement;
  export type ElementClass = Component;
  // biome-ignore lint/suspicious/noEmptyInterface: empty, it makes a class's own fields its attributes
  export interface ElementAttributesProperty {}
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export type LibraryManagedAttributes<Type, Props> = Type extends abstract new () => infer T
    ? T extends Component
      ? ComponentAttributes<T>
      : Props
    : Props;
  export interface IntrinsicElements {
    node: NodeAttributes & { children?: Children };
  }
}
