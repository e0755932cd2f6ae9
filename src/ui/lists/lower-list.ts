import type { ScrollView } from '#engine';

/** Lets a list begin so much lower, and end where it did, to make room for something above it. */
export function lowerList({ node, content }: ScrollView, way: number): void {
  node.y -= way / 2;
  for (const part of [node, content!.parent!]) part.height -= way;
}
