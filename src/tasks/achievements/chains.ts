import { allRows, tables } from '../../core/tables/tables';
import type { AchievementRow } from '../records';

/** The chains begin with this row, and end with the one that ends at the other. */
const FIRST = 300101;
const LAST = 900009;

/** The stages of all chains. Where one ends, the next row of the table begins another. */
export function achievementChains(): AchievementRow[][] {
  const rows = allRows('ChengjiuMissionData');
  const heads = rows.filter((_row, at) => rows[at - 1]?.nextid === 0);
  const chains: AchievementRow[][] = [];
  for (const head of new Set([tables.ChengjiuMissionData[FIRST], ...heads])) {
    if (!head) break;
    const chain = stagesFrom(head);
    chains.push(chain);
    if (chain.at(-1)?.Id === LAST) break;
  }
  return chains;
}

function stagesFrom(head: AchievementRow): AchievementRow[] {
  const stages = [head];
  let next = tables.ChengjiuMissionData[head.nextid];
  while (next && !stages.includes(next)) {
    stages.push(next);
    next = tables.ChengjiuMissionData[next.nextid];
  }
  return stages;
}
