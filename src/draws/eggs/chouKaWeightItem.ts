import { Component, Label, Node, type Prefab } from '#engine';
import type { ItemRow, MonsterRow } from '../../core/tables/rows';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import { colors } from '../../ui/look';

/** Something that can hatch. */
export interface Chance {
  Id: number;
  /** In percent, such as "12.50". */
  Weight: string;
  cfg: { item: ItemRow | undefined; monster: MonsterRow | undefined };
}

/** Cells for what can hatch, with the chance below each. Without any it hides, and its title too. */
export class chouKaWeightItem extends Component {
  /** The factory of the cells. */
  ItemNode!: Prefab;
  /** Holds them. */
  content!: Node;
  private cells: ItemHolder<Chance>[] = [];

  updataItem(_index: number, chances: readonly Chance[]): void {
    this.node.active = chances.length > 0;
    if (this.cells.length !== chances.length) {
      this.content.destroyChildren();
      this.cells = [];
    }
    for (const [at, chance] of chances.entries()) {
      const cell = this.cells[at] ?? this.create(chance);
      cell.updateItem(chance);
      addPlayerName(cell, `${chance.Weight}%`);
    }
  }

  private create(chance: Chance): ItemHolder<Chance> {
    const cell = this.ItemNode.template.need(CharacterFactoryItem).createItem(chance, false);
    this.cells.push(cell);
    this.content.add(cell);
    return cell;
  }
}

function addPlayerName(cell: Node, text: string): void {
  let label = cell.find('ss');
  if (!label) {
    label = new Node('ss');
    cell.add(label);
    label.attach(Label, { size: 16, color: colors.ink });
    label.moveTo(0, -72);
  }
  label.need(Label).text = text;
}
