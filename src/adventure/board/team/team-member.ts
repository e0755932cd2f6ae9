import type { Label, ProgressBar } from '#engine';
import type { CopyMonsterEntry } from '../../../core/records';
import { monsterItem } from '../../../core/tables/ids';
import { healthShare } from '../../../ui/cells/health';

/** How much of its health a monster of the adventure's team has left: "33.33%", or "100%". */
export function showHealth(monster: CopyMonsterEntry, bar: ProgressBar, label: Label): void {
  const share = healthShare(monster);
  bar.progress = share;
  label.text = `${Number((100 * share).toFixed(2))}%`;
}

/** The monster as an item. */
export function cardOf({ Star, MonsterId, Level }: CopyMonsterEntry): { Id: number; Level: number } {
  return { Id: monsterItem(MonsterId, Star), Level };
}
