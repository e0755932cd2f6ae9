import { Component, copy, Label, type Node, type Prefab } from '#engine';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import { tellAbout } from '../../ui/information/tell-about';
import type { RelicCost } from './records';

/** Lists the items that the next level costs, with how many the player has. */
export class RelicCosts extends Component {
  list!: Node;
  itemFac!: Prefab;
  /** What the places of the cells are copies of: each has a label "amount". */
  place!: Node;

  initData(costs: readonly RelicCost[]): void {
    this.list.destroyChildren();
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    for (const { Id, CurCount, NeedCount } of costs) {
      const place = copy(this.place);
      place.active = true;
      const cell = factory.createItem({ Id, Count: 0 }, false);
      place.add(cell, 0);
      cell.set_finish_fun((id) => tellAbout(this, id));
      const amount = place.at('amount', Label);
      amount.text = `${CurCount}/${NeedCount}`;
      amount.color = CurCount >= NeedCount ? '#B8FFB9' : '#FF5855';
      this.list.add(place);
    }
  }
}
