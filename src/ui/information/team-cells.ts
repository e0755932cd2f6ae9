import type { Node, Prefab } from '#engine';
import type { RivalRecord } from '../../core/records';
import { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import { ItemHolder } from '../cells/ItemHolder';

/** Shows the monsters of another player in a node, in the cells that it has and in new ones. Returns their cells. */
export function showTeam(node: Node, factory: Prefab, team: RivalRecord['pets'] = []): ItemHolder[] {
  const known = node.children.filter((child) => child instanceof ItemHolder);
  for (const cell of known.slice(team.length)) cell.updateItem(null);
  return team.map(({ MonsterId, Star, Level }, index) => {
    const entry = { Id: `7${Star}${MonsterId}`, Level };
    const cell = known[index] ?? factory.template.need(CharacterFactoryItem).createItem(entry, false);
    if (index < known.length) cell.updateItem(entry);
    else node.add(cell);
    return cell;
  });
}
