import { Arrange, Component, copy, type Node, type ScrollView } from '#engine';
import { type ActEntry, type CurActItem, EntryState } from '../records';
import { actDayItem } from './actDayItem';

/** What can be claimed stands first, and what was claimed last. */
const order = [EntryState.claimable, EntryState.notMet, EntryState.claimed];

/** Which template each state has. */
const kinds: Record<number, number> = { [EntryState.claimed]: 0, [EntryState.claimable]: 1 };
const RUNNING = 2;

/** Rows that can be claimed stand out a little. */
const [CLAIMABLE_X, X] = [-425, -421];

/** The goals of an activity, a row for each. */
export abstract class GoalList extends Component {
  list!: ScrollView;
  /** What rows are copies of: claimed ones, those that can be claimed, and all others. */
  templates: readonly Node[] = [];

  protected abstract show(row: actDayItem, entry: CurActItem, kind: number): void;

  initData({ CurActItem }: ActEntry): void {
    const content = this.list.content!;
    content.destroyChildren();
    for (const entry of order.flatMap((state) => CurActItem.filter(({ State }) => State === state))) {
      const kind = kinds[entry.State] ?? RUNNING;
      const row = copy(this.templates[kind]!);
      Object.assign(row, { active: true, x: kind === 1 ? CLAIMABLE_X : X });
      content.add(row);
      this.show(row.need(actDayItem), entry, kind);
    }
    content.need(Arrange).arrange();
  }
}
