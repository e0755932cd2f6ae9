import { Component, type Prefab } from '#engine';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import type { MonsterCard } from './monsterMapTitleNode';

/** A row of the encyclopedia's monsters. */
export class petMonsterTableViewCell extends Component {
  ItemNode!: Prefab;

  private readonly cards: ItemHolder<MonsterCard>[] = [];
  private func = (_id: number): void => {};

  /** Hears of taps on the cards, with the item id of the monster. */
  set_func(react: (id: number) => void): void {
    this.func = react;
  }

  updataItem(_index: number, row: readonly MonsterCard[]): void {
    for (const entry of row.slice(this.cards.length)) {
      const card = this.ItemNode.template.need(CharacterFactoryItem).createItem(entry, true);
      card.scale = this.node.height / card.height;
      this.cards.push(card);
      this.node.add(card);
    }
    for (const [index, card] of this.cards.entries()) {
      card.updateItem(row[index]);
      if (card.active) card.set_finish_fun(this.func);
    }
  }
}
