import { Component, type Node, type Prefab } from '#engine';
import type { TotemRecord } from '../../core/records';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../../ui/cells/ItemHolder';

/** A totem in a list to choose from. */
export class totemLevelUpItem extends Component {
  itemFactory!: Prefab;
  /** Holds the totem's cell. */
  itemNode!: Node;
  /** Marks a choice. */
  selNode!: Node;

  data!: TotemRecord;
  onClickFunc: (() => void) | null = null;
  private itemIcon: ItemHolder | null = null;

  initData(totem: TotemRecord, isChosen: boolean): void {
    this.data = totem;
    this.itemIcon = showTotem(this.itemIcon, this.itemNode, this.itemFactory, totem);
    this.selNode.active = isChosen;
  }

  onClickItem(): void {
    this.onClickFunc?.();
  }
}

/** Shows a totem in its cell, which is made the first time. */
export function showTotem(
  cell: ItemHolder | null,
  place: Node,
  factory: Prefab,
  { TotemId: Id, Level }: Pick<TotemRecord, 'TotemId'> & Partial<TotemRecord>,
): ItemHolder {
  if (cell) {
    cell.updateItem({ Id, Level });
    return cell;
  }
  const made = factory.template.need(CharacterFactoryItem).createItem({ Id, Level }, true);
  place.add(made);
  return made;
}
