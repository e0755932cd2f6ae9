import type { Node, Prefab } from '#engine';
import { teachContent } from './teachContent';

/** Something to choose: what it is called, how many seconds it takes, and whether the player has come so far. */
export interface Offer {
  name: string;
  seconds: number;
  isOpen: boolean;
}

/** Fills a column with rows to choose from, up to the first that is not open yet. */
export function offer<Kind>(
  column: Node,
  template: Prefab,
  kinds: readonly (Kind | undefined)[],
  describe: (kind: Kind) => Offer,
  choose: (kind: Kind) => void,
): void {
  column.destroyChildren();
  for (const kind of kinds) {
    if (!kind) continue;
    const { name, seconds, isOpen } = describe(kind);
    if (!isOpen) return;
    const row = template.create();
    column.add(row);
    const content = row.need<teachContent<Kind>>(teachContent);
    content.initData(name, seconds);
    content.set_type(kind);
    content.set_func(() => choose(kind));
  }
}
