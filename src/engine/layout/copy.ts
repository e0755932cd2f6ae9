import { Component } from '../tree/component';
import { Node } from '../tree/node';
import type { BoundCall } from './element';

/**
 * Fields that a component class hands to its copies in addition to those that its layout gave. Widgets name
 * theirs here, since code sets them at any time.
 */
interface CopiedFields {
  readonly copied?: readonly string[];
}

const NODE_FIELDS = [
  'name',
  'x',
  'y',
  'width',
  'height',
  'anchorX',
  'anchorY',
  'scaleX',
  'scaleY',
  'angle',
  'opacity',
  'color',
  'order',
  'active',
  'widthFixed',
  'heightFixed',
] as const;

/**
 * A new tree like a live one, to be placed anywhere. Its components begin their life anew with the fields of
 * their layout; references and calls that pointed into the old tree point into the new one.
 */
export function copy(node: Node): Node {
  const twins = new Map<object, object>();
  const root = copyNodes(node, twins);
  for (const [original, twin] of twins) {
    if (original instanceof Component && twin instanceof Component) copyFields(original, twin, twins);
  }
  // Pictures and texts have given their nodes sizes of their own.
  for (const [original, twin] of twins) {
    if (original instanceof Node && twin instanceof Node) twin.resize(original.width, original.height);
  }
  return root;
}

function copyNodes(node: Node, twins: Map<object, object>): Node {
  const twin = new Node();
  for (const name of NODE_FIELDS) Reflect.set(twin, name, node[name]);
  twins.set(node, twin);
  for (const component of node.components) {
    const type = component.constructor as new () => Component;
    const twinComponent = new type();
    twinComponent.authored = component.authored;
    twin.place(twinComponent);
    twins.set(component, twinComponent);
  }
  for (const child of node.children) twin.add(copyNodes(child, twins));
  return twin;
}

function copyFields(from: Component, to: Component, twins: Map<object, object>): void {
  const { copied = [] } = from.constructor as CopiedFields;
  for (const name of new Set([...from.authored, ...copied])) {
    Reflect.set(to, name, twinOf(Reflect.get(from, name), twins));
  }
  to.enabled = from.enabled;
}

function twinOf(value: unknown, twins: Map<object, object>): unknown {
  if (Array.isArray(value)) return value.map((item) => twinOf(item, twins));
  if (isBoundCall(value)) return { ...value, component: twins.get(value.component) ?? value.component };
  if (value instanceof Node || value instanceof Component) return twins.get(value) ?? value;
  return value;
}

function isBoundCall(value: unknown): value is BoundCall {
  return typeof value === 'object' && value !== null && 'component' in value && 'method' in value;
}
