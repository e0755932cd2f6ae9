import { Label, type Node } from '#engine';

const [CHOSEN, OTHER] = ['#193247', '#ffffff'];

/** Shows which tab of a bar is chosen, counted from 1. */
export function markTab(bar: Node, chosen: number): void {
  for (const [index, tab] of bar.children.entries()) {
    const isChosen = index === chosen - 1;
    tab.at('sprite').active = !isChosen;
    tab.at('label', Label).color = isChosen ? CHOSEN : OTHER;
  }
}
