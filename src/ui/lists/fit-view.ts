import { Arrange, type ScrollView } from '#engine';

/** Makes a list as high as what is in it; a longer one scrolls. */
export function fitView(list: ScrollView, longest: number): void {
  const content = list.content!;
  content.need(Arrange).arrange();
  const height = Math.min(longest, content.height);
  list.node.height = height;
  // What shows of the content.
  content.parent!.height = height;
  list.scrollToTop();
}
