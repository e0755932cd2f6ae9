import type { BagContent } from '../../core/records';
import { Tab } from './records';

/** What is new in the bag, and what the player has looked at since the server has told so. */
export class BagNews {
  /** Which tabs have the mark of something new. */
  readonly marks: boolean[];
  // By type; there is none with the number of the first tab.
  private readonly unseen: Set<number>[];
  private readonly seen: Set<number>[];

  constructor({ AllRed, ToolRed, StuffRed, TotemRed, Resource, NewIdItems }: BagContent) {
    this.marks = [AllRed, ToolRed, StuffRed, TotemRed, Resource];
    const types = [...this.marks.keys()];
    this.unseen = types.map((type) => new Set(NewIdItems.find(({ Type }) => Type === type)?.NewIdList));
    this.seen = types.map(() => new Set());
  }

  isNew(type: number, key: number): boolean {
    return Boolean(this.unseen[type]?.has(key));
  }

  /** The player has looked at something. */
  see(type: number, key: number): void {
    if (this.unseen[type]?.delete(key)) this.seen[type]!.add(key);
    for (const [tab, { size }] of this.unseen.entries()) {
      if (tab !== Tab.all && size === 0) this.marks[tab] = false;
    }
    // Resources alone do not keep it.
    this.marks[Tab.all] &&= [Tab.tools, Tab.materials, Tab.totems].some((tab) => this.marks[tab]);
  }

  /** The player leaves a tab. Its mark is off then, so he has seen all that was new there. */
  leave(tab: number): void {
    if (tab === Tab.all) return;
    if (this.marks[tab]) {
      this.marks[tab] = false;
      this.unseen[tab]!.clear();
      this.seen[tab]!.clear();
    }
    this.marks[Tab.all] &&= this.unseen.some(({ size }) => size > 0);
  }

  /** For the server: the tabs without a mark. That of the resources has no place among them. */
  clearedTabs(): string {
    const tabs = [...this.marks.keys()].filter((tab) => tab !== Tab.resources && !this.marks[tab]);
    return JSON.stringify(tabs.map(String));
  }

  /** For the server: what the player has looked at one by one, by type. */
  seenItems(): string {
    const lists = this.seen.map((keys, type) => ({
      Type: String(type),
      List: [...keys].sort((one, other) => one - other).map(String),
    }));
    return JSON.stringify(lists.slice(1));
  }
}
