import { type Class, type Component, copy, type Node } from '#engine';

/** Shows each entry in a child of the list, which are copies of the template. Children without one get nothing, and hide. */
export function fillList<Entry>(
  list: Node,
  template: Node,
  kind: Class<Component & { initData(entry: Entry | null): void }>,
  entries: readonly Entry[],
): void {
  while (list.children.length < entries.length) list.add(copy(template));
  for (const [index, child] of list.children.entries()) child.need(kind).initData(entries[index] ?? null);
}
