import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { readMonsterItem, skillIdsOf } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';

/**
 * Lets a monster among goods make its appearance. Settles when the player has seen it; where the panel cannot be
 * loaded, he sees it in its cell only.
 */
export async function presentMonster(
  owner: Owner,
  item: { Id?: number | string; CE?: number },
): Promise<void> {
  const monster = readMonsterItem(item.Id ?? 0);
  const skills = skillIdsOf(tables.MonsterData[monster.MonsterId]);
  const record = { ...monster, ...skills, CE: item.CE };
  await KovData.panelLoadFunc(owner, 'prefabs/monsterShow', null, record).catch(() => {});
}
