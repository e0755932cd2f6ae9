import type { Component } from '../tree/component';
import { Node } from '../tree/node';
import type {
  BoundCall,
  Call,
  ComponentElement,
  NodeAttributes,
  NodeElement,
  PrefabReference,
  Reference,
} from './element';
import type { Prefab } from './prefab';

const prefabs = new Map<string, Prefab>();

/** Makes a loaded prefab known to the layouts that name it. */
export function keepPrefab(prefab: Prefab): Prefab {
  prefabs.set(prefab.path, prefab);
  return prefab;
}

export function keptPrefab(path: string): Prefab | null {
  return prefabs.get(path) ?? null;
}

interface Unfilled {
  component: Component;
  element: ComponentElement;
}

/** Makes the live nodes of a layout. Fields are set when all nodes stand, so references can point anywhere. */
export function build(layout: NodeElement): Node {
  const root = new Node();
  const unfilled: Unfilled[] = [];
  raise(root, layout, unfilled);
  for (const { component, element } of unfilled) fill(component, element, root);
  return root;
}

function raise(node: Node, layout: NodeElement, unfilled: Unfilled[]): void {
  setNode(node, layout.fields);
  for (const element of layout.components) {
    const component = new element.type();
    component.authored = Object.keys(element.fields);
    node.place(component);
    unfilled.push({ component, element });
  }
  for (const childLayout of layout.children) {
    const child = new Node();
    raise(child, childLayout, unfilled);
    node.add(child);
  }
}

function setNode(node: Node, fields: NodeAttributes): void {
  node.widthFixed = fields.width !== undefined;
  node.heightFixed = fields.height !== undefined;
  Object.assign(node, fields);
}

function fill(component: Component, element: ComponentElement, root: Node): void {
  for (const [name, value] of Object.entries(element.fields)) {
    Reflect.set(component, name, live(value, component, root));
  }
}

/** The live value of what a layout gives: references are looked up, lists one by one. */
function live(value: unknown, component: Component, root: Node): unknown {
  if (Array.isArray(value)) return value.map((item) => live(item, component, root));
  if (isReference(value)) return follow(value, component, root);
  if (isPrefab(value)) return find(value, component);
  if (isCall(value)) return bind(value, component, root);
  return value;
}

function kindOf(value: unknown): unknown {
  return typeof value === 'object' && value !== null && 'kind' in value ? value.kind : null;
}

const isReference = (value: unknown): value is Reference<Node | Component> => kindOf(value) === 'reference';
export const isPrefab = (value: unknown): value is PrefabReference => kindOf(value) === 'prefab';
const isCall = (value: unknown): value is Call => kindOf(value) === 'call';

function follow(reference: Reference<Node | Component>, component: Component, root: Node): Node | Component {
  const { path, type } = reference;
  const from = path.startsWith('/') ? root : component.node;
  const relative = path.startsWith('/') ? path.slice(1) : path;
  return type ? from.at(relative, type) : from.at(relative);
}

function find(reference: PrefabReference, component: Component): Prefab {
  const prefab = prefabs.get(reference.path);
  if (!prefab)
    throw new Error(`${component.node.path} needs the prefab ${reference.path}, which is not loaded`);
  return prefab;
}

function bind(call: Call, component: Component, root: Node): BoundCall {
  const { method, text } = call;
  if (typeof call.target !== 'function') {
    const found = follow(call.target, component, root);
    if (found instanceof Node) throw new Error(`${component.node.path} calls ${method} of a node`);
    return { component: found, method, text };
  }
  for (let node: Node | null = component.node; node; node = node.parent) {
    const found = node.get(call.target);
    if (found) return { component: found, method, text };
  }
  throw new Error(
    `${component.node.path} calls ${method} of ${call.target.name}, which stands nowhere above it`,
  );
}
