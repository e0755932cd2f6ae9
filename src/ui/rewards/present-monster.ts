import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { readMonsterItem, skillIdsOf } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';
import type { NewMonster } from './monsterShow';

interface MonsterItem {
  Id?: number | string;
  /** Its power. */
  CE?: number;
}

/**
 * Lets a monster among goods make its appearance. Settles when the player has seen it; where the panel cannot be
 * loaded, he sees it in its cell only.
 */
export async function presentMonster(owner: Owner, item: MonsterItem): Promise<void> {
  await KovData.panelLoadFunc(owner, 'prefabs/monsterShow', null, newMonsterOf(item)).catch(() => {});
}

/** What there is to see of it. */
export function newMonsterOf({ Id = 0, CE }: MonsterItem): NewMonster {
  const monster = readMonsterItem(Id);
  return { ...monster, ...skillIdsOf(tables.MonsterData[monster.MonsterId]), CE };
}
