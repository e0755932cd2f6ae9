import { Component, type Node, type Prefab } from '#engine';
import { newMonsItem } from '../../ui/cells/newMonsItem';
import type { CampMonster } from './records';

/** A place in the camp: locked, free, or taken by a monster. */
export class CampSlot extends Component {
  /** The lock, and the sign that invites to fill the place. */
  suo!: Node;
  jia!: Node;
  /** What shows the monster. */
  meitem!: Prefab;

  private cell: newMonsItem<CampMonster> | null = null;

  get isLocked(): boolean {
    return this.suo.active;
  }

  /** Who trains here. */
  get monster(): CampMonster | null {
    return this.cell?.getData() ?? null;
  }

  lock(isLocked: boolean): void {
    this.suo.active = isLocked;
    this.jia.active = !isLocked;
  }

  take(monster: CampMonster): void {
    const cell = this.meitem.create();
    this.node.add(cell);
    this.cell = cell.need(newMonsItem<CampMonster>);
    showTrainee(this.cell, monster);
  }

  free(): void {
    this.cell?.node.destroy();
    this.cell = null;
  }
}

/** A monster with the experience that it has within its level. */
export function showTrainee(cell: newMonsItem<CampMonster>, monster: CampMonster): void {
  cell.initData(monster, true);
  cell.open_produced(monster.CurExp, monster.Level);
}
