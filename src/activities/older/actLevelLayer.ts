import type { CurActItem } from '../records';
import type { actDayItem } from './actDayItem';
import { GoalList } from './GoalList';

/** Pays for the levels that the player has reached. */
export class actLevelLayer extends GoalList {
  protected override show(row: actDayItem, entry: CurActItem, kind: number): void {
    row.show_actLevel(entry, kind);
  }
}
