import type { Node, Prefab } from '#engine';
import type { CellEntry } from './Cell';
import { CharacterFactoryItem } from './CharacterFactoryItem';
import { HeadHolder } from './HeadHolder';
import { ItemHolder } from './ItemHolder';
import type { PlayerHead } from './UserItem';

/** Shows an item, or a monster, in a place that holds one cell. That is made the first time. */
export function showItem(place: Node, factory: Prefab, entry: CellEntry, big = false): ItemHolder {
  const known = place.children.find((child) => child instanceof ItemHolder);
  if (known) {
    known.updateItem(entry);
    return known;
  }
  const made = factory.template.need(CharacterFactoryItem).createItem(entry, big);
  place.add(made);
  return made;
}

/** Shows items in a node, in the cells that it has and in new ones. Returns their cells. */
export function showItems(
  node: Node,
  factory: Prefab,
  entries: readonly CellEntry[],
  big = false,
): ItemHolder[] {
  const known = node.children.filter((child) => child instanceof ItemHolder);
  for (const cell of known.slice(entries.length)) cell.updateItem(null);
  return entries.map((entry, index) => {
    const cell = known[index] ?? factory.template.need(CharacterFactoryItem).createItem(entry, big);
    if (index < known.length) cell.updateItem(entry);
    else node.add(cell);
    return cell;
  });
}

/** Shows a player's head in a place of its own, where it is made the first time. 1 is the largest size, 3 the smallest. */
export function showUser(place: Node, factory: Prefab, player: PlayerHead, size: 1 | 2 | 3 = 1): HeadHolder {
  const known = place.children.find((child) => child instanceof HeadHolder);
  if (known) {
    known.updateItem(player);
    return known;
  }
  const made = factory.template.need(CharacterFactoryItem).createUserHeard(player, size);
  place.add(made);
  return made;
}
