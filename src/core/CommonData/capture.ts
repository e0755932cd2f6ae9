import { type Node, type Picture, platform } from '#engine';

/** What a node looks like now, as a picture of its own; null where there is no screen. */
export function captureNode(node: Node): Picture | null {
  return platform.capture(node);
}
