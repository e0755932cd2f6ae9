import { copy, Node, type Prefab } from '#engine';

/** What others are made like: a prefab, or a node of the same layout. */
export type Template = Node | Prefab;

export function make(template: Template): Node {
  return template instanceof Node ? copy(template) : template.create();
}
