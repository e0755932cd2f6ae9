import type { CurActItem } from '../records';
import type { actDayItem } from './actDayItem';
import { GoalList } from './GoalList';

/** Pays for the power that the player's tribe has come to. */
export class actCELayer extends GoalList {
  protected override show(row: actDayItem, entry: CurActItem, kind: number): void {
    row.show_actCE(entry, kind);
  }
}
