import type { Component } from '../src/engine/tree/component';
import { contains, type Point } from '../src/engine/tree/geometry';
import type { Node } from '../src/engine/tree/node';

/** All texts that can be read at a node and below, those drawn first in front. */
export function textsOf(node: Node): string[] {
  if (!node.shown || node.opacity === 0) return [];
  return [...node.components.flatMap(readText), ...node.children.flatMap(textsOf)];
}

/** What is found by its path from the scene's root, or by the text on it. */
export function findShown(scene: Node, what: string): Node {
  const node = scene.find(what) ?? findText(scene, what);
  if (node?.shown) return node;
  throw new Error(`nothing shown is called or reads "${what}"; on the screen: ${textsOf(scene)}`);
}

/** Where a finger touches a node. What something covers cannot be touched. */
export function touchPoint(node: Node, nodesUnder: (x: number, y: number) => Node[]): Point {
  const place = centre(node);
  const [top] = nodesUnder(place.x, place.y);
  if (top && isRelated(top, node)) return place;
  throw new Error(`${node.path} cannot be touched: ${whyNot(node, top)}`);
}

export function centre(node: Node): Point {
  const { x, y, width, height } = node.rect;
  return node.toScreen(x + width / 2, y + height / 2);
}

function whyNot(node: Node, top: Node | undefined): string {
  if (!node.shown) return 'it does not show';
  if (node.width === 0 || node.height === 0) return 'it has no size';
  if (isCutOff(node)) return 'it is scrolled out of sight';
  return top ? `${top.path} covers it` : 'nothing listens there';
}

/** Whether its middle lies outside of a mask above it, as in a row that is scrolled away. */
function isCutOff(node: Node): boolean {
  const { x, y } = centre(node);
  for (let above = node.parent; above; above = above.parent) {
    if (above.get('Mask') && !contains(above.worldBox, x, y)) return true;
  }
  return false;
}

function isRelated(one: Node, other: Node): boolean {
  return isBelow(one, other) || isBelow(other, one);
}

function isBelow(node: Node, above: Node): boolean {
  for (let at: Node | null = node; at; at = at.parent) if (at === above) return true;
  return false;
}

function readText(component: Component): string[] {
  const text: unknown = Reflect.get(component, 'words');
  return typeof text === 'string' && text !== '' ? [text] : [];
}

function findText(node: Node, text: string): Node | null {
  if (!node.shown) return null;
  if (node.components.some((component) => readText(component).includes(text)) && !isCutOff(node)) return node;
  // What is drawn last lies on top and is what a player means.
  for (const child of [...node.children].reverse()) {
    const found = findText(child, text);
    if (found) return found;
  }
  return null;
}
