import type { Node, Prefab } from '#engine';
import type { RivalRecord } from '../../core/records';
import { monsterItem } from '../../core/tables/ids';
import type { ItemHolder } from '../cells/ItemHolder';
import { showItems } from '../cells/show-item';

/** Shows the monsters of another player in a node. Returns their cells. */
export function showTeam(node: Node, factory: Prefab, team: RivalRecord['pets'] = []): ItemHolder[] {
  const entries = team.map(({ MonsterId, Star, Level }) => ({ Id: monsterItem(MonsterId, Star), Level }));
  return showItems(node, factory, entries);
}
