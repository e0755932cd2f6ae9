import { animate, by, Component, forever, type Node, type Prefab, sequence } from '#engine';
import { CommonData } from '../../core/CommonData';
import { readMonsterItem } from '../../core/tables/ids';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { NewMItem } from '../../ui/cells/NewMItem';
import { poolOf } from './pools';
import type { PoolEntry } from './records';

const SWAY = 15;

/** Up to three monsters that can hatch from plain eggs today. */
export class spChouKa extends Component {
  itemPrefab!: Prefab;
  /** Holds the first monster, and the two others. */
  node_1!: Node;
  node_2!: Node;

  /** The weekday whose monsters show. */
  private day = 0;

  override onLoad(): void {
    const [up, down] = [by(1, { y: SWAY }), by(1, { y: -SWAY })];
    animate(this.node_1, forever(sequence(up, down)));
    animate(this.node_2, forever(sequence(down, up)));
    this.every(1, this.lookAtClock);
  }

  override onEnable(): void {
    this.showToday();
  }

  private lookAtClock(): void {
    if (CommonData.getWeek() !== this.day) this.showToday();
  }

  private showToday(): void {
    this.day = CommonData.getWeek();
    this.node_1.destroyChildren();
    this.node_2.destroyChildren();
    const [first, second, third] = poolOf(1).filter(({ Id }) => readMonsterItem(Id).MonsterId > 0);
    if (first) this.show(first, this.node_1, -41);
    if (!second || !third) return;
    this.show(second, this.node_2, 24);
    this.show(third, this.node_2, 24);
  }

  private show({ Id }: PoolEntry, holder: Node, y: number): void {
    const item = this.itemPrefab.template.need(CharacterFactoryItem).createItem({ Id });
    holder.add(item);
    item.y = y;
    item.curNode.need<NewMItem>('NewMItem').initDataForType();
  }
}
