import type { Node, Prefab } from '#engine';
import type { CellEntry } from './Cell';
import { CharacterFactoryItem } from './CharacterFactoryItem';
import { ItemHolder } from './ItemHolder';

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
