import type { CurActItem } from '../records';
import type { actDayItem } from './actDayItem';
import { GoalList } from './GoalList';

/** Pays for the days on which the player has come. */
export class sevenDayLayer extends GoalList {
  protected override show(row: actDayItem, entry: CurActItem, kind: number): void {
    row.show_sevenDay(entry, kind);
  }
}
